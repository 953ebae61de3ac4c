import { Box } from '@/design-system';
import { BarTitle } from '@/design-system/BarTitle';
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
          <BarTitle type="body" weight={700}>
            {middleContent}
          </BarTitle>
        ) : (
          middleContent
        )
      }
      {...bar}
    />
    {/* The line goes from edge to edge of the screen, past the bar's margins. */}
    {separator && <Box h={1} mt="16px" mx={-24} bg={color.black} opacity={0.1} />}
  </Box>
);
