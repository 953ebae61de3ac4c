import { useEffect } from 'react';
import Toast, { type ToastConfig } from 'react-native-toast-message';

import { Box, colors, Icons, Typography } from '@/design-system';
import { standOverLayers } from '@/design-system/OverLayer';

import { showRest, VISIBLE } from './showToast';

const toastConfig: ToastConfig = {
  success: (toast) => <Toaster {...toast} type="success" />,
  error: (toast) => <Toaster {...toast} type="error" />,
};

/** Shows the toasts at the top, over every screen. */
export const ToastHost = () => <Toast config={toastConfig} topOffset={0} visibilityTime={VISIBLE} />;

/**
 * An open layer shows the toasts itself. If a toast is still visible when the layer closes, it continues on the screen
 * below.
 */
const LayerToasts = () => {
  useEffect(() => showRest, []);
  return <ToastHost />;
};

standOverLayers(LayerToasts);

export type ToastType = 'success' | 'error';

/** A hidden toast stays above the screen, ready for the next message. */
type ToasterProps = { type: ToastType; isVisible: boolean; text1?: string; text2?: string };

const LOOKS = {
  success: { icon: 'Acerto', bg: colors.status_success },
  error: { icon: 'Erro', bg: colors.status_error },
} as const;

const Toaster = ({ type, isVisible, text1, text2 }: ToasterProps) => (
  <Box
    accessible={isVisible}
    aria-hidden={!isVisible}
    role="alert"
    aria-live="assertive"
    flexDirection="row"
    alignItems="center"
    w="100%"
    minHeight={72}
    px="24px"
    py="12px"
    bg={LOOKS[type].bg}
  >
    <Box flexShrink={0}>
      <Icons icon={LOOKS[type].icon} fill={colors.neutral_white} />
    </Box>
    <Box ml="16px" flexShrink={1}>
      {[text1, text2].filter(Boolean).map((text) => (
        <Typography key={text} color="neutral_white">
          {text}
        </Typography>
      ))}
    </Box>
  </Box>
);
