import { type ReactNode, useState } from 'react';

import { Box, Card, type ColorName, colors, Row, ShapeIcon, Typography } from '@/design-system';
import type { ShapeIconProps } from '@/design-system/ShapeIcon';

import { CloseButton } from '../bars/CloseButton';
import { type TarvioIconName, TarvioIcons } from './TarvioIcons';

type TarvioCardProps = {
  title?: string;
  description?: string;
  onClose?: () => void;
  design?: { icon?: TarvioIconName };
  shapeIcon?: ShapeIconProps;
  footer?: ReactNode;
};

/** A message that the person can close. */
export const TarvioCard = ({ title, description, onClose, design, shapeIcon, footer }: TarvioCardProps) => {
  const [isClosed, setClosed] = useState(false);
  if (isClosed) return null;

  const close = () => {
    setClosed(true);
    onClose?.();
  };

  return (
    <Card>
      <Row style={{ gap: 16 }}>
        {design && <Mark icon={design.icon ?? 'Ajuda'} />}
        {shapeIcon && <ShapeIcon {...shapeIcon} />}
        <Box flex={1} style={{ gap: 4 }}>
          <Row justifyContent="space-between" style={{ gap: 16 }}>
            <Typography type="button" weight={600} flex={1}>
              {title}
            </Typography>
            <CloseButton onPress={close} />
          </Row>
          <Typography type="caption">{description}</Typography>
          {footer}
        </Box>
      </Row>
    </Card>
  );
};

const Mark = ({ icon }: { icon: TarvioIconName }) => (
  <Box
    w={32}
    h={32}
    borderRadius="8px"
    alignItems="center"
    justifyContent="center"
    bg={colors[BACKGROUNDS[icon] ?? 'status_attention_light']}
  >
    <TarvioIcons icon={icon} />
  </Box>
);

const BACKGROUNDS: Partial<Record<TarvioIconName, ColorName>> = {
  Check: 'status_success_light',
  Favorito: 'status_info_light',
  MultaNotificacao: 'status_info_light',
  Fechar: 'status_error_light',
  Warning: 'status_critical_light',
};
