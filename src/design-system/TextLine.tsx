import type { ComponentProps } from 'react';

import { Box } from './Box';
import { Icons } from './Icons';
import { Row } from './Row';
import { colors } from './theme';
import { Tip } from './Tip';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type IconProps = ComponentProps<typeof Icons>;

type TextLineProps = {
  /** `null` hides a piece. `undefined` shows its default. */
  topLabel?: string | null;
  bottomLabel?: string | null;
  iconLeftProps?: IconProps | null;
  rightIcon?: IconProps | null;
  onPress?: () => void;
  tipProps?: ComponentProps<typeof Tip> | null;
};

const share: IconProps = { icon: 'Compartilhar', fill: colors.neutral_darkest };
const goOn: IconProps = { icon: 'DirecaoDir', fill: colors.neutral_darkest };

export const TextLine = ({
  topLabel = 'Top Label',
  bottomLabel = 'Bottom Label',
  iconLeftProps = share,
  rightIcon = goOn,
  onPress,
  tipProps,
}: TextLineProps) => (
  <TouchArea withFeedback onPress={onPress}>
    <Row py="16px" alignItems="center" justifyContent="space-between">
      <Row alignItems="center" flexShrink={1}>
        {iconLeftProps && (
          <Box mr="32px">
            <Icons {...iconLeftProps} />
          </Box>
        )}
        <Box mr="32px" flexShrink={1} justifyContent="center">
          {topLabel ? (
            <Typography type="caption" color="neutral_dark">
              {topLabel}
            </Typography>
          ) : null}
          {bottomLabel ? <Typography type="body2">{bottomLabel}</Typography> : null}
        </Box>
      </Row>
      <Row alignItems="center" flexShrink={1}>
        {tipProps && (
          <Box mr="16px" flexShrink={1}>
            <Tip {...tipProps} />
          </Box>
        )}
        {rightIcon && <Icons {...rightIcon} />}
      </Row>
    </Row>
  </TouchArea>
);
