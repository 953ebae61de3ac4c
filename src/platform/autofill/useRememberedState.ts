import { useState } from 'react';

import { MMKVAccessInterface } from './autofill';
import type { AutofillKey } from './keys';

/** A state that survives a reload, for values that no form component keeps. */
export const useRememberedState = <Value>(key: AutofillKey, initial: Value) => {
  const [value, setValue] = useState(() => (MMKVAccessInterface.get(key) as Value | null) ?? initial);
  const change = (next: Value) => {
    setValue(next);
    MMKVAccessInterface.set(key, next);
  };
  return [value, change] as const;
};
