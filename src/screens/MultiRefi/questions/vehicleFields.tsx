import { useWatch } from 'react-hook-form';

import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { ShapeIconTitle } from '@/design-system';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';

import type { MultiRefiFormValues } from '../form';
import { VEHICLE_OWNERS } from './fields';

/** The vehicle that secures the loan. */
const LoanVehicle = () => {
  const plate = useWatch<MultiRefiFormValues, 'vehicle.plate'>({ name: 'vehicle.plate' });
  return (
    <ShapeIconTitle
      icon="Automovel"
      bgColor="brand_primary_lightest"
      iconColor="brand_primary_darkest"
      title={formatLicensePlate(plate ?? '')}
    />
  );
};

export const loanVehicleRow: RowOf<MultiRefiFormValues> = {
  _type: 'custom',
  name: 'vehicle.plate',
  Component: LoanVehicle,
};

export const ownerField: RowOf<MultiRefiFormValues> = {
  _type: 'servedSelect',
  name: 'vehicle.owner',
  label: 'O carro está no nome de quem?',
  placeholder: 'Escolha uma opção',
  from: VEHICLE_OWNERS,
  isShort: true,
  required: true,
  validateMessage: 'Por favor, selecione uma opção',
  MMKVKey: MMKVAutoFillKeys.ownerRelationshipDropdown,
};
