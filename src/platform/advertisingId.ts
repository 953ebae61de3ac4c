import { getAdvertisingIdAsync } from 'expo-tracking-transparency';

/** Stands for a device without an id of its own. */
export const NO_DEVICE_ID = '00000000-0000-0000-0000-000000000000';

/** The device's advertising id. Without the person's consent, and where it can't be had, the id that stands for none. */
export const getAdvertisingId = async () => {
  try {
    return (await getAdvertisingIdAsync()) || NO_DEVICE_ID;
  } catch {
    return NO_DEVICE_ID;
  }
};
