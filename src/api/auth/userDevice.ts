import { asyncStore } from '@/platform/asyncStore';
import { device } from '@/platform/device';

/** Where the back end reaches a person's device, and how. */
export type UserDevice = { deviceToken: string; deviceType: string; deviceLanguage: string };

const USER_DEVICE = 'USER_DEVICE';

export const setUserDevice = (userDevice: UserDevice) => asyncStore.set(USER_DEVICE, JSON.stringify(userDevice));

/** A browser or a refused permission has no push token. That is no reason to keep anybody out. */
export const getUserDevice = async (): Promise<UserDevice> => {
  const stored = await asyncStore.get(USER_DEVICE);
  if (stored) return JSON.parse(stored) as UserDevice;
  return { deviceToken: '', deviceType: device.platform, deviceLanguage: device.language };
};

const TAKEN_TOKEN = 'TAKEN_DEVICE_TOKEN';

/** Under which push token the back end reaches this device. */
export const takenDeviceToken = {
  get: () => asyncStore.get(TAKEN_TOKEN),
  set: (token: string) => asyncStore.set(TAKEN_TOKEN, token),
};

const USER_GUID = 'USER_GUID';

/** Names this launch of the app. */
export const setGuid = (guid: string) => asyncStore.set(USER_GUID, guid);

/** Whether this installation of the app has been open before. */
export const hasStartedBefore = async () => (await asyncStore.get(USER_GUID)) !== null;
