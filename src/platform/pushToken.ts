import { addPushTokenListener, getDevicePushTokenAsync, requestPermissionsAsync } from 'expo-notifications';

import { asyncStore } from './asyncStore';
import { reportError } from './crashReporter';
import { deviceKeys } from './deviceKeys';

/**
 * What the push service knows this device by: the token read last, or a fresh one. Empty where there is none, which is
 * no reason to stop anything: the messages that matter also come while the app is open.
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

/** Asks once; afterwards the phone answers by itself. */
export const requestPushPermission = async () => (await requestPermissionsAsync()).granted;
