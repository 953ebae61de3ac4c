import type { HomeRouteParams } from '@/navigation/routes';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

import { useOpenHome } from '../home/useOpenHome';

/** Takes somebody who has signed up before to Home. What a new person would be asked counts as done. */
export const useWelcomeBack = () => {
  const openHome = useOpenHome();

  return (params: HomeRouteParams) => {
    const done = { withoutCnh: true, completedOnboarding: true, acceptTerms: true };
    void store.dispatch(updateUser(done, { useCase: 'ONBOARDING_V2' })).catch(() => undefined);
    openHome(params);
  };
};
