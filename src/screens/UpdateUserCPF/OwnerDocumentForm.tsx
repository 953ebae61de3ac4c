import { useState } from 'react';
import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { vehicleApi } from '@/api/vehicle/vehicleApi';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { ownerDocumentField } from '@/components/forms/ownerDocumentField';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { readServiceWords } from '@/components/vehicle/plateRefusal';
import { Box, Button } from '@/design-system';

import { FinishDrawer } from './FinishDrawer';

type OwnerDocumentFormProps = { vehicle: Pick<VehicleRecord, 'licensePlate' | 'renavam'> };

/** Asks for the owner's document. The services accept it only as part of a look-up of the vehicle. */
export const OwnerDocumentForm = ({ vehicle }: OwnerDocumentFormProps) => {
  const form = useForm({ reValidateMode: 'onBlur', defaultValues: { vehicleOwnerDocument: '' } });
  const { errors, isSubmitting } = form.formState;
  const isShort = useWatch({
    control: form.control,
    compute: ({ vehicleOwnerDocument }) => vehicleOwnerDocument.length < CPF_LENGTH,
  });
  const [failure, setFailure] = useState('');
  const [isDone, setDone] = useState(false);

  const update = form.handleSubmit(async ({ vehicleOwnerDocument }) => {
    Keyboard.dismiss();
    setFailure('');
    try {
      await vehicleApi.fetchVehicleByLicensePlateRenavamAndCpfOrCnpj(
        vehicle.licensePlate.toUpperCase(),
        vehicleOwnerDocument,
        vehicle.renavam,
        { useCase: 'UPDATE_USER_CPF' },
      );
      setDone(true);
    } catch (error) {
      const words = readServiceWords(error);
      setFailure(words ? `${words.title}\n${words.text}` : failureText(error));
    }
  });

  return (
    <FormProvider {...form}>
      <Box my="24px">
        <RenderControlledFieldList items={FIELDS} />
      </Box>
      {failure ? <InlineError text={failure} /> : null}
      <Button
        contained
        text="Atualizar"
        onPress={() => void update()}
        disabled={isShort || Boolean(errors.vehicleOwnerDocument) || isSubmitting}
        isLoading={isSubmitting}
        mb="24px"
      />
      <FinishDrawer isVisible={isDone} />
    </FormProvider>
  );
};

const CPF_LENGTH = 11;

const FIELDS = [ownerDocumentField];
