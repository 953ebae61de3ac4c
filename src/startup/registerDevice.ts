import { authService } from '@/api/auth/authService';
import { setUserDevice } from '@/api/auth/userDevice';
import { attribution } from '@/platform/analyticsServices';
import { reportError } from '@/platform/crashReporter';
import { device } from '@/platform/device';
import { getDeviceToken, onDeviceTokenChange, requestPushPermission } from '@/platform/pushToken';

/** Asks for push messages, and keeps up to date where they reach this device. */
export const registerDevice = async () => {
  await requestPushPermission();
  await keep(await getDeviceToken(true));

  onDeviceTokenChange(async (token) => {
    try {
      await keep(token);
      await authService.updateDeviceToken();
    } catch (error) {
      reportError('Erro ao atualizar o token de notificações', error);
    }
  });
};

const keep = async (deviceToken: string) => {
  if (deviceToken) attribution.setPushToken(deviceToken);
  await setUserDevice({ deviceToken, deviceType: device.platform, deviceLanguage: device.language });
};
