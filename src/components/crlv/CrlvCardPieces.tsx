import type { ReactNode } from 'react';

import { Box, colors, type IconName, Icons, Row, ShapeIcon, Typography } from '@/design-system';

/** What the cards of the vehicle's document have in common. */
export const CrlvCardFrame = ({ children }: { children: ReactNode }) => (
  <Box p="16px" borderRadius="8px" bg={colors.neutral_white} borderWidth={1} borderColor={colors.neutral_light}>
    {children}
  </Box>
);

type CrlvCardTitleProps = {
  title: string;
  icon?: IconName;
  iconColor?: string;
  background?: string;
  leadsOn?: boolean;
};

export const CrlvCardTitle = ({
  title,
  icon = 'CRLV',
  iconColor = colors.neutral_white,
  background = colors.neutral_darkest,
  leadsOn,
}: CrlvCardTitleProps) => (
  <Row alignItems="center" mb="8px">
    <Box pointerEvents="none">
      <ShapeIcon icon={icon} width={32} height={32} iconColor={iconColor} background={background} />
    </Box>
    <Typography type="button" ml="8px" flexGrow={1} flexShrink={1}>
      {title}
    </Typography>
    {leadsOn && <Icons icon="DirecaoDir" width={24} height={24} />}
  </Row>
);
