import { StyleSheet } from 'react-native';

import { type BoxStyleProps, splitBoxProps } from './boxStyle';
import { ButtonBase, type ButtonBaseProps } from './ButtonBase';
import { buttonColors, type ButtonLook } from './buttonColors';
import { px } from './px';
import { colors } from './theme';

export type PlainButtonProps = ButtonBaseProps &
  BoxStyleProps &
  ButtonLook & {
    /** Shows a spinner. Presses still count: set `disabled` too where they must not. */
    isLoading?: boolean;
  };

/** A button without the icon set. The app's first screens draw no icons, so they start sooner with this one. */
export const PlainButton = ({ h = 48, ...props }: PlainButtonProps) => {
  const { look, rest } = splitBoxProps(props);
  const { style, type, outlined, contained, fullWidth, ...button } = rest;
  const ink = buttonColors({ type, outlined, contained, fullWidth, disabled: button.disabled }, button.isLoading);

  return (
    <ButtonBase
      {...button}
      labelColor={colors[ink.label]}
      style={[
        styles.container,
        { minHeight: px(h), backgroundColor: colors[ink.fill] },
        ink.border && { borderWidth: 2, borderColor: colors[ink.border] },
        fullWidth && styles.square,
        look,
        style,
      ]}
    />
  );
};

const styles = StyleSheet.create({
  container: { paddingVertical: 10, paddingHorizontal: 24, borderRadius: 48 },
  square: { borderRadius: 0 },
});
