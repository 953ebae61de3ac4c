import type { ReactNode } from 'react';

import { Box, type BoxProps, colors, type IconName, Icons, Link, Row, Typography } from '@/design-system';
import { TextOrElement } from '@/design-system/TextOrElement';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

type CheckoutInfoCardProps = {
  icon: IconName;
  iconWidth?: number;
  iconHeight?: number;
  title: string;
  description: string | ReactNode;
  /** The text of a link that explains this fact. */
  helpText?: string;
  onPressHelpText?: () => void;
  /** The text of a link that changes this fact. */
  callToAction?: string;
  onPressCallToAction?: () => void;
};

/** One fact about the order: the vehicle, its owner, the payment method or the deadline. */
export const CheckoutInfoCard = ({
  icon,
  iconWidth,
  iconHeight,
  title,
  description,
  helpText,
  onPressHelpText,
  callToAction,
  onPressCallToAction,
}: CheckoutInfoCardProps) => (
  <Row alignItems="center" w="100%" style={{ gap: 16 }}>
    {!useHasLittleRoom() && <Icons icon={icon} width={iconWidth} height={iconHeight} />}
    <Row flex={1} flexWrap="wrap" alignItems="center" style={{ gap: 8 }}>
      {/* With large texts, the link goes below. */}
      <Box flexGrow={1} flexShrink={1} flexBasis={useHasLittleRoom() ? '100%' : 140}>
        <Typography type="caption">{title}</Typography>
        <TextOrElement weight={700}>{description}</TextOrElement>
        {helpText && onPressHelpText && (
          <Box mt="8px" alignItems="flex-start">
            <Link type="DARK" icon="Ajuda" text={helpText} onPress={onPressHelpText} />
          </Box>
        )}
      </Box>
      {callToAction && onPressCallToAction && (
        <Link type="DARK" text={callToAction} aria-label={`${callToAction}: ${title}`} onPress={onPressCallToAction} />
      )}
    </Row>
  </Row>
);

/** The frame around one or more of these cards. */
export const InfoFrame = (props: BoxProps) => (
  <Box borderWidth={1} borderColor={colors.neutral_light} borderRadius="8px" p="16px" {...props} />
);
