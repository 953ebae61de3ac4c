import { asyncStore } from '@/platform/asyncStore';
import { device } from '@/platform/device';
import { deviceKeys } from '@/platform/deviceKeys';

/** Where the back end reaches a person's device, and how. */
export type UserDevice = { deviceToken: string; deviceType: string; deviceLanguage: string };

export const setUserDevice = (userDevice: UserDevice) =>
  asyncStore.set(deviceKeys.userDevice, JSON.stringify(userDevice));

/** A browser or a refused permission has no push token. That is no reason to keep anybody out. */
export const getUserDevice = async (): Promise<UserDevice> => {
  const stored = await asyncStore.get(deviceKeys.userDevice);
  if (stored) return JSON.parse(stored) as UserDevice;
  return { deviceToken: '', deviceType: device.platform, deviceLanguage: device.language };
};

/** Under which push token the back end reaches this device. */
export const takenDeviceToken = {
  get: () => asyncStore.get(deviceKeys.takenDeviceToken),
  set: (token: string) => asyncStore.set(deviceKeys.takenDeviceToken, token),
};

/** Names this launch of the app. */
export const setGuid = (guid: string) => asyncStore.set(deviceKeys.guid, guid);

/** Whether this installation of the app has been open before. */
export const hasStartedBefore = async () => (await asyncStore.get(deviceKeys.guid)) !== null;
