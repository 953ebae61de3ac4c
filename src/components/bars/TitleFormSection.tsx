import type { ReactNode } from 'react';

import { Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';

type TitleFormSectionProps = {
  children: ReactNode;
  paddingLeft?: number;
  paddingTop?: number;
  paddingBottom?: number;
  fontSize?: number;
  bold?: boolean;
};

export const TitleFormSection = ({
  children,
  paddingLeft,
  paddingTop = 0,
  paddingBottom = 0,
  fontSize,
  bold,
}: TitleFormSectionProps) => (
  <Typography
    customColor={color.black}
    weight={bold ? 700 : undefined}
    size={fontSize || 16}
    pl={paddingLeft || 11}
    pt={paddingTop}
    pb={paddingBottom}
    style={{ lineHeight: fontSize || 16 }}
  >
    {children}
  </Typography>
);
