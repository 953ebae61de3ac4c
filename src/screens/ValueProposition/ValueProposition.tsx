import { ValuePropositionPage } from '@/components/onboarding/ValuePropositionPage';
import { useAppDispatch } from '@/store/hooks';
import { setCompletedOnboarding } from '@/store/onboarding/onboarding';

export const ValueProposition = () => {
  const dispatch = useAppDispatch();
  return <ValuePropositionPage isButtonPinned onStart={() => dispatch(setCompletedOnboarding())} />;
};
