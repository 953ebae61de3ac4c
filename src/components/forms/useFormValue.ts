import { useSyncExternalStore } from 'react';
import { useFormContext } from 'react-hook-form';

/** One text or number of the form around, from moment to moment. `useWatch` misses what a field fills in as it appears. */
export const useFormValue = <Value extends string | number | boolean | null>(name: string) => {
  const { getValues, subscribe } = useFormContext();
  return useSyncExternalStore(
    (callback) => subscribe({ formState: { values: true }, callback }),
    () => getValues(name) as Value | undefined,
  );
};
