import { Box, type BoxProps } from './Box';
import { type IconName, Icons } from './Icons';
import { colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type LinkProps = {
  /** "button" if the press does something on this screen. */
  role?: 'link' | 'button';
  'aria-label'?: string;
  text: string;
  icon?: IconName;
  /** For a light or for a dark background. */
  type?: 'DARK' | 'LIGHT';
  color?: string;
  iconColor?: string;
  disabled?: boolean;
  onPress?: () => void;
  withFeedback?: boolean;
  innerBoxProps?: BoxProps;
};

const byType = { DARK: colors.brand_primary_darkest, LIGHT: colors.brand_primary };

export const Link = ({ text, icon, type, color, iconColor, innerBoxProps, ...touch }: LinkProps) => {
  const own = touch.disabled ? colors.neutral_medium : color || (type && byType[type]);
  return (
    <TouchArea role="link" reach={12} {...touch}>
      <Box flexDirection="row" alignItems="center" minHeight={20} {...innerBoxProps}>
        <Typography type="caption" customColor={own} flexShrink={1} mr={icon && '8px'}>
          {text}
        </Typography>
        {icon && <Icons icon={icon} width={20} height={20} fill={iconColor || own || colors.brand_primary} />}
      </Box>
    </TouchArea>
  );
};
