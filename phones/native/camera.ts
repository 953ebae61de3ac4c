import { FRAME, pause } from './clock.ts';
import { device } from './device.ts';
import { TEMPORARY } from './files.ts';
import { nothing, silent, strict } from './strict.ts';

const place = async () => ({ granted: device.isAllowing, android: { accuracy: 'fine' } });

const listen = () => ({ remove: nothing });

const session = silent({
  addOnErrorListener: listen,
  configure: async () => [strict('CameraController', silent())],
});

const photoOutput = {
  capturePhotoToFile: async () => {
    const filePath = `${TEMPORARY}/VisionCamera_${device.now}.jpg`;
    device.disk.files[filePath] = new Uint8Array([0xff, 0xd8, 0xff]);
    return { filePath };
  },
};

/** The package searches each picture of the running camera, and gives a code's text as bytes. */
const createBarcodeScannerOutput = ({ onBarcodeScanned }: { onBarcodeScanned: (codes: object[]) => void }) => {
  const rawBytes = new TextEncoder().encode(device.codeInSight).buffer;
  void pause(FRAME).then(() => onBarcodeScanned([{ rawBytes }]));
  return {};
};

/** `HybridCameraFactory` and its like, but only what the app uses. */
export const cameraModules = {
  BarcodeScannerFactory: { createBarcodeScannerOutput },
  CameraFactory: {
    get cameraPermissionStatus() {
      return device.isAllowing ? 'authorized' : 'denied';
    },
    requestCameraPermission: async () => device.isAllowing,
    createCameraSession: async () => strict('CameraSession', session),
    createDeviceFactory: async () => ({ addOnCameraDevicesChangedListener: listen, cameraDevices: [] }),
    createOrientationManager: () => strict('OrientationManager', silent()),
    createPhotoOutput: () => photoOutput,
    createPreviewOutput: () => ({}),
  },
  ExpoLocation: {
    getForegroundPermissionsAsync: place,
    requestForegroundPermissionsAsync: place,
    getCurrentPositionAsync: async () => ({ coords: { latitude: -23.55, longitude: -46.63 } }),
  },
  FrameConverter: {},
};
