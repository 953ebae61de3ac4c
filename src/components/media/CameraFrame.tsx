import type { ReactNode } from 'react';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Box, Button, colors, Typography } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';

type CameraFrameProps = {
  label: string;
  /** Tells the person what to photograph. */
  hint: string;
  /** The camera's picture. It fills the remaining room. */
  children: ReactNode;
  /** Shown under the picture, above the button that closes it. */
  footer?: ReactNode;
  onClose: () => void;
};

/** Covers the screen with the camera's picture. */
export const CameraFrame = ({ label, hint, children, footer, onClose }: CameraFrameProps) => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ModalLayer aria-label={label} onClose={onClose}>
      <StatusBar barStyle="light-content" />
      <Box flex={1} bg={colors.neutral_darkest} pt={top} pb={bottom + 24}>
        <Typography color="neutral_white" align="center" p="24px">
          {hint}
        </Typography>
        <ErrorBoundary
          place={`Erro ao abrir a câmera: ${label}`}
          fallback={() => (
            <Typography color="neutral_white" align="center" p="24px" flex={1} role="alert">
              Não conseguimos abrir a câmera neste aparelho.
            </Typography>
          )}
        >
          {children}
        </ErrorBoundary>
        <Box pt="24px" px="24px" style={{ gap: 24 }}>
          {footer}
          <Button contained text="Cancelar" onPress={onClose} />
        </Box>
      </Box>
    </ModalLayer>
  );
};
