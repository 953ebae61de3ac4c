import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { type TurboModule, TurboModuleRegistry } from 'react-native';

/**
 * The former app kept its secrets here, as passwords of a server. This is the native part of react-native-keychain. The app
 * needs nothing else of that package.
 */
type FormerStore = TurboModule & {
  getInternetCredentialsForServer: (server: string, options: object) => Promise<{ password: string } | false>;
  resetInternetCredentialsForOptions: (options: { server: string }) => Promise<unknown>;
};

/**
 * These entries were kept without a question to the person, so none shows. But without a title for one, an iPhone ends the
 * app.
 */
const OPTIONS = { authenticationPrompt: { title: 'Confirme que é você' } };

/** The phone's own store for secrets. */
export const credentialStore = {
  getValue: (key: string) => getItemAsync(key),
  setValue: (key: string, value: string) => setItemAsync(key, value),
  deleteValue: (key: string) => deleteItemAsync(key),

  /** Moves an entry of the former app to this store. */
  takeOver: async (key: string) => {
    const store = TurboModuleRegistry.get<FormerStore>('RNKeychainManager');
    const former = await store?.getInternetCredentialsForServer(key, OPTIONS);
    if (!former) return;
    await setItemAsync(key, former.password);
    await store?.resetInternetCredentialsForOptions({ server: key });
  },
};
