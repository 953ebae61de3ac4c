import { getToken } from '@/api/auth/token';
import type { UserRecord } from '@/api/user/userRecord';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import { loadRemoteValues } from '@/hooks/config/loadRemoteValues';
import { askForDebits } from '@/hooks/debits/askForDebits';
import { unsavedUser } from '@/hooks/signUp/unsavedUser';
import { reportError } from '@/platform/crashReporter';
import { HttpError } from '@/platform/http';
import { isOffline } from '@/platform/network';
import { store } from '@/store/store';
import { verifyUser } from '@/store/user/actions';
import { TimeIsUp, withinTime } from '@/utils/withinTime';

import { chooseOnboarding } from './chooseOnboarding';
import { hasBeenDeleted, isSignInRefused } from './expiredSignIn';
import { introducePerson } from './introducePerson';
import { keepOpeningLink } from './keepOpeningLink';
import type { StartRoute } from './startRoute';
import { tellFirstOpen } from './tellFirstOpen';

/** For who it is. After an update a slow phone first has to take over the secrets. */
const LONGEST_WAIT = 10_000;
const LONGEST_LOOK = 3000;

/**
 * Says where whoever opened the app goes, and waits for nothing else. Nowhere yet where somebody may have signed in and
 * nobody can say who: they aren't asked to sign up again for that.
 */
export const decideRoute = async () => {
  const route = await decide();
  // Before the first screen tells of itself, under who was found to be signed in.
  if (route) tellFirstOpen();
  return route;
};

const decide = async (): Promise<StartRoute | undefined> => {
  const configured = loadRemoteValues();
  const linked = keepOpeningLink();
  try {
    if (!(await withinTime(getToken(), LONGEST_WAIT))) return chooseOnboarding('INITIAL_SCREEN', configured);
    if (await withinTime(isOffline(), LONGEST_LOOK).catch(() => false)) return { name: 'CrlvOffline' };

    const user = await verify();
    if (!user) return undefined;
    introducePerson(user);
    if (!user.completedOnboarding && !unsavedUser.get()) return chooseOnboarding('INITIAL_SCREEN', configured);

    await Promise.all([linked, askForHome(user, configured), configured]);
    return { name: 'TabOutlet', params: { screen: 'Home', params: { cameFromOnboard: false } } };
  } catch (error) {
    // Whoever isn't known yet may have signed in.
    if (error instanceof TimeIsUp) return undefined;
    reportError('Erro capturado no useEffect getData da InitialScreen', error);
    return chooseOnboarding('ERROR_INITIAL_SCREEN', configured);
  }
};

/** What the debits on Home need is on its way while the code that shows them is being read. */
const askForHome = async (user: UserRecord, configured: Promise<unknown>) => {
  if (user.lastVehicleId) vehicleApi.fetchVehicle.ahead(user.lastVehicleId);
  await configured;
  askForDebits(user);
};

const verify = async () => {
  try {
    const verification = store.dispatch(verifyUser({ useCase: 'INITIAL_SCREEN_VERIFY_USER' }));
    const { user } = await withinTime(verification, LONGEST_WAIT);
    // An empty record says nothing of anybody.
    return Object.keys(user).length > 0 ? user : undefined;
  } catch (error) {
    if (isSignInRefused(error)) {
      await hasBeenDeleted();
      throw error;
    }
    // A call that fails is told on the screen, and the services know of it.
    if (!(error instanceof HttpError)) reportError('Erro ao verificar o usuário na abertura', error);
    return undefined;
  }
};

let begun: ReturnType<typeof decideRoute> | undefined;

/** Lets the first decision run while the rest of the app is still being read. */
export const beginDeciding = () => {
  begun = decideRoute();
};

/** The decision that is under way, once; after that a new one. */
export const takeDecision = () => {
  const decision = begun ?? decideRoute();
  begun = undefined;
  return decision;
};
