import { lazy, Suspense, useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Box, Button, colors, Typography } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';
import { usePersonState } from '@/platform/personState';
import { cancelReading, openReading } from '@/platform/qrCodeReader';

const CodeCamera = lazy(async () => ({ default: (await import('@/platform/CodeCamera')).CodeCamera }));

/** Covers the screen with the camera while a code is awaited. */
export const QrReader = () => {
  const { top, bottom } = useSafeAreaInsets();
  const reading = usePersonState(openReading);
  // A link may lead away meanwhile: the camera doesn't open by itself at the next visit.
  useEffect(() => cancelReading, []);
  if (!reading) return null;

  return (
    <ModalLayer aria-label="Leitor de QR Code" onClose={cancelReading}>
      <Box flex={1} bg={colors.neutral_darkest} pt={top} pb={bottom + 24}>
        <Typography color="neutral_white" align="center" p="24px">
          Aponte a câmera para o QR Code no verso da CNH
        </Typography>
        <ErrorBoundary
          place="Erro ao abrir o leitor de QR Code"
          fallback={() => (
            <Typography color="neutral_white" align="center" p="24px" flex={1} role="alert">
              Não conseguimos abrir a câmera neste aparelho.
            </Typography>
          )}
        >
          <Suspense fallback={<Box flex={1} />}>
            <CodeCamera onRead={reading.read} onError={reading.fail} />
          </Suspense>
        </ErrorBoundary>
        <Box pt="24px" px="24px">
          <Button contained text="Cancelar" onPress={cancelReading} />
        </Box>
      </Box>
    </ModalLayer>
  );
};
