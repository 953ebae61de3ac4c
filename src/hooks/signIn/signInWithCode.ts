import {
  sendEventBraze,
  sendUserPropertyToFirebase,
  setTarvioUser,
  setUserId,
  setUserIdBraze,
  setUserIdFirebase,
  setUxcamUserId,
} from '@/analytics/analytics';
import { authService } from '@/api/auth/authService';
import { getUserId } from '@/api/auth/token';
import { getAllTestABConfig } from '@/config/testAB';
import { reportError, setCrashReporterUser } from '@/platform/crashReporter';
import { verifySMSCode } from '@/store/auth/auth';
import { store } from '@/store/store';
import { fetchUser } from '@/store/user/actions';

import { loadMissingRemoteValues } from '../config/loadRemoteValues';
import { typedSignUp } from '../signUp/typedSignUp';
import { showSavedVehicle } from '../user/showSavedVehicle';
import { shareTags } from '../user/useShareTags';

/** Signs the person in with the code from the SMS. It fails only if the code is refused or the connection is lost. */
export const signInWithCode = async (code: string, phone: string) => {
  const { completedOnboarding, featureTags } = await store.dispatch(verifySMSCode(code, phone));
  typedSignUp.startFor(phone);
  void askForRecord(completedOnboarding);
  introduce(phone, featureTags);
  // The device's token may have arrived while the code was being checked.
  authService.shareDeviceToken().catch((error) => reportError('Erro ao atualizar o token de notificações', error));
  loadMissingRemoteValues();
  if (!completedOnboarding) welcome();
};

const TRACING = { useCase: 'ONBOARDING_V2' } as const;

/** Without the record, the app doesn't know whether a returning person has a vehicle. */
const askForRecord = async (wasHereBefore: boolean) => {
  const user = await store.dispatch(fetchUser(TRACING)).catch(() => undefined);
  if (wasHereBefore && !user?.phone) await showSavedVehicle(TRACING);
};

const introduce = (phone: string, featureTags?: string[]) => {
  setUserId(phone);
  setUxcamUserId(phone);
  setUserIdBraze(phone);
  setCrashReporterUser(phone);
  shareTags(featureTags);
  sendEventBraze('VISUALIZOU_A_TELA_DE_VALIDACAO_DO_CODIGO');
  void getUserId().then((id) => {
    setTarvioUser({ id, phone });
    setUserIdFirebase(id ?? '');
  });
};

/** The experiments may have other values for a new person. */
const welcome = () => {
  sendUserPropertyToFirebase('first_login_date', Math.floor(Date.now() / 1000) * 1000);
  void getAllTestABConfig();
};
