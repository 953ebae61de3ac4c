import { Box, colors, Icons, Typography } from '@/design-system';
import { DrawerHeader } from '@/design-system/Drawer';

/** The header of a drawer that explains an obstacle. */
export const WarningHeader = ({ title }: { title: string }) => (
  <DrawerHeader>
    <Box alignItems="center" mb="16px">
      <Icons icon="Warning" width={48} height={48} fill={colors.status_error} />
      <Typography type="subtitle2" align="center" mt="16px" role="heading">
        {title}
      </Typography>
    </Box>
  </DrawerHeader>
);
