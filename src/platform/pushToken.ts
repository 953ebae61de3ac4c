import { addPushTokenListener, getDevicePushTokenAsync, requestPermissionsAsync } from 'expo-notifications';

import { asyncStore } from './asyncStore';
import { reportError } from './crashReporter';
import { deviceKeys } from './deviceKeys';

/**
 * The token by which the push service knows this device: the last one read, or a fresh one. It is empty if there is none.
 * The app goes on without it, because important messages also come while the app is open.
 */
export const getDeviceToken = async (fresh = false) => {
  try {
    const kept = fresh ? null : await asyncStore.get(deviceKeys.deviceToken);
    if (kept) return kept;
    const token = String((await getDevicePushTokenAsync()).data);
    await asyncStore.set(deviceKeys.deviceToken, token);
    return token;
  } catch (error) {
    reportError('Erro ao ler o token de notificações', error);
    return '';
  }
};

export const onDeviceTokenChange = (listener: (token: string) => void) =>
  void addPushTokenListener(({ data }) => listener(String(data)));

/** The phone asks the person once. After that it answers by itself. */
export const requestPushPermission = async () => (await requestPermissionsAsync()).granted;
