import { Box, colors, Icons, Typography } from '@/design-system';

export type ToastType = 'success' | 'error';

type ToasterProps = { type: ToastType; text1?: string; text2?: string };

const LOOKS = {
  success: { icon: 'Acerto', bg: colors.status_success },
  error: { icon: 'Erro', bg: colors.status_error },
} as const;

export const Toaster = ({ type, text1, text2 }: ToasterProps) => (
  <Box
    accessible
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
