import { setUserIdFirebase, setUserPropertiesBraze } from '@/analytics/analytics';
import { getToken } from '@/api/auth/token';
import { setGuid } from '@/api/auth/userDevice';
import { userClient } from '@/api/user/userClient';
import { keyboardListeners } from '@/components/layout/keyboardListeners';
import { appConfig } from '@/config/appConfig';
import { getAllUserFeatureAndControlTags } from '@/config/featureTags';
import { loadMissingRemoteValues } from '@/hooks/config/loadRemoteValues';
import { sendUnsavedUser } from '@/hooks/signUp/saveNewUser';
import { shareTags } from '@/hooks/user/useShareTags';
import { getAdvertisingId, NO_DEVICE_ID } from '@/platform/advertisingId';
import { attribution, productAnalytics, sessionRecording } from '@/platform/analyticsServices';
import { setBadgeCount } from '@/platform/badge';
import { reportError } from '@/platform/crashReporter';
import { deleteFormerVersion } from '@/platform/formerVersion';
import { fetchUpdate } from '@/platform/updates';
import { store } from '@/store/store';
import { withinTime } from '@/utils/withinTime';

import { onReturn } from './onReturn';
import { registerDevice } from './registerDevice';

/** A person may be thinking about a permission. */
const LONGEST_TASK = 30_000;

/** None of them can disturb the others, whether it fails or never ends. */
export const finishStart = async () => {
  for (const [place, run] of TASKS) {
    try {
      await withinTime(Promise.resolve(run()), LONGEST_TASK); // oxlint-disable-line no-await-in-loop
    } catch (error) {
      reportError(place, error);
    }
  }
};

/** Gives every start a name of its own, under which the push platform counts it until the person is known. */
const nameLaunch = async () => {
  const guid = createGuid();
  await setGuid(guid);
  if (!store.getState().user.user.phone) setUserIdFirebase(guid);
};

const createGuid = () => [8, 4, 4, 4, 12].map(digits).join('-');

const digits = (count: number) =>
  Array.from({ length: count }, () => Math.floor(Math.random() * 16).toString(16)).join('');

/** Has the product analytics know the device by its advertising id, where there is one. */
const setAmplitudeDeviceId = async () => {
  const advertisingId = await getAdvertisingId();
  if (advertisingId !== NO_DEVICE_ID) productAnalytics.setDeviceId(advertisingId);
};

/** Says which experiments this person takes part in. */
const sendTags = async () => {
  const tags = getAllUserFeatureAndControlTags();
  shareTags();
  setUserPropertiesBraze('FEATURE_TAGS', JSON.stringify(tags.featureTags));
  setUserPropertiesBraze('Control Tags', JSON.stringify(tags.controlTags));
  // The back end keeps them with the person. The start goes on before it answers.
  if (await getToken()) void userClient.saveUserFeatureAndControlTags(tags, { useCase: 'INITIAL_SCREEN' });
};

/** Who opened the app without a connection gets them once there is one, which may be by now. */
const followRemoteValues = () => {
  loadMissingRemoteValues();
  onReturn(loadMissingRemoteValues);
};

/** What a start still does once somebody can use the app, in this order, with the place that a failure is reported by. */
const TASKS: [place: string, run: () => unknown][] = [
  ['Erro ao acompanhar o teclado', () => keyboardListeners.registerListeners(store)],
  ['Erro ao acompanhar a configuração remota', followRemoteValues],
  ['Erro ao iniciar a atribuição', () => attribution.start(appConfig.adjustToken)],
  ['Erro ao identificar a abertura', nameLaunch],
  ['Erro ao salvar nome e e-mail', sendUnsavedUser],
  ['Erro capturado no uxcamInitialize do App', () => sessionRecording.start(appConfig.uxcamKey)],
  ['Erro ao identificar a instalação', setAmplitudeDeviceId],
  ['Erro ao enviar as tags', sendTags],
  ['Erro capturado no adjustInitialize do App', registerDevice],
  ['Erro capturado no componentDidMount do App', () => setBadgeCount(0)],
  ['Erro ao apagar o que a versão anterior deixou', deleteFormerVersion],
  ['Erro ao buscar uma atualização', fetchUpdate],
];
