import type { ReactNode } from 'react';

import { colors } from '@/design-system';
import { ButtonBase } from '@/design-system/ButtonBase';
import { color } from '@/design-system/legacyPalette';
import { Picture } from '@/design-system/Picture';

type Flag =
  | 'invisible'
  | 'secondaryNegative'
  | 'secondary'
  | 'primaryDarkest'
  | 'neutralDarkest'
  | 'neutralWhite'
  | 'whiteText'
  | 'smallText'
  | 'smallButton'
  | 'bigButton'
  | 'border'
  | 'clear'
  | 'marginTop'
  | 'marginBottom';

type ButtonProps = { [Name in Flag]?: boolean } & {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  /** A picture's address. */
  img?: string;
  icon?: ReactNode;
  testID?: string;
};

type Rules = [name: Flag | 'disabled', value: string][];

const BACKGROUNDS: Rules = [
  ['invisible', colors.transparent],
  ['secondaryNegative', colors.status_error_light],
  ['secondary', colors.status_success_light],
  ['disabled', color.greyFour],
  ['primaryDarkest', color.brandPrimaryDarkest],
  ['neutralDarkest', color.neutralDarkest],
  ['neutralWhite', color.greyFive],
];

const TEXTS: Rules = [
  ['disabled', color.greyThree],
  ['secondaryNegative', colors.status_error],
  ['secondary', colors.status_success],
  ['invisible', color.brandPrimaryDarkest],
  ['whiteText', color.greyFive],
];

/** The button of the older screens. It fills the width of its container. New screens use the design system's button. */
export const Button = ({ text, onPress, disabled = false, img, icon, testID, ...flags }: ButtonProps) => {
  /** The value of the first rule that applies. */
  const pick = (rules: Rules) => rules.find(([name]) => (name === 'disabled' ? disabled : flags[name]))?.[1];

  return (
    <ButtonBase
      text={text}
      onPress={onPress}
      disabled={disabled}
      icon={img ? <Picture source={{ uri: img }} style={{ width: 22, height: 22, marginHorizontal: 5 }} /> : icon}
      testID={testID}
      labelColor={pick(TEXTS) ?? colors.neutral_darkest}
      labelSize={flags.smallText ? '14px' : undefined}
      textStyle={disabled && { opacity: 0.2 }}
      style={{
        width: '100%',
        minHeight: flags.smallButton ? 48 : flags.bigButton ? 72 : 64,
        paddingVertical: 8,
        marginTop: flags.marginTop ? 16 : 0,
        marginBottom: flags.marginBottom ? 15 : 0,
        borderRadius: flags.border ? 4 : 0,
        borderWidth: flags.clear ? 2 : 0,
        borderColor: color.primary,
        backgroundColor: pick(BACKGROUNDS) ?? colors.brand_primary,
      }}
    />
  );
};
