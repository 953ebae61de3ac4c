import { Box, colors, Icons, Typography } from '@/design-system';

/** An error message beside the button that the person can press again. */
export const InlineError = ({ text }: { text: string }) => (
  <Box
    flexDirection="row"
    alignItems="center"
    p="12px"
    mb="16px"
    borderRadius={8}
    bg={colors.status_error_light}
    role="alert"
  >
    <Box>
      <Icons icon="Warning" fill={colors.status_error} />
    </Box>
    <Typography type="body2" ml="12px" flexShrink={1}>
      {text}
    </Typography>
  </Box>
);
