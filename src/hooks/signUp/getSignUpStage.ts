import { store } from '@/store/store';

/**
 * How far the person has come in the sign-up. So the app doesn't ask them twice to sign in, or to give their name. A token
 * alone isn't enough: the services may have refused it when the app started.
 */
export const getSignUpStage = () => {
  const { phone, completedOnboarding } = store.getState().user.user;
  if (completedOnboarding) return 'named';
  return phone ? 'signedIn' : 'signedOut';
};

/**
 * The step in which a signed-in person gives their name. If they signed in with a plate, it is the last step before Home.
 */
export const getNameStep = () => {
  const { user, savedVehicle } = store.getState().user;
  return user.lastVehicleId || savedVehicle ? 'NameAndEmailSubscription' : 'NameSubscription';
};
