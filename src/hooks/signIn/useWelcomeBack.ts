import type { HomeRouteParams } from '@/navigation/routes';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

import { useOpenHome } from '../home/useOpenHome';
import { typedSignUp } from '../signUp/typedSignUp';

/** Opens Home for a person who has signed up before. The questions for new people are marked as answered. */
export const useWelcomeBack = () => {
  const openHome = useOpenHome();

  return (params: HomeRouteParams) => {
    const done = { withoutCnh: true, completedOnboarding: true, acceptTerms: true };
    void store.dispatch(updateUser(done, { useCase: 'ONBOARDING_V2' })).catch(() => undefined);
    typedSignUp.forget();
    openHome(params);
  };
};
