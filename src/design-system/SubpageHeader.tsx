import { BarTitle } from './BarTitle';
import { Box, type BoxProps } from './Box';
import { iconLabel } from './iconLabel';
import { type IconName, Icons } from './Icons';
import { type ColorName, colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';
import { useHasLittleRoom } from './useAppWidth';
import { useGoBack } from './useGoBack';

type SubpageHeaderProps = BoxProps & {
  title: string;
  /** With an empty name there is no icon, but its place can still be pressed. */
  leftIcon?: IconName | '';
  /** By default it goes back one screen. */
  onLeftIconPress?: () => void;
  disableLeftIcon?: boolean;
  rightIcon?: IconName;
  rightIconText?: string;
  onRightIconPress?: () => void;
  theme?: keyof typeof looks;
  hasLargeTitle?: boolean;
};

type Look = { bg: string; title: ColorName; icon: ColorName; action: ColorName };

const onLight = { title: 'neutral_darkest', icon: 'neutral_dark', action: 'brand_primary_darkest' } as const;
const onDark = { title: 'neutral_white', icon: 'neutral_white', action: 'neutral_white' } as const;

const looks = {
  light: { bg: colors.neutral_white, ...onLight },
  dark: { bg: colors.neutral_darkest, ...onDark },
  secondary: { bg: colors.brand_secondary, ...onLight },
} satisfies Record<string, Look>;

export const SubpageHeader = ({
  title,
  leftIcon = 'SetaEsquerda',
  onLeftIconPress,
  disableLeftIcon,
  rightIcon,
  rightIconText,
  onRightIconPress,
  theme = 'light',
  hasLargeTitle,
  ml = '-16px',
  mr = ml,
  ...box
}: SubpageHeaderProps) => {
  const goBack = useGoBack();
  const hasRoom = !useHasLittleRoom();
  const look: Look = looks[theme] ?? { bg: '', ...onLight };
  return (
    <Box
      flexDirection="row"
      alignItems="center"
      justifyContent="space-between"
      pt="16px"
      pb="24px"
      px="16px"
      ml={ml}
      mr={mr}
      bg={look.bg}
      {...box}
    >
      {!disableLeftIcon && (
        <Box flex={1} minWidth={28} alignItems="flex-start">
          <TouchArea
            testID="header-left-icon"
            aria-label={iconLabel(leftIcon || 'SetaEsquerda')}
            onPress={onLeftIconPress ?? goBack}
            // The area is larger than the icon, for the finger. The icon stays in line with the screen's texts.
            style={{ minWidth: 44, minHeight: 44, paddingLeft: 16, marginLeft: -16, paddingVertical: 16 }}
          >
            {leftIcon ? <Icons icon={leftIcon} fill={colors[look.icon]} /> : null}
          </TouchArea>
        </Box>
      )}
      {/* The title is as wide as its words. The two sides share the rest. */}
      <Box flexGrow={hasLargeTitle ? 1 : 0} flexShrink={1} py="16px">
        {title ? <BarTitle color={look.title}>{title}</BarTitle> : null}
      </Box>
      <TouchArea
        onPress={onRightIconPress}
        aria-label={rightIconText || (rightIcon && iconLabel(rightIcon))}
        style={{ flex: 1, minWidth: 28, flexDirection: 'row', alignItems: 'center', paddingVertical: 16 }}
      >
        <Box flexGrow={1} flexShrink={1} pr="8px">
          <Typography type="caption" align="right" color={look.action}>
            {rightIcon && !hasRoom ? null : rightIconText}
          </Typography>
        </Box>
        {rightIcon && (
          <Box testID="header-right-icon">
            <Icons icon={rightIcon} fill={colors[look.action]} />
          </Box>
        )}
      </TouchArea>
    </Box>
  );
};
