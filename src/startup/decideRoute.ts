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
import { withinTime } from '@/utils/withinTime';

import { chooseOnboarding } from './chooseOnboarding';
import { hasBeenDeleted, isSignInRefused } from './expiredSignIn';
import { introducePerson } from './introducePerson';
import { keepOpeningLink } from './keepOpeningLink';
import type { StartRoute } from './startRoute';
import { tellFirstOpen } from './tellFirstOpen';

const LONGEST_LOOK = 3000;

/**
 * Returns the first screen, and waits for nothing else. It returns `undefined` if somebody may be signed in but the app
 * can't find out who. They must not have to sign up again because of that. It does so, too, if `claim` says that another try
 * has come first.
 */
export const decideRoute = async (claim = () => true) => {
  const route = await decide(claim);
  if (!route || !claim()) return undefined;
  // This comes before the first screen's own events, and after the person was identified.
  tellFirstOpen();
  return route;
};

const decide = async (claim: () => boolean): Promise<StartRoute | undefined> => {
  const configured = loadRemoteValues();
  const linked = keepOpeningLink();
  try {
    if (!(await getToken())) return await chooseOnboarding('INITIAL_SCREEN', configured);
    if (await withinTime(isOffline(), LONGEST_LOOK).catch(() => false)) return { name: 'CrlvOffline' };

    const user = await verify();
    if (!user || !claim()) return undefined;
    introducePerson(user);
    if (!user.completedOnboarding && !unsavedUser.get()) return await chooseOnboarding('INITIAL_SCREEN', configured);

    await Promise.all([linked, askForHome(user, configured), configured]);
    return { name: 'TabOutlet', params: { screen: 'Home', params: { cameFromOnboard: false } } };
  } catch (error) {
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
    const { user } = await store.dispatch(verifyUser({ useCase: 'INITIAL_SCREEN_VERIFY_USER' }));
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

/** After this time, the person may try again. After an update, a slow phone first has to move its secrets. */
const LONGEST_SILENCE = 10_000;

/** `open` gets the first screen. Before that, `excuse` may hear that no answer has come, and how to try again. */
type Follow = (open: (route: StartRoute) => void, excuse: (tryAgain: () => void) => void) => void;

/** A start may take several tries. The first answer counts, once, whichever try gets it and however late. */
const createStart = (): Follow => {
  let tries = 0;
  let first = 0;
  const attempt = () => {
    const own = ++tries;
    return decideRoute(() => (first ||= own) === own);
  };
  const firstTry = attempt();

  return (open, excuse) => {
    const follow = async (decision: ReturnType<typeof decideRoute>) => {
      const own = tries;
      const tell = () => !first && own === tries && excuse(() => void follow(attempt()));
      const timer = setTimeout(tell, LONGEST_SILENCE);
      const route = await decision;
      clearTimeout(timer);
      if (route) open(route);
      else tell();
    };
    void follow(firstTry);
  };
};

let begun: Follow | undefined;

/** Starts the first try while the rest of the app is still being read. */
export const beginDeciding = () => {
  begun = createStart();
};

/** Follows the running start once. After that, each call begins a new one. */
export const followStart: Follow = (open, excuse) => {
  const follow = begun ?? createStart();
  begun = undefined;
  follow(open, excuse);
};
