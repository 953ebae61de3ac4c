import { ValuePropositionPage } from '@/components/onboarding/ValuePropositionPage';
import { useAppDispatch } from '@/store/hooks';
import { setCompletedOnboarding } from '@/store/onboarding/onboarding';

type ValuePropositionProps = {
  /** The next screen is on its way. */
  isLeaving?: boolean;
};

export const ValueProposition = ({ isLeaving }: ValuePropositionProps) => {
  const dispatch = useAppDispatch();
  return (
    <ValuePropositionPage isButtonPinned isLeaving={isLeaving} onStart={() => dispatch(setCompletedOnboarding())} />
  );
};
