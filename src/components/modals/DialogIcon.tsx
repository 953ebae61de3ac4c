import { Box, type ColorName, colors, type IconName, Icons } from '@/design-system';

/** The icon over the title of an older dialog. */
export const DialogIcon = ({ icon, color }: { icon: IconName; color: ColorName }) => (
  <Box mb="16px">
    <Icons icon={icon} fill={colors[color]} width={48} height={48} />
  </Box>
);
