import { useState } from 'react';

import { readAutofillText, removeMMKVAutoFill, setMMKVAutoFill } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';

/** The value that the device remembers for a key, read when the screen opened. The second value changes or forgets it. */
export const useCustomMmkvString = (key: AutofillKey) => {
  const [value, setValue] = useState(() => readAutofillText(key));

  const keep = (text?: string) => {
    if (text === undefined) removeMMKVAutoFill(key);
    else setMMKVAutoFill(key, text);
    setValue(text);
  };

  return [value, keep] as const;
};

/** The same with a fallback, if the device remembers nothing. A cleared field is remembered as empty. */
export const useAutofill = (key: AutofillKey, fallback: string) => {
  const [value, keep] = useCustomMmkvString(key);
  return [value ?? fallback, keep] as const;
};
