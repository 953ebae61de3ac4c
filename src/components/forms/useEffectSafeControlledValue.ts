import { use, useEffect, useRef } from 'react';
import { useFormContext } from 'react-hook-form';

import type { AutofillKey } from '@/platform/autofill/keys';
import type { DropdownItem } from '@/utils/dropdownItem';

import { FormMemory } from './FormMemory';

type ChoiceField = { name: string; options: DropdownItem[]; controlledValue: unknown; MMKVKey?: AutofillKey };

/**
 * Keeps a choice among its options. An empty field gets the choice that the device remembers. If the value is `null`, the
 * form has cleared it because another field changed: it stays empty, and the device forgets it too. If no option has the
 * value, the first option replaces it, but not while the options are loading.
 */
export const useEffectSafeControlledValue = ({ name, options, controlledValue, MMKVKey }: ChoiceField) => {
  const { setValue } = useFormContext();
  const memory = use(FormMemory);
  const isSettled = useRef(false);

  useEffect(() => {
    const isOption = (value: unknown) => options.some((option) => option.value === value);
    const areLoaded = options.some(({ value }) => value !== null);
    const isUntouched = controlledValue === undefined || controlledValue === '';
    const isUnknown = areLoaded && !isSettled.current && !isOption(controlledValue);
    if (areLoaded) isSettled.current = true;
    if (controlledValue === null && MMKVKey) memory.forget(name, MMKVKey, null);
    if (!isUntouched && !isUnknown) return;

    const remembered = MMKVKey && isUntouched ? memory.recall(name, MMKVKey) : null;
    const value = isOption(remembered) ? remembered : (options[0]?.value ?? null);
    if (value !== null || !isUntouched) setValue(name, value);
  }, [name, options, controlledValue, MMKVKey, setValue, memory]);
};
