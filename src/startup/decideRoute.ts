import { getToken } from '@/api/auth/token';
import { unsavedUser } from '@/hooks/signUp/unsavedUser';
import { reportError } from '@/platform/crashReporter';
import { isOffline } from '@/platform/network';
import { store } from '@/store/store';
import { verifyUser } from '@/store/user/actions';
import { withinTime } from '@/utils/withinTime';

import { chooseOnboarding } from './chooseOnboarding';
import { introducePerson } from './introducePerson';
import { keepOpeningLink } from './keepOpeningLink';
import { loadRemoteValues } from './loadRemoteValues';
import type { StartRoute } from './startRoute';

/** Of the phone itself. */
const LONGEST_READ = 3000;
const LONGEST_VERIFICATION = 10_000;

/** Says where whoever opened the app goes. Ends on a route whatever is down, and waits for nothing else. */
export const decideRoute = async (): Promise<StartRoute> => {
  const configured = loadRemoteValues();
  const linked = keepOpeningLink();
  try {
    if (!(await withinTime(getToken(), LONGEST_READ))) return chooseOnboarding('INITIAL_SCREEN', configured);
    if (await withinTime(isOffline(), LONGEST_READ).catch(() => false)) return { name: 'CrlvOffline' };

    const verification = store.dispatch(verifyUser({ useCase: 'INITIAL_SCREEN_VERIFY_USER' }));
    const { user } = await withinTime(verification, LONGEST_VERIFICATION);
    introducePerson(user);
    if (!user.completedOnboarding && !unsavedUser.get()) return chooseOnboarding('INITIAL_SCREEN', configured);

    await Promise.all([configured, linked]);
    return { name: 'TabOutlet', params: { screen: 'Home', params: { cameFromOnboard: false } } };
  } catch (error) {
    reportError('Erro capturado no useEffect getData da InitialScreen', error);
    return chooseOnboarding('ERROR_INITIAL_SCREEN', configured);
  }
};

let begun: Promise<StartRoute> | undefined;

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
