import { store } from '@/store/store';

/**
 * How far somebody is who looks at the first steps, perhaps again: nobody is asked to sign in, or for their name, twice.
 * A token alone doesn't count: the services may have refused it when the app started.
 */
export const getSignUpStage = () => {
  const { phone, completedOnboarding } = store.getState().user.user;
  if (completedOnboarding) return 'named';
  return phone ? 'signedIn' : 'signedOut';
};

/** Where somebody who has signed in says their name. Who did so with a plate needs nothing more before Home. */
export const getNameStep = () =>
  store.getState().user.user.lastVehicleId ? 'NameAndEmailSubscription' : 'NameSubscription';
