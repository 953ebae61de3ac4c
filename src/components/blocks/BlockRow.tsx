import { useState } from 'react';

import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';
import { TouchArea } from '@/design-system/TouchArea';

/** These types are drawn as warnings. Any other type is drawn as a danger. */
const WARNINGS = ['GNV', 'RENT', 'LEARN'];

const LOOKS = {
  warning: {
    icon: 'Alerta',
    fill: colors.brand_secondary,
    background: colors.brand_secondary_lightest,
    frame: colors.brand_secondary_darkest,
  },
  danger: { icon: 'Warning', fill: colors.status_error, background: color.negativeRed, frame: color.negativeRed },
} as const;

/** One block of a vehicle. A press shows more about it. */
export const BlockRow = ({ block: { type, title, description } }: { block: VehicleBlock }) => {
  const [isOpen, setOpen] = useState(false);
  const look = LOOKS[WARNINGS.includes(type) ? 'warning' : 'danger'];

  return (
    <Box w="100%" mb="8px" borderWidth={1} borderColor={look.background}>
      <TouchArea aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        <Row alignItems="center" justifyContent="space-between" p="8px" bg={look.background}>
          <Icons icon={look.icon} fill={look.fill} width={40} height={40} />
          <Typography width="70%" flexGrow={1} flexShrink={1} px="8px">
            {title}
          </Typography>
          <Icons icon={isOpen ? 'DirecaoCima' : 'DirecaoBaixo'} fill={colors.status_error} />
        </Row>
      </TouchArea>
      {isOpen && (
        <Box p="16px" borderWidth={1} borderColor={look.frame}>
          <Typography type="body2">{description}</Typography>
        </Box>
      )}
    </Box>
  );
};
