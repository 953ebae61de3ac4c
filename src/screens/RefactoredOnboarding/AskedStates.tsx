import { useState } from 'react';
import { useController } from 'react-hook-form';

import { readAskedStates } from '@/api/vehicle/askedStates';
import { type StateOption, StateSelectorOptions } from '@/components/onboarding/StateSelectorOptions';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';

type AskedStatesProps = { name: string; label: string };

/** The states from the last look-up's question. They stay if the person comes back while a new look-up is running. */
export const AskedStates = (field: AskedStatesProps) => {
  const { error } = useFetchVehicleMutation();
  const [refusal, setRefusal] = useState(error);
  if (refusal !== error && readAskedStates(error).length > 0) setRefusal(error);

  return <ControlledStateSelectorOptions {...field} options={readAskedStates(refusal)} />;
};

type ControlledStateSelectorOptionsProps = { name: string; label: string; options?: StateOption[] };

/** The list for the form value `name`. The form is valid only after the person has chosen a state. */
const ControlledStateSelectorOptions = ({ name, ...list }: ControlledStateSelectorOptionsProps) => {
  const { field } = useController({ name, rules: { required: true } });
  return <StateSelectorOptions {...list} selectedValue={field.value as string} onValueChange={field.onChange} />;
};
