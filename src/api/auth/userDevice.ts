import { asyncStore } from '@/platform/asyncStore';
import { device } from '@/platform/device';
import { deviceKeys } from '@/platform/deviceKeys';

/** The address for push messages to the person's device, with its type and language. */
export type UserDevice = { deviceToken: string; deviceType: string; deviceLanguage: string };

export const setUserDevice = (userDevice: UserDevice) =>
  asyncStore.set(deviceKeys.userDevice, JSON.stringify(userDevice));

/**
 * A browser has no push token, and neither has a phone whose owner refused the permission. These people can sign in anyway.
 */
export const getUserDevice = async (): Promise<UserDevice> => {
  const stored = await asyncStore.get(deviceKeys.userDevice);
  if (stored) return JSON.parse(stored) as UserDevice;
  return { deviceToken: '', deviceType: device.platform, deviceLanguage: device.language };
};

/** The push token that the back end has for this device. */
export const takenDeviceToken = {
  get: () => asyncStore.get(deviceKeys.takenDeviceToken),
  set: (token: string) => asyncStore.set(deviceKeys.takenDeviceToken, token),
};

/** The id of this launch of the app. */
export const setGuid = (guid: string) => asyncStore.set(deviceKeys.guid, guid);

/** True if this installation of the app has been opened before. */
export const hasStartedBefore = async () => (await asyncStore.get(deviceKeys.guid)) !== null;
