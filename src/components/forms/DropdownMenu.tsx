import { states } from '@/utils/states';

import { OptionPicker, type OptionPickerProps } from './OptionPicker';

type DropdownMenuProps = Pick<OptionPickerProps, 'label' | 'disabled' | 'selectedValue' | 'onValueChange'> & {
  /** The Brazilian states where none are given. */
  options?: OptionPickerProps['options'];
  /** "outlined" draws a border. */
  variant?: string;
};

/** The dropdown of the older screens: it belongs to no form, and its caller holds the chosen value. */
export const DropdownMenu = ({ options = states, variant, ...picker }: DropdownMenuProps) => (
  <OptionPicker
    options={options}
    frame={{ style: { minHeight: 56, borderWidth: variant === 'outlined' ? 2 : 0 } }}
    {...picker}
  />
);
