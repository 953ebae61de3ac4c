import type { ReactElement } from 'react';

import { Box } from './Box';
import { type IconName, Icons } from './Icons';
import { Link } from './Link';
import { neutralColors, type StatusColors, statusColors } from './statusColors';
import { TextOrElement } from './TextOrElement';
import { colors } from './theme';
import { TypographyEnhanced } from './TypographyEnhanced';
import { useHasLittleRoom } from './useAppWidth';

type DisclaimerProps = {
  /** Only a primary one has a border. */
  type?: 'primary' | 'secondary';
  color?: keyof typeof colorSets;
  text?: string | ReactElement;
  /** A second notice, with `<b>`. */
  textEnhanced?: string;
  iconName?: IconName;
  noIcon?: boolean;
  hasLink?: boolean;
  linkText?: string;
  linkIconName?: IconName;
  onLinkPress?: () => void;
  borderSize?: number;
};

const colorSets = {
  DARK: { ...neutralColors, pale: 'neutral_dark', onPale: 'neutral_white' },
  YELLOW: statusColors.ATTENTION,
  RED: statusColors.ERROR,
  INFO: statusColors.INFO,
  ALERT: statusColors.ALERT,
  GREEN: statusColors.SUCCESS,
} satisfies Record<string, StatusColors>;

export const Disclaimer = ({
  type = 'primary',
  color,
  text,
  textEnhanced,
  iconName = 'Alerta',
  noIcon,
  hasLink,
  linkText = '',
  linkIconName = 'Alerta',
  onLinkPress,
  borderSize = 2,
}: DisclaimerProps) => {
  // The server may send a colour that the app doesn't know.
  const { solid, pale, onPale } = (color && colorSets[color]) || neutralColors;
  return (
    <Box
      p={useHasLittleRoom() ? '8px' : '16px'}
      borderRadius="16px"
      bg={colors[pale]}
      borderWidth={type === 'primary' ? borderSize : undefined}
      borderColor={colors[solid]}
    >
      {!noIcon && (
        <Box mb="8px">
          <Icons icon={iconName} fill={colors[solid === pale ? onPale : solid]} />
        </Box>
      )}
      {text ? (
        <TextOrElement type="bodyText" color={onPale}>
          {text}
        </TextOrElement>
      ) : null}
      {textEnhanced ? (
        <TypographyEnhanced type="caption" color={onPale}>
          {textEnhanced}
        </TypographyEnhanced>
      ) : null}
      {hasLink && (
        <Box alignItems="flex-end" mt="8px">
          <Link withFeedback color={colors[onPale]} icon={linkIconName} text={linkText} onPress={onLinkPress} />
        </Box>
      )}
    </Box>
  );
};
