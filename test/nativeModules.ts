/** Replacements for the parts of a phone that Jest doesn't have: simple stores in memory. */

const mockStore = () => {
  const entries = new Map<string, string>();
  return {
    getAtOnce: (key: string) => entries.get(key) ?? null,
    setAtOnce: (key: string, value: string) => void entries.set(key, value),
    get: async (key: string) => entries.get(key) ?? null,
    set: async (key: string, value: string) => void entries.set(key, value),
    remove: async (key: string) => void entries.delete(key),
    clear: () => entries.clear(),
    getKeys: async () => [...entries.keys()],
  };
};

jest.mock('@react-native-async-storage/async-storage', () => {
  const { get, set, remove, clear, getKeys } = mockStore();
  return {
    __esModule: true,
    default: { getItem: get, setItem: set, removeItem: remove, clear, getAllKeys: getKeys },
  };
});

jest.mock('expo-secure-store', () => {
  const { get, set, remove, clear, getAtOnce, setAtOnce } = mockStore();
  return {
    getItemAsync: get,
    setItemAsync: set,
    deleteItemAsync: remove,
    getItem: getAtOnce,
    setItem: setAtOnce,
    clear,
  };
});

// The fast store has its own test version, which needs only this module.
jest.mock('react-native-nitro-modules', () => ({ NitroModules: {} }));

jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: jest.requireActual('node:crypto').randomUUID,
}));

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// Jest's views don't know their texts.
jest.mock('@/design-system/readTexts', () => ({ readTexts: () => '' }));

jest.mock('react-native-pdf-renderer', () => jest.requireActual('react-native-pdf-renderer/dist/mock'));

jest.mock('expo-notifications', () => ({
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  getDevicePushTokenAsync: async () => ({ data: 'token-do-aparelho' }),
  addPushTokenListener: jest.fn(),
  setBadgeCountAsync: jest.fn(async () => true),
}));

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

jest.mock('expo-tracking-transparency', () => ({
  getTrackingPermissionsAsync: async () => ({ status: 'denied' }),
  getAdvertisingIdAsync: async () => null,
}));

// Nobody sees its pictures in a test, and each loaded picture would draw the test's screen again.
jest.mock('react-native-svg', () => ({ ...jest.requireActual('react-native-svg'), SvgUri: 'SvgUri' }));

jest.mock('react-native-vision-camera', () => ({
  Camera: 'Camera',
  usePhotoOutput: () => ({
    capturePhotoToFile: async () => {
      const { File, Paths } = jest.requireActual('expo-file-system');
      const photo = new File(Paths.cache, `foto-${Math.random()}.jpg`);
      photo.writeSync('foto');
      return { filePath: photo.uri.replace('file://', '') };
    },
  }),
}));
jest.mock('react-native-vision-camera-barcode-scanner', () => ({ useBarcodeScannerOutput: jest.fn() }));

jest.mock('react-native-webview', () => jest.requireActual('./webView'));

// The system's picker. With `mockResolvedValueOnce`, a test says what the person chooses.
jest.mock('expo-document-picker', () => ({
  getDocumentAsync: jest.fn(async () => ({ canceled: true, assets: null })),
}));
