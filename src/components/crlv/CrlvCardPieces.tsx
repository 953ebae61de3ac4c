/*
 * Gives the document cards a common border and a common title row. The frame passes its props on
 * after its own border colour, so a caller can override that too.
 */
import type { ComponentProps } from 'react';

import { Box, Card, colors, type IconName, Icons, Row, ShapeIcon, Typography } from '@/design-system';

/** The parts that all cards of the vehicle's document share. */
export const CrlvCardFrame = (props: ComponentProps<typeof Card>) => (
  <Card borderColor={colors.neutral_light} {...props} />
);

type CrlvCardTitleProps = {
  title: string;
  icon?: IconName;
  iconColor?: string;
  background?: string;
  leadsOn?: boolean;
};

/**
 * The icon's box takes no touches itself, so a press on it reaches the touch area around the card.
 * Without leadsOn there is no arrow.
 */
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
