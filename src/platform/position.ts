import { Accuracy, getCurrentPositionAsync } from 'expo-location';

import { withinTime } from '@/utils/withinTime';

import { devicePermissions } from './devicePermissions';

/** In degrees. */
export type Position = { latitude: number; longitude: number };

const LONGEST_SEARCH = 20_000;

/**
 * The device's position, or `undefined` if the person doesn't want to share it. The phone asks them first if they haven't
 * agreed before. This fails if the device can't tell its position.
 */
export const readPosition = async (): Promise<Position | undefined> => {
  if ((await devicePermissions.location()) === 'denied') return undefined;
  const { coords } = await withinTime(getCurrentPositionAsync({ accuracy: Accuracy.High }), LONGEST_SEARCH);
  return { latitude: coords.latitude, longitude: coords.longitude };
};
