import { ValuePropositionPage } from '@/components/onboarding/ValuePropositionPage';
import { useAppDispatch } from '@/store/hooks';
import { setCompletedOnboarding } from '@/store/onboarding/onboarding';

type ValuePropositionProps = {
  /** True while the next screen is loading. */
  isLeaving?: boolean;
};

export const ValueProposition = ({ isLeaving }: ValuePropositionProps) => {
  const dispatch = useAppDispatch();
  return (
    <ValuePropositionPage isButtonPinned isLeaving={isLeaving} onStart={() => dispatch(setCompletedOnboarding())} />
  );
};
