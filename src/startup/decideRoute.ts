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

/**
 * The time to find out who is signed in. After an update, a slow phone first has to move the secrets to their new store.
 */
const LONGEST_WAIT = 10_000;
const LONGEST_LOOK = 3000;

/**
 * Returns the first screen, and waits for nothing else. It returns `undefined` if somebody may be signed in but the app
 * can't find out who. They must not have to sign up again because of that.
 */
export const decideRoute = async () => {
  const route = await decide();
  // This comes before the first screen's own events, and after the person was identified.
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
    // The app doesn't know yet whether somebody is signed in.
    if (error instanceof TimeIsUp) return undefined;
    reportError('Erro capturado no useEffect getData da InitialScreen', error);
    return chooseOnboarding('ERROR_INITIAL_SCREEN', configured);
  }
};

/** Requests the data for the debits on Home while the code that shows them is still being read. */
const askForHome = async (user: UserRecord, configured: Promise<unknown>) => {
  // The record still names the former vehicle.
  if (user.isVehicleLate) return;
  if (user.lastVehicleId) vehicleApi.fetchVehicle.ahead(user.lastVehicleId, { useCase: 'DEFAULT' });
  await configured;
  askForDebits(user);
};

const verify = async () => {
  try {
    const verification = store.dispatch(verifyUser({ useCase: 'INITIAL_SCREEN_VERIFY_USER' }));
    const { user } = await withinTime(verification, LONGEST_WAIT);
    // An empty record doesn't identify anybody.
    return Object.keys(user).length > 0 ? user : undefined;
  } catch (error) {
    if (isSignInRefused(error)) {
      await hasBeenDeleted();
      throw error;
    }
    // The screen shows a failed request, and the services know about it.
    if (!(error instanceof HttpError)) reportError('Erro ao verificar o usuário na abertura', error);
    return undefined;
  }
};

let begun: ReturnType<typeof decideRoute> | undefined;

/** Starts the first decision while the rest of the app is still being read. */
export const beginDeciding = () => {
  begun = decideRoute();
};

/** Returns the running decision once. After that, each call starts a new one. */
export const takeDecision = () => {
  const decision = begun ?? decideRoute();
  begun = undefined;
  return decision;
};
