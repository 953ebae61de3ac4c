import { StyleSheet } from 'react-native';

import { type BoxStyleProps, splitBoxProps } from './boxStyle';
import { ButtonBase, type ButtonBaseProps } from './ButtonBase';
import { buttonColors, type ButtonLook } from './buttonColors';
import { type IconName, Icons } from './Icons';
import { px } from './px';
import { colors } from './theme';

type ButtonProps = Omit<ButtonBaseProps, 'icon'> &
  BoxStyleProps &
  ButtonLook & {
    icon?: IconName;
    /** Shows a spinner. Presses still count: set `disabled` too where they must not. */
    isLoading?: boolean;
  };

export const Button = ({ h = 48, ...props }: ButtonProps) => {
  const { look, rest } = splitBoxProps(props);
  const { icon, style, type, outlined, contained, fullWidth, ...button } = rest;
  const ink = buttonColors({ type, outlined, contained, fullWidth, disabled: button.disabled }, button.isLoading);

  return (
    <ButtonBase
      {...button}
      icon={icon && <Icons icon={icon} fill={colors[ink.icon]} />}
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
