import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Platform } from 'react-native';

/** The person's answer. `before`: the phone didn't ask, because they had agreed earlier. */
type PermissionAnswer = 'before' | 'granted' | 'denied';

/** The device's own questions for permission. It asks only if the person hasn't agreed yet. */
export const devicePermissions = {
  camera: async (): Promise<PermissionAnswer> => {
    const { VisionCamera } = await import('react-native-vision-camera');
    if (VisionCamera.cameraPermissionStatus === 'authorized') return 'before';
    return (await VisionCamera.requestCameraPermission()) ? 'granted' : 'denied';
  },

  /** The precise location on Android. On an iPhone, the location while the app is used. */
  location: async (): Promise<PermissionAnswer> => {
    if (isPrecise(await getForegroundPermissionsAsync())) return 'before';
    return isPrecise(await requestForegroundPermissionsAsync()) ? 'granted' : 'denied';
  },
};

type LocationAnswer = Awaited<ReturnType<typeof getForegroundPermissionsAsync>>;

const isPrecise = ({ granted, android }: LocationAnswer) =>
  granted && (Platform.OS !== 'android' || android?.accuracy === 'fine');
