import { Box, colors, ShapeIcon } from '@/design-system';

/** Shows that the card around it opens something. The card handles the presses. */
export const ArrowBadge = () => (
  <Box pointerEvents="none">
    <ShapeIcon icon="SetaDireita" iconColor={colors.neutral_white} background={colors.neutral_darkest} />
  </Box>
);
