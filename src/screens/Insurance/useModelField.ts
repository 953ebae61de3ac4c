import type { FieldOf } from '@/components/forms/PaymentFormRenderer';
import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { useStrFromSuhaiVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { defaultDropDownItem, type DropdownItem } from '@/utils/dropdownItem';

import { type MultiInsuranceFormValues, useMultiInsuranceForm } from './form';

/** The field for the vehicle's version. Its values are the codes of the FIPE table. */
export const useModelField = () => {
  const { setValue } = useMultiInsuranceForm();
  const { data, isFetching, refetch } = useFipeByLicensePlate();
  const ofVehicle = useStrFromSuhaiVehicleType('do carro');
  const models = data?.fipeModelsAndCodes ?? [];

  const field: FieldOf<MultiInsuranceFormValues> = {
    _type: 'dropdown',
    name: 'data.vehicle.fipeCode',
    label: 'Qual é o modelo?',
    options: [...defaultDropDownItem(isFetching ? 'Carregando...' : 'Escolha um modelo'), ...models],
    disabled: models.length === 0,
    required: true,
    validateMessage: `O modelo ${ofVehicle} é obrigatório`,
    onValueChange: (code: DropdownItem['value']) => {
      setValue('data.vehicle.model', code as string | null);
      if (data?.vehicle.modelYear) setValue('data.vehicle.modelYear', data.vehicle.modelYear);
    },
  };
  return { field, hasFailed: !isFetching && models.length === 0, retry: () => void refetch() };
};
