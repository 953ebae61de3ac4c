import { useController, useFormContext } from 'react-hook-form';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';
import type { DropdownItem } from '@/utils/dropdownItem';

import { useEffectSafeControlledValue } from './useEffectSafeControlledValue';

export type ChoiceFieldProps = {
  /** Path of the form value, with dots for nesting. */
  name: string;
  options: DropdownItem[];
  required?: boolean;
  validateMessage?: string;
  /** Where the device remembers the choice for the next form. */
  MMKVKey?: AutofillKey;
  onValueChange?: (value: DropdownItem['value'], index: number) => void;
};

/** Binds a choice among options to its form value. "Não" is an answer: only no choice at all fails a required field. */
export const useControlledChoice = ({ name, options, required, MMKVKey, onValueChange }: ChoiceFieldProps) => {
  const { trigger } = useFormContext();
  const { field, fieldState } = useController({
    name,
    rules: { validate: (value) => !required || (value !== null && value !== undefined) },
  });
  useEffectSafeControlledValue({ name, options, controlledValue: field.value, MMKVKey });

  const choose = (value: DropdownItem['value'], index = options.findIndex((option) => option.value === value)) => {
    // Who had a look at the options and kept theirs takes nothing away that hangs on it.
    if (value === field.value) return;
    if (MMKVKey) MMKVAccessInterface.set(MMKVKey, value);
    field.onChange(value);
    if (fieldState.error) void trigger(name);
    onValueChange?.(value, index);
  };

  return {
    error: fieldState.error,
    value: (field.value ?? null) as unknown,
    choose,
    onBlur: field.onBlur,
    focusRef: field.ref,
  };
};
