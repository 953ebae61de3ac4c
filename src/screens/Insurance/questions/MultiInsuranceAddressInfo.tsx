import { useWatch } from 'react-hook-form';

import { BannerAddressInfo, SearchZipCode } from '@/components/forms/addressHelp';
import { AddressPostalCode } from '@/components/forms/AddressPostalCode';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { Box } from '@/design-system';
import { useStrFromSuhaiVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';

import { type MultiInsuranceFormValues, useMultiInsuranceForm } from '../form';
import { useInsuranceNavigation } from '../routes';
import { useQuestionFrame } from './progress';

/** The place where the vehicle is at night. Its street and number are only asked after the choice of a plan. */
export const MultiInsuranceAddressInfo = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const address = useWatch<MultiInsuranceFormValues, 'data.user.address'>({ name: 'data.user.address' });
  const { neighborhood, city, state } = address ?? {};

  const goOn = () => {
    const cep = String(getValues('data.vehicle.cep'));
    const found = getValues('data.user.address');
    // A house number is only valid for its own street.
    if (cep !== found?.cep) setValue('data.user.address', { ...found, cep, number: '', complement: '' });
    navigation.navigate('MultiInsurancePersonalInfo');
  };

  return (
    <FormStep
      {...useQuestionFrame()}
      title={`Onde guarda ${useStrFromSuhaiVehicleType('o carro')}?`}
      fields={fields}
      fixedButton
      onNext={goOn}
    >
      <Box mt="16px" style={{ gap: 24 }}>
        <SearchZipCode partner="ZivozEveduru" />
        <BannerAddressInfo {...{ neighborhood, city, state }} />
      </Box>
    </FormStep>
  );
};

const fields: RowOf<MultiInsuranceFormValues>[] = [
  {
    _type: 'custom',
    name: 'data.vehicle.cep',
    isTextField: true,
    Component: AddressPostalCode,
    label: 'Qual é o CEP?',
    placeholder: 'Ex: 24000-000',
    required: true,
    needsAddress: true,
    fills: {
      logradouro: 'data.user.address.street',
      localidade: 'data.user.address.city',
      bairro: 'data.user.address.neighborhood',
      uf: 'data.user.address.state',
    },
    withoutField: ['logradouro', 'localidade', 'bairro', 'uf'],
  },
];
