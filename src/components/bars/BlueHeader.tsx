import { colors, LogoTarvio } from '@/design-system';

import { WhiteSigns } from '../layout/DarkTop';
import { SlotBar, type SlotBarProps } from './SlotBar';

export const BlueHeader = (bar: Omit<SlotBarProps, 'middleContent'>) => (
  <>
    <WhiteSigns />
    <SlotBar
      middleContent={<LogoTarvio fill={colors.neutral_white} />}
      // White is hard to see on the lighter blue.
      bg={colors.brand_primary_dark}
      p="20px"
      pb="16px"
      {...bar}
    />
  </>
);
