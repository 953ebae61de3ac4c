import { setAmplitudeDeviceId } from '@/analytics/amplitude/deviceId';
import { keyboardListeners } from '@/components/layout/keyboardListeners';
import { appConfig } from '@/config/appConfig';
import { sendUnsavedUser } from '@/hooks/signUp/saveNewUser';
import { attribution, sessionRecording } from '@/platform/analyticsServices';
import { setBadgeCount } from '@/platform/badge';
import { reportError } from '@/platform/crashReporter';
import { fetchUpdate } from '@/platform/updates';
import { store } from '@/store/store';
import { withinTime } from '@/utils/withinTime';

import { nameLaunch } from './nameLaunch';
import { registerDevice } from './registerDevice';
import { sendTags } from './sendTags';
import { tellFirstOpen } from './tellFirstOpen';

/** What a start still does once somebody can use the app, in this order, with the place that a failure is reported by. */
const TASKS: [place: string, run: () => unknown][] = [
  ['Erro ao acompanhar o teclado', () => keyboardListeners.registerListeners(store)],
  ['Erro ao iniciar a atribuição', () => attribution.start(appConfig.adjustToken)],
  ['Erro ao identificar a abertura', nameLaunch],
  ['Erro ao salvar nome e e-mail', sendUnsavedUser],
  ['Erro capturado no uxcamInitialize do App', () => sessionRecording.start(appConfig.uxcamKey)],
  ['Erro ao identificar a instalação', setAmplitudeDeviceId],
  ['Erro ao enviar as tags', sendTags],
  ['Erro ao registrar a abertura', tellFirstOpen],
  ['Erro capturado no adjustInitialize do App', registerDevice],
  ['Erro capturado no componentDidMount do App', () => setBadgeCount(0)],
  ['Erro ao buscar uma atualização', fetchUpdate],
];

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
