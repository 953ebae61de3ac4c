import { useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';

import { cpfOf, findPersonOf } from '@/hooks/autofill/personOfForm';
import { rememberFor } from '@/hooks/autofill/rememberFor';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import type { MultiRefiFormValues } from './form';

/** The form for one visit, and for whom it opens. Its fields find the person's data by themselves. */
export const useNewMultiRefiForm = () => {
  const { phone } = useUser().data.user;
  const [person] = useState(() => findPersonOf('allLenders'));
  const form = useForm<MultiRefiFormValues>({
    defaultValues: { user: { cpf: cpfOf(person.of), phone }, creditasProposal: { borrower: {} } },
  });

  const { id: vehicleId, licensePlate: plate, modelYear, manufacturerYear, uf: state } = useVehicle().data;
  // This must run before the fields read the device's remembered values.
  useState(() => rememberFor(vehicleId));
  const { getValues, setValue } = form;
  useEffect(() => {
    // Answers about another vehicle aren't valid for this one.
    if (!vehicleId || vehicleId === getValues('vehicle.vehicleId')) return;
    rememberFor(vehicleId);
    setValue('vehicle', { vehicleId, plate, modelYear: modelYear || manufacturerYear, state });
  }, [vehicleId, plate, modelYear, manufacturerYear, state, getValues, setValue]);

  return { form, person };
};
