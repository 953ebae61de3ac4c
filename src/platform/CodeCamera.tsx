import { StyleSheet } from 'react-native';
import { CodeScanner } from 'react-native-vision-camera-barcode-scanner';

export type CodeCameraProps = { onRead: (binBase64: string) => void; onError: (error: Error) => void };

/** The camera's picture, watched for a QR code. */
export const CodeCamera = ({ onRead, onError }: CodeCameraProps) => (
  <CodeScanner
    isActive
    style={styles.picture}
    barcodeFormats={FORMATS}
    onBarcodeScanned={([code]) => {
      if (code?.rawBytes) onRead(btoa(String.fromCharCode(...new Uint8Array(code.rawBytes))));
    }}
    onError={onError}
  />
);

const FORMATS: ['qr-code'] = ['qr-code'];

const styles = StyleSheet.create({ picture: { flex: 1 } });
