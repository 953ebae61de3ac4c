import { lazy, Suspense, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { CameraFrame } from '@/components/media/CameraFrame';
import { Box, colors, Typography } from '@/design-system';
import { reportError } from '@/platform/crashReporter';
import type { CameraSide } from '@/platform/PhotoCamera';
import type { PickedFile } from '@/platform/pickFile';

const PhotoCamera = lazy(async () => ({ default: (await import('@/platform/PhotoCamera')).PhotoCamera }));

type PhotoLayerProps = {
  /** The name of the photographed object. */
  title: string;
  side: CameraSide;
  onPhoto: (photo: PickedFile) => void;
  onClose: () => void;
};

/** Covers the screen with the camera until the person takes a photo or leaves. */
export const PhotoLayer = ({ title, side, onPhoto, onClose }: PhotoLayerProps) => {
  const camera = useRef<{ take: () => void }>(null);
  const [hasFailed, setFailed] = useState(false);

  const fail = (error: Error) => {
    reportError('Erro ao tirar uma foto', error);
    setFailed(true);
  };

  return (
    <CameraFrame
      label="Câmera"
      hint={title}
      onClose={onClose}
      footer={
        <Box alignItems="center" style={{ gap: 16 }}>
          {hasFailed && (
            <Typography color="neutral_white" align="center" role="alert">
              Não conseguimos tirar a foto. Tente de novo.
            </Typography>
          )}
          <Pressable
            role="button"
            aria-label="Tirar foto"
            onPress={() => {
              setFailed(false);
              camera.current?.take();
            }}
            style={styles.shutter}
          />
        </Box>
      }
    >
      <Suspense fallback={<Box flex={1} />}>
        <PhotoCamera ref={camera} side={side} onPhoto={onPhoto} onError={fail} />
      </Suspense>
    </CameraFrame>
  );
};

const styles = StyleSheet.create({
  shutter: { width: 90, height: 90, borderRadius: 45, borderWidth: 4, borderColor: colors.neutral_white },
});
