/*
 * Turns the variant, the colour and the state of a button into a look for ButtonBase. TarvioButton
 * joins disabled and loading into one state, inkOf asks buttonColors for the names of the fill,
 * label and border colours, and these are looked up in colors. The caller's style comes last, so
 * it can override the look.
 */
import { StyleSheet } from 'react-native';

import { type ColorName, colors, type IconName, Icons } from '@/design-system';
import { ButtonBase, type ButtonBaseProps } from '@/design-system/ButtonBase';
import { buttonColors } from '@/design-system/buttonColors';

export type TarvioButtonProps = Omit<ButtonBaseProps, 'text' | 'icon' | 'textStyle'> & {
  title?: string;
  variant?: 'contained' | 'outlined' | 'link' | 'dark';
  color?: 'primary' | 'secondary' | 'dark';
  icon?: IconName;
  /**
   * The fill given to the icon doesn't depend on variant, color or disabled.
   */
  iconColor?: ColorName;
  /** As wide as its container. Otherwise it is as wide as its content. */
  fullwidth?: boolean;
};

/** The button of the partners' screens. While it loads it can't be pressed. */
export const TarvioButton = ({
  title,
  variant = 'contained',
  color = 'primary',
  icon,
  iconColor = 'neutral_darkest',
  fullwidth,
  isLoading = false,
  disabled = false,
  style,
  ...button
}: TarvioButtonProps) => {
  // Goes to ButtonBase and to inkOf, so a loading button also gets the disabled colours, except a
  // link.
  const isOff = disabled || isLoading;
  const ink = inkOf({ variant, color, disabled: isOff });

  return (
    <ButtonBase
      {...button}
      text={title}
      icon={icon && <Icons icon={icon} fill={colors[iconColor]} />}
      isLoading={isLoading}
      disabled={isOff}
      labelColor={colors[ink.label]}
      style={[
        styles.pill,
        { backgroundColor: colors[ink.fill] },
        ink.border && { borderWidth: 2, borderColor: colors[ink.border] },
        !fullwidth && styles.narrow,
        style,
      ]}
    />
  );
};

type Look = Required<Pick<TarvioButtonProps, 'variant' | 'color'>> & { disabled: boolean };

const inkOf = ({ variant, color, disabled }: Look) => {
  // The variants dark and link ignore color: a link with the default primary still becomes
  // tertiary, neither outlined nor contained.
  const isDark = variant === 'dark' || variant === 'link' || color === 'dark';
  return buttonColors({
    type: isDark ? 'tertiary' : color,
    outlined: variant === 'outlined',
    contained: variant === 'contained' || variant === 'dark',
    // A disabled link looks the same as an enabled one.
    disabled: disabled && variant !== 'link',
  });
};

const styles = StyleSheet.create({
  pill: { padding: 12, borderRadius: 10000 },
  narrow: { alignSelf: 'flex-start' },
});
