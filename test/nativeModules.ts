/** Stand-ins for the parts of a phone that Jest doesn't have: plain stores in memory. */

const mockStore = () => {
  const entries = new Map<string, string>();
  return {
    get: async (key: string) => entries.get(key) ?? null,
    set: async (key: string, value: string) => void entries.set(key, value),
    remove: async (key: string) => void entries.delete(key),
    clear: () => entries.clear(),
  };
};

jest.mock('@react-native-async-storage/async-storage', () => {
  const { get, set, remove, clear } = mockStore();
  return { __esModule: true, default: { getItem: get, setItem: set, removeItem: remove, clear } };
});

jest.mock('expo-secure-store', () => {
  const { get, set, remove, clear } = mockStore();
  return { getItemAsync: get, setItemAsync: set, deleteItemAsync: remove, clear };
});

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
