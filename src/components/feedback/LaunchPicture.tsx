import { Box } from '@/design-system/Box';
import { LogoTarvio } from '@/design-system/LogoTarvio';
import { colors } from '@/design-system/theme';

/** Looks like what the phone shows while the app is read, so that nothing jumps. */
export const LaunchPicture = () => (
  <Box flex={1} bg={colors.brand_secondary} alignItems="center" justifyContent="center">
    <LogoTarvio width={160} height={64} />
  </Box>
);
