import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { deviceName, isDevice, modelName, osName, osVersion } from 'expo-device';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';

/**
 * What the device says about itself and the installed app. It is read once, because none of it changes while the app runs.
 */
export const device = {
  platform: Platform.OS,
  systemName: osName,
  systemVersion: osVersion,
  appVersion: nativeApplicationVersion,
  buildVersion: nativeBuildVersion,
  language: getLocales()[0]?.languageTag ?? 'pt-BR',
  country: getLocales()[0]?.regionCode,
  /** The name that its maker gave it. */
  model: modelName,
  /** The name that its owner gave it. */
  name: deviceName,
  isEmulator: !isDevice,
};
