import { defaultStepsConstructor, type LoaderStep } from './loaderSteps';
import { RunningLoader } from './RunningLoader';
import { useLoaderStage } from './useLoaderStage';

type AnimatedLoaderProps = {
  /** When this becomes false, the loader's ending starts. `success` and `error` choose which one. */
  isVisible: boolean;
  success?: boolean;
  error?: boolean;
  /** Lets the person go back with the phone's own button, if the screen has no content yet. */
  onGoBack?: () => void;
  /**
   * A success opens the next page. The loader covers this page until the next one is drawn, so that the old content doesn't
   * appear again. Don't use it if a drawer opens instead.
   */
  leadsOn?: boolean;
  /** Called when the loader has disappeared, or when the next page should open. */
  onRequestClose?: () => void;
  steps?: LoaderStep[];
  /** The texts to show one after the other, if there are no `steps`. */
  stepsString?: string[];
};

/** Covers the screen during long work. It names each step, and shows the result at the end. */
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
