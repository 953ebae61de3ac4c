import { getToken } from '@/api/auth/token';
import type { MainStackParams } from '@/navigation/routes';
import { reportError } from '@/platform/crashReporter';
import { remoteConfig } from '@/platform/remoteConfig';
import { getValueProposition } from '@/store/onboarding/onboarding';
import type { Dispatch } from '@/store/store';
import { verifyUser } from '@/store/user/actions';
import { withinTime } from '@/utils/withinTime';

const LONGEST_VERIFICATION = 10_000;

type RouteTo<Name extends keyof MainStackParams> = { name: Name; params?: MainStackParams[Name] };
type StartRoute = RouteTo<'TabOutlet'> | RouteTo<'ValueProposition'> | RouteTo<'LoginPhone'>;

/** Prepares the app for whoever opened it, and says where they go. Ends on a route whatever is down. */
export const decideRoute = async (dispatch: Dispatch): Promise<StartRoute> => {
  const configured = remoteConfig
    .fetchAndActivate()
    .catch((error) => reportError('Erro ao buscar a configuração remota', error));

  if (await isOnboarded(dispatch)) {
    await configured;
    return { name: 'TabOutlet', params: { screen: 'Home', params: { cameFromOnboard: false } } };
  }
  const [texts] = await Promise.all([dispatch(getValueProposition('', { useCase: 'INITIAL_SCREEN' })), configured]);
  return { name: texts?.valueProposition?.length ? 'ValueProposition' : 'LoginPhone' };
};

const isOnboarded = async (dispatch: Dispatch) => {
  try {
    if (!(await getToken())) return false;
    const verification = dispatch(verifyUser({ useCase: 'INITIAL_SCREEN_VERIFY_USER' }));
    return (await withinTime(verification, LONGEST_VERIFICATION)).user.completedOnboarding === true;
  } catch (error) {
    reportError('Erro ao verificar o usuário na abertura', error);
    return false;
  }
};
