import { Box, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';

import { SlotBar, type SlotBarProps } from './SlotBar';

type NavbarProps = SlotBarProps & {
  /** The middle is the screen's title. */
  title?: boolean;
  separator?: boolean;
  smallMargin?: boolean;
};

export const Navbar = ({ middleContent, title, separator, smallMargin, ...bar }: NavbarProps) => (
  <Box pt={smallMargin ? '20px' : '30px'} mb="24px">
    <SlotBar
      middleContent={
        title ? (
          <Typography role="heading" weight={700} align="center">
            {middleContent}
          </Typography>
        ) : (
          middleContent
        )
      }
      {...bar}
    />
    {/* From edge to edge of the screen, past the margins that the bar stands between. */}
    {separator && <Box h={1} mt="16px" mx={-24} bg={color.black} opacity={0.1} />}
  </Box>
);
