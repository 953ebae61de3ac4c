import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { deviceName, isDevice, modelName, osName, osVersion } from 'expo-device';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';

/** What the device says of itself and of the installed app. Read once: none of it changes while the app runs. */
export const device = {
  platform: Platform.OS,
  systemName: osName,
  systemVersion: osVersion,
  appVersion: nativeApplicationVersion,
  buildVersion: nativeBuildVersion,
  language: getLocales()[0]?.languageTag ?? 'pt-BR',
  country: getLocales()[0]?.regionCode,
  /** As its maker calls it. */
  model: modelName,
  /** As its owner named it. */
  name: deviceName,
  isEmulator: !isDevice,
};
