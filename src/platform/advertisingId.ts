import { getAdvertisingIdAsync } from 'expo-tracking-transparency';

/** The id of a device that has none. */
export const NO_DEVICE_ID = '00000000-0000-0000-0000-000000000000';

/** The device's advertising id. Without the person's consent, or if it can't be read, this is `NO_DEVICE_ID`. */
export const getAdvertisingId = async () => {
  try {
    return (await getAdvertisingIdAsync()) || NO_DEVICE_ID;
  } catch {
    return NO_DEVICE_ID;
  }
};
