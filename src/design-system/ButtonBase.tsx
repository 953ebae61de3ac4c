import { type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { Box } from './Box';
import { colors, type Length } from './theme';
import { Typography } from './Typography';

export type ButtonBaseProps = Omit<ViewProps, 'children'> & {
  text?: string;
  icon?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  isLoading?: boolean;
  textStyle?: StyleProp<ViewStyle>;
};

type Look = {
  labelColor: string;
  labelSize?: Length;
};

/** What every button is made of: an icon, a label and a spinner in a row. Its callers give it shape and colours. */
export const ButtonBase = ({
  text,
  icon,
  onPress,
  disabled,
  isLoading,
  style,
  textStyle,
  labelColor,
  labelSize,
  ...view
}: ButtonBaseProps & Look) => {
  const [isFocused, setFocused] = useState(false);
  // A browser takes the focus away from a disabled button. The next Tab would then start at the top of the page. So a
  // button with the focus isn't disabled, for example while it sends. It only ignores presses.
  const isOff = disabled && !isFocused;
  return (
    <Pressable
      role="button"
      aria-disabled={isOff}
      aria-busy={isLoading}
      {...focusInBrowser(setFocused)}
      {...view}
      onPress={disabled ? undefined : onPress}
      disabled={isOff}
      // The answer to a press may take a while. The button changes at once to show that it was pressed.
      style={({ pressed }) => [styles.container, style, pressed && !disabled && styles.pressed]}
    >
      {icon}
      {text ? (
        <Box ml={icon ? '8px' : undefined} flexShrink={1} style={textStyle}>
          <Typography type="button" align="center" customColor={labelColor} size={labelSize}>
            {text}
          </Typography>
        </Box>
      ) : null}
      {isLoading && <ActivityIndicator aria-hidden size="small" color={colors.neutral_dark} style={styles.spinner} />}
    </Pressable>
  );
};

const focusInBrowser = (tell: (isFocused: boolean) => void) =>
  Platform.OS === 'web' && { onFocus: () => tell(true), onBlur: () => tell(false) };

const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  spinner: { marginLeft: 16 },
});
