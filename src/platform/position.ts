import { Accuracy, getCurrentPositionAsync } from 'expo-location';

import { withinTime } from '@/utils/withinTime';

import { devicePermissions } from './devicePermissions';

/** Degrees. */
export type Position = { latitude: number; longitude: number };

const LONGEST_SEARCH = 20_000;

/**
 * Where the device is now; nothing where the person doesn't want it told. They are asked first, if they haven't agreed
 * before. It fails where the device can't tell.
 */
export const readPosition = async (): Promise<Position | undefined> => {
  if ((await devicePermissions.location()) === 'denied') return undefined;
  const { coords } = await withinTime(getCurrentPositionAsync({ accuracy: Accuracy.High }), LONGEST_SEARCH);
  return { latitude: coords.latitude, longitude: coords.longitude };
};
