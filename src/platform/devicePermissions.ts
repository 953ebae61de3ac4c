import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Platform } from 'react-native';

/** How the person answered. `before`: they weren't asked, having agreed earlier. */
export type PermissionAnswer = 'before' | 'granted' | 'denied';

/** The device's own questions, asked only where the answer isn't known to be yes. */
export const devicePermissions = {
  camera: async (): Promise<PermissionAnswer> => {
    const { VisionCamera } = await import('react-native-vision-camera');
    if (VisionCamera.cameraPermissionStatus === 'authorized') return 'before';
    return (await VisionCamera.requestCameraPermission()) ? 'granted' : 'denied';
  },

  /** The precise one on Android; on an iPhone while the app is used. */
  location: async (): Promise<PermissionAnswer> => {
    if (isPrecise(await getForegroundPermissionsAsync())) return 'before';
    return isPrecise(await requestForegroundPermissionsAsync()) ? 'granted' : 'denied';
  },
};

type LocationAnswer = Awaited<ReturnType<typeof getForegroundPermissionsAsync>>;

const isPrecise = ({ granted, android }: LocationAnswer) =>
  granted && (Platform.OS !== 'android' || android?.accuracy === 'fine');
