import { useEffect, useEffectEvent } from 'react';
import { useWatch } from 'react-hook-form';

import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import { type MultiRefiFormValues, useMultiRefiForm } from '../form';
import { useMolicarVehicle } from '../questions/useMolicarVehicle';
import { loanVehicleRow, ownerField } from '../questions/vehicleFields';
import { useMultiRefiNavigation } from '../routes';

/** Asks for the vehicle's model and version. The options depend on its plate. */
export const MultiRefiFipeMolicar = () => {
  const navigation = useMultiRefiNavigation();
  const { setValue } = useMultiRefiForm();
  const fipeCode = useWatch<MultiRefiFormValues, 'vehicle.fipeCode'>({ name: 'vehicle.fipeCode' });
  const { data: models } = useFipeByLicensePlate();
  const { data: molicar, isError, isFetching } = useMolicarVehicle(fipeCode);
  useEffect(() => multiRefiEvents.visualizouATelaDeDadosDoVeiculo(), []);

  const askByHand = useEffectEvent(() => {
    if (navigation.isFocused()) navigation.replace('MultiRefiVehicleInfo');
  });
  useEffect(() => {
    if (isError && !isFetching) askByHand();
  }, [isError, isFetching]);

  const fields: RowOf<MultiRefiFormValues>[] = [
    {
      _type: 'dropdown',
      name: 'vehicle.fipeCode',
      label: 'Qual é o modelo do veículo?',
      options: [...defaultDropDownItem('Escolha um modelo'), ...(models?.fipeModelsAndCodes ?? [])],
      required: true,
      validateMessage: 'Por favor, selecione um modelo',
      onValueChange: () => setValue('vehicle.version', null),
      MMKVKey: MMKVAutoFillKeys.multiRefiVehicleFipeCode,
    },
    {
      _type: 'dropdown',
      name: 'vehicle.version',
      label: 'Qual é a versão do modelo?',
      options: [
        ...defaultDropDownItem(isFetching ? 'Carregando...' : 'Escolha a versão do modelo'),
        ...(molicar?.versions ?? []),
      ],
      disabled: !molicar,
      required: true,
      validateMessage: 'Por favor, selecione uma versão',
      MMKVKey: MMKVAutoFillKeys.multiRefiVehicleVersion,
    },
    ownerField,
  ];

  const goOn = () => {
    const brand = molicar?.brand;
    if (!brand) return;
    setValue('vehicle.brand', brand);
    // If another form asks for the brand later, it is already selected.
    MMKVAccessInterface.set(MMKVAutoFillKeys.vehicleBrandDropdown, brand);
    setValue('vehicle.creditas', undefined);
    navigation.navigate('MultiRefiIntendedCredit');
  };

  return (
    <FormStep
      headerTitle="Simular empréstimo"
      step={3}
      totalSteps={4}
      title="Sobre o veículo que será usado como garantia"
      fixedButton
      fields={[loanVehicleRow, ...fields]}
      isButtonDisabled={!molicar}
      onNext={goOn}
    />
  );
};
