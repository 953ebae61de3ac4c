import type { ColorName } from './theme';

export type ButtonLook = {
  type?: 'primary' | 'secondary' | 'tertiary';
  outlined?: boolean;
  contained?: boolean;
  fullWidth?: boolean;
  disabled?: boolean;
};

type Family = { fill: ColorName; border: ColorName; label: ColorName; onFill: ColorName };

const families: Record<NonNullable<ButtonLook['type']>, Family> = {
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

/** The colours of a button. `isDimmed` greys the container alone: a loading button still answers. */
export const buttonColors = ({
  type = 'primary',
  outlined,
  contained,
  fullWidth,
  disabled,
  isDimmed,
}: ButtonLook & { isDimmed?: boolean }) => {
  const family = families[type];
  const isFilled = Boolean(contained || fullWidth);
  const label = isFilled ? family.onFill : family.label;
  return {
    fill: isFilled ? (isDimmed ? 'neutral_light' : family.fill) : 'transparent',
    border: outlined && !isFilled ? (isDimmed ? 'neutral_medium' : family.border) : undefined,
    label: disabled ? 'neutral_medium' : isDimmed && isFilled ? 'neutral_darkest' : label,
    accent: disabled ? 'neutral_medium' : label,
  } satisfies Record<string, ColorName | undefined>;
};
