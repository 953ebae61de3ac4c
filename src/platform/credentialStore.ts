import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { type TurboModule, TurboModuleRegistry } from 'react-native';

/**
 * Where the former app kept secrets: as passwords of a server. It is the native side of react-native-keychain,
 * of which the app needs no more.
 */
type FormerStore = TurboModule & {
  getInternetCredentialsForServer: (server: string, options: object) => Promise<{ password: string } | false>;
  resetInternetCredentialsForOptions: (options: { server: string }) => Promise<unknown>;
};

/** Nobody is asked for what was kept without a question, but an iPhone ends the app that has no title for one. */
const OPTIONS = { authenticationPrompt: { title: 'Confirme que é você' } };

/** The phone's own keeper of secrets. */
export const credentialStore = {
  getValue: (key: string) => getItemAsync(key),
  setValue: (key: string, value: string) => setItemAsync(key, value),
  deleteValue: (key: string) => deleteItemAsync(key),

  /** Moves here what the former app has kept. */
  takeOver: async (key: string) => {
    const store = TurboModuleRegistry.get<FormerStore>('RNKeychainManager');
    const former = await store?.getInternetCredentialsForServer(key, OPTIONS);
    if (!former) return;
    await setItemAsync(key, former.password);
    await store?.resetInternetCredentialsForOptions({ server: key });
  },
};
