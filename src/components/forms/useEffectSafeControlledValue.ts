import { useEffect, useRef } from 'react';
import { useFormContext } from 'react-hook-form';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';
import type { DropdownItem } from '@/utils/dropdownItem';

type ChoiceField = { name: string; options: DropdownItem[]; controlledValue: unknown; MMKVKey?: AutofillKey };

/**
 * Keeps a choice among its options: an empty field takes the choice that the device remembers, and a value that no
 * option has gives way to the first one. While the options are still loading the value stays, whatever it is.
 */
export const useEffectSafeControlledValue = ({ name, options, controlledValue, MMKVKey }: ChoiceField) => {
  const { setValue } = useFormContext();
  const isSettled = useRef(false);

  useEffect(() => {
    const isOption = (value: unknown) => options.some((option) => option.value === value);
    const areLoaded = options.some(({ value }) => value !== null);
    const isEmpty = controlledValue === null || controlledValue === undefined || controlledValue === '';
    const isUnknown = areLoaded && !isSettled.current && !isOption(controlledValue);
    if (areLoaded) isSettled.current = true;
    if (!isEmpty && !isUnknown) return;

    const remembered = MMKVKey ? MMKVAccessInterface.get(MMKVKey) : null;
    const value = isOption(remembered) ? remembered : (options[0]?.value ?? null);
    if (value !== controlledValue) setValue(name, value);
  }, [name, options, controlledValue, MMKVKey, setValue]);
};
