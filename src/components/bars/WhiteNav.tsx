import { BarTitle } from '@/design-system/BarTitle';
import { color } from '@/design-system/legacyPalette';

import { SlotBar, type SlotBarProps } from './SlotBar';

type WhiteNavProps = SlotBarProps & { middleContent?: string; modalNav?: boolean };

export const WhiteNav = ({ middleContent, modalNav, style, ...bar }: WhiteNavProps) => (
  <SlotBar
    middleContent={
      <BarTitle
        type="body"
        customColor={color.greyThree}
        weight={modalNav ? 500 : 700}
        size={modalNav ? '18px' : '16px'}
      >
        {middleContent}
      </BarTitle>
    }
    minHeight="80px"
    px="20px"
    bg={color.greyFive}
    borderColor={color.backgroundGrey}
    style={[{ borderBottomWidth: modalNav ? 0 : 1 }, style]}
    {...bar}
  />
);
