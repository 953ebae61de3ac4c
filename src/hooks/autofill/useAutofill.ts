import { useState } from 'react';

import { readAutofillText, removeMMKVAutoFill, setMMKVAutoFill } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';

/** What the device remembers under a key, as it stood when the screen opened, with a way to change or forget it. */
export const useCustomMmkvString = (key: AutofillKey) => {
  const [value, setValue] = useState(() => readAutofillText(key));

  const keep = (text?: string) => {
    if (text === undefined) removeMMKVAutoFill(key);
    else setMMKVAutoFill(key, text);
    setValue(text);
  };

  return [value, keep] as const;
};

/** The same with another source where nothing is remembered. An emptied field is remembered as empty. */
export const useAutofill = (key: AutofillKey, fallback: string) => {
  const [value, keep] = useCustomMmkvString(key);
  return [value ?? fallback, keep] as const;
};
