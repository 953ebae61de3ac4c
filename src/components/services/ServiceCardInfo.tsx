import type { ComponentProps } from 'react';

import { Box, Icons, Row, Separator, Tip, Typography } from '@/design-system';
import { ShapeIconRow, type ShapeIconRowProps } from '@/design-system/ShapeIconRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

import { ArrowBadge } from '../cards/ArrowBadge';

type ServiceCardInfoProps = Omit<ShapeIconRowProps, 'bgColor' | 'onPress' | 'children'> & {
  title: string;
  /** If there is a tip, it replaces the description. */
  description?: string;
  iconBgColor?: ShapeIconRowProps['bgColor'];
  tip?: Pick<ComponentProps<typeof Tip>, 'type' | 'text' | 'boldTextAtEnd'>;
  /** Looks like a card with a tip, even without one. */
  forceTipVersion?: boolean;
  onPress: () => void;
};

/** The content of the card of an offered service. A press anywhere opens the service. */
export const ServiceCardInfo = ({
  title,
  description,
  iconBgColor = 'brand_primary',
  tip,
  forceTipVersion,
  onPress,
  ...icon
}: ServiceCardInfoProps) => {
  const hasTipLook = Boolean(tip) || forceTipVersion;
  // Beside the badge, large words would break.
  const hasBadge = !useHasLittleRoom() && !hasTipLook;
  const heading = (
    <ShapeIconRow bgColor={iconBgColor} {...icon} end={!hasBadge && <Icons icon="DirecaoDir" />}>
      <Typography type="button">{title}</Typography>
    </ShapeIconRow>
  );
  return (
    <TouchArea role="link" onPress={onPress}>
      {hasTipLook ? (
        <Box style={{ gap: 16 }}>
          {heading}
          <Separator />
          {tip && <Tip {...tip} type={tip.type ?? 'INFO'} />}
        </Box>
      ) : (
        <Row alignItems="center" style={{ gap: 8 }}>
          <Box flex={1} style={{ gap: 8 }}>
            {heading}
            {description ? (
              <Typography type="caption" color="neutral_dark">
                {description}
              </Typography>
            ) : null}
          </Box>
          {hasBadge && <ArrowBadge />}
        </Row>
      )}
    </TouchArea>
  );
};
