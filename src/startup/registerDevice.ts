import { authService } from '@/api/auth/authService';
import { setUserDevice } from '@/api/auth/userDevice';
import { attribution } from '@/platform/analyticsServices';
import { reportError } from '@/platform/crashReporter';
import { device } from '@/platform/device';
import { getDeviceToken, onDeviceTokenChange, requestPushPermission } from '@/platform/pushToken';

import { askForTracking } from './askForTracking';

/** Asks for permission to send push messages, and keeps the back end up to date with this device's token. */
export const registerDevice = async () => {
  // One question at a time.
  await askForTracking();
  await requestPushPermission();
  await keep(await getDeviceToken(true), authService.shareDeviceToken);
  onDeviceTokenChange((token) => void keep(token, authService.updateDeviceToken));
};

const keep = async (deviceToken: string, tell: () => Promise<void>) => {
  if (deviceToken) attribution.setPushToken(deviceToken);
  await setUserDevice({ deviceToken, deviceType: device.platform, deviceLanguage: device.language });
  await tell().catch((error) => reportError('Erro ao atualizar o token de notificações', error));
};
