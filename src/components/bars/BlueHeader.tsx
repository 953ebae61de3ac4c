import { colors, LogoTarvio } from '@/design-system';

import { WhiteSigns } from '../layout/DarkTop';
import { SlotBar, type SlotBarProps } from './SlotBar';

export const BlueHeader = (bar: Omit<SlotBarProps, 'middleContent'>) => (
  <>
    <WhiteSigns />
    <SlotBar
      middleContent={<LogoTarvio fill={colors.neutral_white} />}
      // On the lighter blue white can hardly be seen.
      bg={colors.brand_primary_dark}
      p="20px"
      pb="16px"
      {...bar}
    />
  </>
);
