import { Box } from './Box';
import { Button } from './Button';
import { Drawer } from './Drawer';
import { Icons } from './Icons';
import { colors } from './theme';
import { Typography } from './Typography';

type SimpleDrawerProps = { isVisible: boolean; handleCloseDrawer: () => void; title: string; description: string };

/** Explains a fee or a deadline. */
export const SimpleDrawer = ({ isVisible, handleCloseDrawer, title, description }: SimpleDrawerProps) => (
  <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label={title || undefined}>
    <Box alignItems="center" mb="16px">
      <Icons icon="Ajuda" fill={colors.brand_primary} width={40} height={40} />
      <Typography type="subtitle2" align="center" mt="8px" role="heading">
        {title}
      </Typography>
    </Box>
    <Typography type="body2" align="center" mb="16px">
      {description}
    </Typography>
    <Button contained text="Valeu, Tarvio!" onPress={handleCloseDrawer} mb="16px" />
  </Drawer>
);
