import { Box, colors, ShapeIcon } from '@/design-system';

/** Says that the card around it leads on. The card takes its presses. */
export const ArrowBadge = () => (
  <Box pointerEvents="none">
    <ShapeIcon icon="SetaDireita" iconColor={colors.neutral_white} background={colors.neutral_darkest} />
  </Box>
);
