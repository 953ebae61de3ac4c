import { setBadgeCountAsync } from 'expo-notifications';

/** The number on the app's icon; 0 takes it away. */
export const setBadgeCount = async (count: number) => {
  await setBadgeCountAsync(count);
};
