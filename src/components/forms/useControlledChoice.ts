import { use } from 'react';
import { useController, useFormContext } from 'react-hook-form';

import type { AutofillKey } from '@/platform/autofill/keys';
import type { DropdownItem } from '@/utils/dropdownItem';

import { FormMemory } from './FormMemory';
import { useEffectSafeControlledValue } from './useEffectSafeControlledValue';

export type ChoiceFieldProps = {
  /** The path of the form value, with dots for nesting. */
  name: string;
  options: DropdownItem[];
  required?: boolean;
  validateMessage?: string;
  /** The key under which the device remembers the choice for the next form. */
  MMKVKey?: AutofillKey;
  onValueChange?: (value: DropdownItem['value'], index: number) => void;
};

/** Binds a choice among options to its form value. "Não" is an answer: a required field fails only without any choice. */
export const useControlledChoice = ({ name, options, required, MMKVKey, onValueChange }: ChoiceFieldProps) => {
  const { trigger } = useFormContext();
  const memory = use(FormMemory);
  const { field, fieldState } = useController({
    name,
    rules: { validate: (value) => !required || (value !== null && value !== undefined) },
  });
  useEffectSafeControlledValue({ name, options, controlledValue: field.value, MMKVKey });

  const choose = (value: DropdownItem['value'], index = options.findIndex((option) => option.value === value)) => {
    // If the person keeps the same option, the values that depend on it stay too.
    if (value === field.value) return;
    memory.type(name, MMKVKey, value);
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
