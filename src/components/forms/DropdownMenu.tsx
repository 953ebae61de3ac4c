import { states } from '@/utils/states';

import { OptionPicker, type OptionPickerProps } from './OptionPicker';

type DropdownMenuProps = Pick<OptionPickerProps, 'label' | 'disabled' | 'selectedValue' | 'onValueChange'> & {
  /** Without options, it offers the Brazilian states. */
  options?: OptionPickerProps['options'];
  /** "outlined" draws a border. */
  variant?: string;
};

/** The dropdown of the older screens. It belongs to no form: the caller keeps the chosen value. */
export const DropdownMenu = ({ options = states, variant, ...picker }: DropdownMenuProps) => (
  <OptionPicker
    options={options}
    frame={{ style: { minHeight: 56, borderWidth: variant === 'outlined' ? 2 : 0 } }}
    {...picker}
  />
);
