import AsyncStorage from '@react-native-async-storage/async-storage';

/** Records that outlive the process, read and written asynchronously. */
export const asyncStore = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  remove: (key: string) => AsyncStorage.removeItem(key),
  getKeys: () => AsyncStorage.getAllKeys(),
};
