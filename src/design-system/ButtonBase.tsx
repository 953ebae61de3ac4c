import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';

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
  /** None where a press shows by what it does. */
  pressedOpacity?: number;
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
  pressedOpacity,
  ...view
}: ButtonBaseProps & Look) => {
  const look = [styles.container, style];
  return (
    <Pressable
      role="button"
      aria-disabled={disabled}
      aria-busy={isLoading}
      {...view}
      onPress={onPress}
      disabled={disabled}
      style={pressedOpacity ? ({ pressed }) => [look, pressed && { opacity: pressedOpacity }] : look}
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

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  spinner: { marginLeft: 16 },
});
