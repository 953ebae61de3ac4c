import type { ColorName } from './theme';

export type ButtonLook = {
  /** Any other type, such as "flat", is always a blue pill. */
  type?: 'primary' | 'secondary' | 'tertiary' | 'flat';
  outlined?: boolean;
  contained?: boolean;
  fullWidth?: boolean;
  disabled?: boolean;
};

type Family = { fill: ColorName; border: ColorName; label: ColorName; onFill: ColorName };

const families: Partial<Record<string, Family>> = {
  primary: {
    fill: 'brand_primary',
    border: 'brand_primary_darkest',
    label: 'brand_primary_darkest',
    onFill: 'neutral_darkest',
  },
  secondary: {
    fill: 'brand_secondary',
    border: 'brand_secondary',
    label: 'brand_secondary',
    onFill: 'neutral_darkest',
  },
  tertiary: {
    fill: 'neutral_darkest',
    border: 'neutral_darkest',
    label: 'neutral_darkest',
    onFill: 'neutral_white',
  },
};

type ButtonColors = { fill: ColorName; border?: ColorName; label: ColorName; icon: ColorName };

/** The colours of a button. While it loads, only its container is grey, because it can still be pressed. */
export const buttonColors = (look: ButtonLook, isLoading = false): ButtonColors => {
  const { type = 'primary', outlined, contained, fullWidth, disabled } = look;
  const family = families[type];
  if (!family) {
    return { fill: 'brand_primary', label: 'neutral_darkest', icon: disabled ? 'neutral_medium' : 'neutral_dark' };
  }

  const isFilled = Boolean(contained || fullWidth);
  const isGrey = Boolean(disabled || isLoading);
  const onFill = isGrey ? 'neutral_darkest' : family.onFill;
  // The icon of an outlined button has the family's colour, unless a fill of the same colour would hide it.
  const hasAccent = outlined && !(isFilled && family.label === family.fill);
  return {
    fill: isFilled ? (isGrey ? 'neutral_light' : family.fill) : 'transparent',
    border: outlined && !isFilled ? (isGrey ? 'neutral_medium' : family.border) : undefined,
    label: disabled ? 'neutral_medium' : isFilled ? onFill : family.label,
    icon: disabled ? 'neutral_medium' : hasAccent ? family.label : isFilled ? onFill : 'neutral_darkest',
  };
};
