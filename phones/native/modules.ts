import { cameraModules } from './camera.ts';
import { FRAME, idleCallbacks, pause } from './clock.ts';
import { device } from './device.ts';
import { fileModules } from './files.ts';
import { messageModules } from './messages.ts';
import { networkModules } from './network.ts';
import type { View } from './renderer.ts';
import { isText, textOf } from './screen.ts';
import { storageModules } from './storage.ts';
import { complain, constants, nothing, SharedObject, silent, strict } from './strict.ts';

/** Some modules exist only on one of the two systems. The other system has them under another name. */
const only = (system: typeof device.system, module: object) => (device.system === system ? module : null);

const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
const pixels = { ...size, width: size.width * size.scale, height: size.height * size.scale };
const insets = { top: 47, right: 0, bottom: 34, left: 0 };

/** The phone runs animations by itself, and reports their end. */
const animations = silent({
  queueAndExecuteBatchedOperations: undefined,
  startAnimatingNode: async (
    _id: number,
    _node: number,
    { frames, iterations = 1 }: { frames?: number[]; iterations?: number },
    onEnd: (result: { finished: boolean }) => void,
  ) => {
    // -1 means for ever. For a spring, the number of frames isn't known in advance.
    if (iterations < 0) return;
    await pause((frames?.length ?? 40) * FRAME * iterations);
    onEnd({ finished: true });
  },
});

const appState = () => (device.isInFront ? 'active' : 'background');

const links = { getInitialURL: async () => null };
const tellNo = (tell: (is: boolean) => void) => tell(false);
const say = (text: string) => void device.deeds.push(`say ${text}`);
const granted = async () => ({ status: 'granted', granted: true });

const reactNative: Record<string, object | null> = {
  AccessibilityInfo: only('android', { isReduceMotionEnabled: tellNo, announceForAccessibility: say }),
  AccessibilityManager: only('ios', { getCurrentReduceMotionState: tellNo, announceForAccessibilityWithOptions: say }),
  Appearance: { getColorScheme: () => 'light' },
  AppState: {
    getConstants: () => ({ initialAppState: appState() }),
    getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: appState() }),
  },
  BlobModule: silent({ getConstants: () => ({}) }),
  DeviceEventManager: { invokeDefaultBackPressHandler: () => void device.deeds.push('leave the app') },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions:
        device.system === 'android'
          ? { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels }
          : { window: size, screen: size },
    }),
  },
  FrameRateLogger: silent(),
  I18nManager: { getConstants: () => ({ isRTL: false }) },
  ImageLoader: { prefetchImage: async () => true },
  IntentAndroid: only('android', links),
  KeyboardObserver: {},
  LinkingManager: only('ios', links),
  NativeAnimatedModule: only('android', animations),
  NativeAnimatedTurboModule: only('ios', animations),
  NativeDOMCxx: {
    getChildNodes: ({ children }: View) => children.map(({ fiber }) => fiber),
    getParentNode: ({ parent }: View) => parent?.fiber ?? null,
    // For a text, Android and the iPhone use other names than the renderer.
    getTagName: (view: View) => `RN:${isText(view) ? 'Paragraph' : view.name}`,
    getTextContent: textOf,
    linkRootNode: nothing,
    measure: (_view: View, tell: (...place: number[]) => void) => tell(0, 0, size.width, size.height, 0, 0),
    setNativeProps: nothing,
  },
  NativeIdleCallbacksCxx: idleCallbacks,
  NativeMicrotasksCxx: { queueMicrotask: (act: () => void) => void Promise.resolve().then(act) },
  NativePerformanceCxx: silent({ now: () => device.now, timeOrigin: () => 0 }),
  // So each flag has its default value.
  NativeReactNativeFeatureFlagsCxx: silent(),
  PlatformConstants: { getConstants: () => ({ Version: 35, osVersion: '26.0', interfaceIdiom: 'phone' }) },
  SoundManager: silent(),
  SourceCode: { getConstants: () => ({}) },
  StatusBarManager: silent({ getConstants: () => ({ HEIGHT: insets.top }) }),
};

const packages: Record<string, object | null> = {
  // Only a release build has these three.
  ClearSale: null,
  CybersourceModule: null,
  UnicoCheckModule: null,
  EXDevLauncher: null,
  ExpoApplication: constants({ applicationId: 'br.com.tarvio.app', nativeApplicationVersion: '1.0.0' }),
  ExpoAsset: {},
  ExpoClipboard: {
    // Only iPhones have the rest: a button for pasting. The package prepares it even if the app doesn't show it.
    isPasteButtonAvailable: true,
    ViewPrototypes: {},
    setStringAsync: async (text: string) => device.deeds.push(`copy ${text}`) > 0,
  },
  ExpoCrypto: { randomUUID: device.randomUUID },
  ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
  ExpoDevice: constants({ isDevice: true }),
  ExpoDocumentPicker: {},
  ExpoGo: null,
  ExpoLocalization: { getLocales: () => [{ languageTag: 'pt-BR' }], getCalendars: nothing },
  ExpoNotificationPermissionsModule: { requestPermissionsAsync: granted },
  ExpoSharing: {},
  ExpoSplashScreen: { preventAutoHideAsync: async () => true, hide: nothing },
  ExpoStoreReview: {},
  ExpoTrackingTransparency: {
    getAdvertisingIdAsync: async () => null,
    getPermissionsAsync: async () => ({ status: 'undetermined' }),
    requestPermissionsAsync: granted,
  },
  ExpoUpdates: constants({ isEnabled: false }),
  ExponentConstants: constants({ manifest: '{}' }),
  NativeModulesProxy: null,
  NativeUnimoduleProxy: null,
  NitroModules: {
    install: () => void Object.assign(globalThis, { NitroModulesProxy: { createHybridObject: findModule } }),
  },
  NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
  RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: { frame: { x: 0, y: 0, ...size }, insets } }) },
  RNCWebViewModule: {},
  RNSModule: {},
  RNViewShot: {},
};

const modules: typeof packages = {
  ...reactNative,
  ...packages,
  ...cameraModules,
  ...fileModules,
  ...messageModules,
  ...networkModules,
  ...storageModules,
};

/** `expo-notifications` looks for all its modules at once. */
const OF_NOTICES = /^Expo(\w*Notification|TopicSubscription)/;

export const findModule = (name: string) => {
  const module = modules[name] ?? (OF_NOTICES.test(name) ? {} : null);
  if (!module && !(name in modules)) complain(`the native module ${name}`);
  return module && strict(name, module);
};
