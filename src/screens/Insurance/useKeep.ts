import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { type MultiInsuranceFormValues, useMultiInsuranceForm } from './form';

/** Stores the answers while the page is open. `keep` must always be the same function. */
export const useKeep = (keep: (values: MultiInsuranceFormValues) => void) => {
  const { subscribe } = useMultiInsuranceForm();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    return subscribe({ formState: { values: true }, callback: ({ values }) => keep(values) });
  }, [isFocused, keep, subscribe]);
};
