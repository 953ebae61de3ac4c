import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** The phone's own keeper of secrets. */
export const credentialStore = {
  getValue: (key: string) => getItemAsync(key),
  setValue: (key: string, value: string) => setItemAsync(key, value),
  deleteValue: (key: string) => deleteItemAsync(key),
};
