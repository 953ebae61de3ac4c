import { defaultStepsConstructor, type LoaderStep } from './loaderSteps';
import { RunningLoader } from './RunningLoader';
import { useLoaderStage } from './useLoaderStage';

type AnimatedLoaderProps = {
  /** Its change to false starts an ending, which `success` and `error` choose. */
  isVisible: boolean;
  success?: boolean;
  error?: boolean;
  /** Lets the person leave a screen that has nothing yet, by the phone's own way back. */
  onGoBack?: () => void;
  /**
   * A success opens the next page. The loader covers this one until that is drawn: nobody sees again what they have just
   * done. Not for what opens a drawer.
   */
  leadsOn?: boolean;
  /** Called once the loader has gone, or as the next page is to open. */
  onRequestClose?: () => void;
  steps?: LoaderStep[];
  /** The texts to show in turn, where no `steps` are given. */
  stepsString?: string[];
};

/** Covers the screen during long work: says in turn what is being done, and at last how it went. */
export const AnimatedLoader = ({
  isVisible,
  success = false,
  error = false,
  leadsOn,
  onGoBack,
  onRequestClose,
  steps,
  stepsString,
}: AnimatedLoaderProps) => {
  const stage = useLoaderStage({ isVisible, success, error, leadsOn, onRequestClose });
  return stage === 'hidden' || stage === 'closed' ? null : (
    <RunningLoader
      onGoBack={onGoBack}
      stage={stage === 'leadingOn' ? 'success' : stage}
      steps={defaultStepsConstructor(steps ?? stepsString ?? [])}
    />
  );
};
