import { pause } from './clock.ts';
import { device } from './device.ts';
import { constants, strict } from './strict.ts';

const { secrets, rows, stores } = device.disk;

const getSecret = (key: string) => secrets[key] ?? null;
const setSecret = (value: string, key: string) => void (secrets[key] = value);

type Answer<Result = undefined> = (error: null, result?: Result) => void;

const asyncStorage = {
  getAllKeys: (answer: Answer<string[]>) => answer(null, Object.keys(rows)),
  multiGet: (keys: string[], answer: Answer<[string, string | null][]>) =>
    answer(
      null,
      keys.map((key) => [key, rows[key] ?? null]),
    ),
  multiSet: (pairs: [string, string][], answer: Answer) => {
    for (const [key, value] of pairs) rows[key] = value;
    answer(null);
  },
  multiRemove: (keys: string[], answer: Answer) => {
    for (const key of keys) delete rows[key];
    answer(null);
  },
};

const openStore = ({ id }: { id: string }) => {
  const store = (stores[id] ??= {});
  /** A value of another type counts as missing. */
  const get = (type: string) => (key: string) => (typeof store[key] === type ? store[key] : undefined);
  return strict('MMKV', {
    id,
    getString: get('string'),
    getNumber: get('number'),
    getBoolean: get('boolean'),
    set: (key: string, value: string | number | boolean) => void (store[key] = value),
    remove: (key: string) => delete store[key],
    getAllKeys: () => Object.keys(store),
    clearAll: () => Object.keys(store).forEach((key) => delete store[key]),
    importAllFrom: (other: { id: string }) => Object.keys(Object.assign(store, stores[other.id])).length,
  });
};

export const storageModules = {
  ExpoSecureStore: constants({
    getValueWithKeySync: getSecret,
    setValueWithKeySync: setSecret,
    getValueWithKeyAsync: async (key: string) => getSecret(key),
    setValueWithKeyAsync: async (value: string, key: string) => setSecret(value, key),
    deleteValueWithKeyAsync: async (key: string) => void delete secrets[key],
  }),
  RNKeychainManager: {
    getInternetCredentialsForServer: async (server: string) => {
      await pause(device.keychainTakes);
      const password = secrets[`server ${server}`];
      return password !== undefined && { password };
    },
    resetInternetCredentialsForOptions: async ({ server }: { server: string }) => delete secrets[`server ${server}`],
  },
  RNCAsyncStorage: asyncStorage,
  // The package looks for these modules first.
  PlatformLocalStorage: null,
  RNC_AsyncSQLiteDBStorage: null,
  MMKVPlatformContext: { getBaseDirectory: () => '/mmkv', getAppGroupDirectory: () => undefined },
  MMKVFactory: {
    defaultMMKVInstanceId: 'mmkv.default',
    initializeMMKV: () => {},
    createMMKV: openStore,
    existsMMKV: (id: string) => id in stores,
    deleteMMKV: (id: string) => delete stores[id],
  },
};
