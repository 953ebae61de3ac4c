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
import { showSavedVehicle } from '../user/showSavedVehicle';
import { shareTags } from '../user/useShareTags';

/** Signs somebody in with the code that their phone got. Only a refused code or a lost connection can make it fail. */
export const signInWithCode = async (code: string, phone: string) => {
  const { completedOnboarding, featureTags } = await store.dispatch(verifySMSCode(code, phone));
  void askForRecord(completedOnboarding);
  introduce(phone, featureTags);
  // It may have come while the code was being verified.
  authService.shareDeviceToken().catch((error) => reportError('Erro ao atualizar o token de notificações', error));
  loadMissingRemoteValues();
  if (!completedOnboarding) welcome();
};

const TRACING = { useCase: 'ONBOARDING_V2' } as const;

/** Without the record nobody knows whether somebody who was here before has a vehicle. */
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

/** The experiments may treat somebody new differently. */
const welcome = () => {
  sendUserPropertyToFirebase('first_login_date', Math.floor(Date.now() / 1000) * 1000);
  void getAllTestABConfig();
};
