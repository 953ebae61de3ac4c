import { useWatch } from 'react-hook-form';

import { Box } from '@/design-system';
import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';

import { type MultiRefiFormValues, useMultiRefiForm } from '../form';
import { loanAmountField } from '../loanAmountField';
import { useMaxLoanAmount } from '../questions/useMaxLoanAmount';
import { useMolicarVehicle } from '../questions/useMolicarVehicle';
import { useSimulate } from '../questions/useSimulate';
import { useVehicleByHand } from '../questions/useVehicleByHand';
import { loanVehicleRow } from '../questions/vehicleFields';
import { useMultiRefiNavigation } from '../routes';
import { Question } from './Question';

const useFipeCode = () => useWatch<MultiRefiFormValues, 'vehicle.fipeCode'>({ name: 'vehicle.fipeCode' });

export const MultiRefiFormVehicleModel = () => {
  const navigation = useMultiRefiNavigation();
  const { getValues, setValue } = useMultiRefiForm();
  const { data: models } = useFipeByLicensePlate();
  const fipeCode = useFipeCode();
  const { data: known, refetch } = useMolicarVehicle(fipeCode);

  const goOn = async () => {
    const vehicle = known ?? (await refetch({ cancelRefetch: false })).data;
    const hasChanged = getValues('vehicle.fipeCode') !== fipeCode;
    if (hasChanged || !navigation.isFocused()) return;
    if (!vehicle) return navigation.replace('MultiRefiFormVehicleInfoComplete');
    setValue('vehicle.brand', vehicle.brand);
    // If another form asks for the brand later, it is already selected.
    MMKVAccessInterface.set(MMKVAutoFillKeys.vehicleBrandDropdown, vehicle.brand);
    setValue('vehicle.creditas', undefined);
    navigation.navigate('MultiRefiFormVehicleVersion');
  };

  return (
    <Question
      view="MODELO"
      step={9}
      title="Qual é o modelo do carro?"
      fields={[
        loanVehicleRow,
        {
          _type: 'radio',
          name: 'vehicle.fipeCode',
          label: 'Qual é o modelo do carro?',
          options: models?.fipeModelsAndCodes ?? [],
          required: true,
          onSelectValue: ({ value }) => {
            if (value !== fipeCode) setValue('vehicle.version', null);
          },
        },
      ]}
      onNext={goOn}
    />
  );
};

export const MultiRefiFormVehicleVersion = () => {
  const navigation = useMultiRefiNavigation();
  const { data: vehicle } = useMolicarVehicle(useFipeCode());
  return (
    <Question
      view="VERSAO"
      step={10}
      title="Qual é a versão?"
      fields={[
        {
          _type: 'radio',
          name: 'vehicle.version',
          label: 'Qual é a versão?',
          options: vehicle?.versions ?? [],
          required: true,
        },
      ]}
      onNext={() => navigation.navigate('MultiRefiFormVehicleOwner')}
    />
  );
};

/** All questions about the vehicle on one page, if the FIPE table doesn't have it. */
export const MultiRefiFormVehicleInfoComplete = () => {
  const navigation = useMultiRefiNavigation();
  const { fields, complete } = useVehicleByHand();
  return (
    <Question
      view="ERROFIPEMOLICAR"
      step={11}
      title="Sobre o veículo que será usado como garantia"
      fields={fields}
      onNext={() => {
        complete();
        navigation.navigate('MultiRefiFormIntendedCredit');
      }}
    />
  );
};

export const MultiRefiFormIntendedCredit = () => {
  const most = useMaxLoanAmount();
  const { simulate, loader } = useSimulate();
  return (
    <Box flex={1}>
      <Question
        view="VALOREMPRESTIMO"
        step={12}
        title="De quanto você precisa?"
        subtitle="Você pode conseguir até 90% do valor do seu veículo na Fipe."
        fields={[
          {
            _type: 'input',
            ...loanAmountField(most),
            label: 'Valor da simulação',
            placeholder: 'R$ 5.000,00',
            MMKVKey: MMKVAutoFillKeys.multiRefiIntendedCredit,
          },
        ]}
        onNext={simulate}
      />
      {loader}
    </Box>
  );
};
