import { useSyncExternalStore } from 'react';
import { useFormContext } from 'react-hook-form';

/** The current value of one field of the surrounding form. `useWatch` misses values that a field sets when it appears. */
export const useFormValue = <Value extends string | number | boolean | null>(name: string) => {
  const { getValues, subscribe } = useFormContext();
  return useSyncExternalStore(
    (callback) => subscribe({ formState: { values: true }, callback }),
    () => getValues(name) as Value | undefined,
  );
};
