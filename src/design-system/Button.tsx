import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Box } from './Box';
import { type BoxStyleProps, splitBoxProps, toStyle } from './boxStyle';
import { buttonColors, type ButtonLook } from './buttonColors';
import { type IconName, Icons } from './Icons';
import { colors } from './theme';
import { Typography } from './Typography';

type ButtonProps = BoxStyleProps &
  ButtonLook & {
    text?: string;
    onPress?: () => void;
    icon?: IconName;
    isLoading?: boolean;
    style?: StyleProp<ViewStyle>;
    textStyle?: StyleProp<ViewStyle>;
    testID?: string;
    /** What a screen reader says where there is no text. */
    'aria-label'?: string;
  };

export const Button = (props: ButtonProps) => {
  const { shorthand, rest } = splitBoxProps(props);
  const { text, onPress, icon, isLoading, style, textStyle, testID, 'aria-label': label, ...look } = rest;
  const { fill, border, label: textColor, accent } = buttonColors({ ...look, isDimmed: look.disabled || isLoading });

  return (
    <Pressable
      onPress={onPress}
      disabled={look.disabled}
      testID={testID}
      role="button"
      aria-label={label}
      aria-disabled={look.disabled}
      aria-busy={isLoading}
      style={[
        styles.container,
        { backgroundColor: colors[fill] },
        border && { borderWidth: 2, borderColor: colors[border] },
        look.fullWidth && styles.square,
        toStyle(shorthand),
        style,
      ]}
    >
      {icon && <Icons icon={icon} fill={colors[accent]} />}
      {text ? (
        <Box ml={icon ? '8px' : undefined} flexShrink={1} style={textStyle}>
          <Typography type="button" align="center" color={textColor}>
            {text}
          </Typography>
        </Box>
      ) : null}
      {isLoading && <ActivityIndicator size="small" color={colors.neutral_dark} style={styles.spinner} />}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  container: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderRadius: 48,
  },
  square: { borderRadius: 0 },
  spinner: { marginLeft: 16 },
});
