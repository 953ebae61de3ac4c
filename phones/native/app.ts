import { clockGlobals } from './clock.ts';
import { device, run } from './device.ts';
import { findModule } from './modules.ts';
import { fabric, tell } from './renderer.ts';
import { findDialog } from './screen.ts';
import { SharedObject } from './strict.ts';

export { goOn } from './clock.ts';
export { deliver } from './messages.ts';
export { hear } from './reader.ts';
export { press, shows, tap, texts } from './screen.ts';
export { leaveField, pressKey } from './typing.ts';

type Callable = Record<string, (...values: unknown[]) => void>;

/** The functions that the app registers for the native side. */
const callables: Record<string, () => Callable> = {};

const nativeModules = new Proxy({}, { get: (_, name) => findModule(String(name)) });

const ERROR = 3;

// Everything that the native side provides before the app is read.
Object.assign(globalThis, clockGlobals, {
  global: globalThis,
  nativeFabricUIManager: fabric,
  nativeModuleProxy: nativeModules,
  nativeLoggingHook: (text: string, level: number) => {
    // The app may report a lost connection if the walk itself has cut it.
    if (level === ERROR && device.isOnline) device.faults.push(text);
  },
  RN$Bridgeless: true,
  RN$registerCallableModule: (name: string, get: () => Callable) => {
    callables[name] = get;
  },
  RN$handleException: (error: Error, isFatal: boolean) => {
    if (isFatal) device.faults.push(`The app ends: ${error.stack}`);
    return true;
  },
  // With these, packages ask whether an optional view exists.
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
  expo: {
    EventEmitter: SharedObject,
    NativeModule: SharedObject,
    SharedObject,
    SharedRef: SharedObject,
    modules: nativeModules,
  },
});

export const start = () =>
  run(() => callables.AppRegistry!().runApplication!('main', { rootTag: 1, initialProps: {}, fabric: true }));

/** Presses Android's back button. If a dialog is open, only the dialog gets the press. */
export const goBack = () => {
  const dialog = findDialog();
  if (dialog) tell(dialog, 'topRequestClose');
  else run(() => callables.RCTDeviceEventEmitter!().emit!('hardwareBackPress'));
};
