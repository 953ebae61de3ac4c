import type { ReactNode } from 'react';

import { Box, Card, type ColorName, type IconName, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';

type FactCardProps = {
  icon: IconName;
  iconColor?: ColorName;
  bgColor?: ColorName;
  title: string;
  /** The value for the title, in bold. */
  text: string;
  children?: ReactNode;
};

/** One fact about the insurance: the vehicle, a person, an address or the plan. */
export const FactCard = ({ title, text, children, bgColor = 'status_info_light', ...icon }: FactCardProps) => (
  <Card y="16px">
    <ShapeIconRow bgColor={bgColor} iconSize={20} {...icon}>
      <Box ml="8px">
        <Typography type="body2" color="neutral_dark">
          {title}
        </Typography>
        <Typography weight={700}>{text}</Typography>
      </Box>
    </ShapeIconRow>
    {children}
  </Card>
);
