import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Camera, usePhotoOutput } from 'react-native-vision-camera';

import { fileCopies } from './fileCopies';
import type { PickedFile } from './pickFile';
import { useIsInFront } from './useIsInFront';

export type CameraSide = 'front' | 'back';

type PhotoCameraProps = {
  ref: Ref<{ take: () => void }>;
  side: CameraSide;
  onPhoto: (photo: PickedFile) => void;
  onError: (error: Error) => void;
};

/** Shows the camera's picture. The parent takes the photo through `ref`. `onPhoto` gets the app's own copy of it. */
export const PhotoCamera = ({ ref, side, onPhoto, onError }: PhotoCameraProps) => {
  const output = usePhotoOutput(PHOTO);
  const isTaking = useRef(false);
  const take = async () => {
    if (isTaking.current) return;
    isTaking.current = true;
    try {
      const { filePath } = await output.capturePhotoToFile({ flashMode: 'off' }, {});
      onPhoto({ uri: await fileCopies.add(`file://${filePath}`), type: 'image/jpeg' });
    } catch (error) {
      onError(error as Error);
    } finally {
      isTaking.current = false;
    }
  };
  useImperativeHandle(ref, () => ({ take: () => void take() }));

  return <Camera isActive={useIsInFront()} device={side} outputs={[output]} style={styles.picture} onError={onError} />;
};

/**
 * This size shows everything that a lender looks for. Several photos go out in one request, and at full size it would be
 * very long.
 */
const PHOTO = { containerFormat: 'jpeg', quality: 1, targetResolution: { width: 1440, height: 1920 } } as const;

const styles = StyleSheet.create({ picture: { flex: 1 } });
