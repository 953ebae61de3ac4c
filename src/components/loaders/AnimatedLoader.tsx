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
  /** Called once the loader has gone. */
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
  onGoBack,
  onRequestClose,
  steps,
  stepsString,
}: AnimatedLoaderProps) => {
  const stage = useLoaderStage({ isVisible, success, error, onRequestClose });
  return stage === 'hidden' || stage === 'closed' ? null : (
    <RunningLoader onGoBack={onGoBack} stage={stage} steps={defaultStepsConstructor(steps ?? stepsString ?? [])} />
  );
};
