import { type ComponentProps, useState } from 'react';

import { readAskedStates } from '@/api/vehicle/askedStates';
import { ControlledStateSelectorOptions } from '@/components/onboarding/ControlledStateSelectorOptions';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';

type AskedStatesProps = Omit<ComponentProps<typeof ControlledStateSelectorOptions>, 'options'>;

/** The states that the last look-up asked about. They stay for somebody who comes back while it runs again. */
export const AskedStates = (field: AskedStatesProps) => {
  const { error } = useFetchVehicleMutation();
  const [refusal, setRefusal] = useState(error);
  if (refusal !== error && readAskedStates(error).length > 0) setRefusal(error);

  return <ControlledStateSelectorOptions {...field} options={readAskedStates(refusal)} />;
};
