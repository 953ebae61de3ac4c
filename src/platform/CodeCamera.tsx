import { StyleSheet } from 'react-native';
import { Camera } from 'react-native-vision-camera';
import { useBarcodeScannerOutput } from 'react-native-vision-camera-barcode-scanner';

import { useIsInFront } from './useIsInFront';

export type CodeCameraProps = { onRead: (binBase64: string) => void; onError: (error: Error) => void };

/**
 * The camera's picture, searched for a QR code. The scanner package's own view fails if the phone hasn't listed its cameras
 * yet, as at the first opening. Here only the side is named, and the camera package chooses the camera.
 */
export const CodeCamera = ({ onRead, onError }: CodeCameraProps) => {
  const codes = useBarcodeScannerOutput({
    barcodeFormats: FORMATS,
    // A licence's code is dense, and no phone can focus close to it. In a small picture its squares would run together.
    outputResolution: 'full',
    onBarcodeScanned: ([code]) => {
      if (code?.rawBytes) onRead(btoa(String.fromCharCode(...new Uint8Array(code.rawBytes))));
    },
    onError,
  });

  return <Camera isActive={useIsInFront()} device="back" outputs={[codes]} style={styles.picture} onError={onError} />;
};

const FORMATS: ['qr-code'] = ['qr-code'];

const styles = StyleSheet.create({ picture: { flex: 1 } });
