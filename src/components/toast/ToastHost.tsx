import { useEffect } from 'react';
import Toast, { type ToastConfig } from 'react-native-toast-message';

import { Box, colors, Icons, Typography } from '@/design-system';
import { standOverLayers } from '@/design-system/OverLayer';

import { showRest, VISIBLE } from './showToast';

const toastConfig: ToastConfig = {
  success: (toast) => <Toaster {...toast} type="success" />,
  error: (toast) => <Toaster {...toast} type="error" />,
};

/** Where toasts show: over every screen, at the top. */
export const ToastHost = () => <Toast config={toastConfig} topOffset={0} visibilityTime={VISIBLE} />;

/** A layer takes the toasts as long as it is open. One that still shows then goes on over what lies below. */
const LayerToasts = () => {
  useEffect(() => showRest, []);
  return <ToastHost />;
};

standOverLayers(LayerToasts);

export type ToastType = 'success' | 'error';

/** One that has gone waits above the screen for the next. */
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
