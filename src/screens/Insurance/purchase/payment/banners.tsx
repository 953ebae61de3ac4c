import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { useInsuranceVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { FactCard } from '../../FactCard';
import { useMultiInsuranceForm } from '../../form';
import { planName } from './installments';

export const vehicleIcons = { MOTO: 'Moto', CARRO: 'Automovel', CAMINHAO: 'Caminhao' } as const;

/** The insured vehicle. */
export const VehicleBanner = () => {
  const vehicle = useVehicle().data;
  return (
    <FactCard
      icon={vehicleIcons[useInsuranceVehicleType()]}
      title={formatLicensePlate(vehicle.licensePlate)}
      text={formatModelAndBrand(vehicle)}
    />
  );
};

/** The chosen plan. */
export const PlanBanner = () => {
  const plan = useMultiInsuranceForm().getValues('context.chosenPlan');
  return (
    <FactCard
      icon="SuhaiIcon"
      bgColor="partner_suhai"
      iconColor="neutral_white"
      title={`Suhai - Plano ${plan?.sectionTitle ?? ''}`}
      text={planName(plan?.quotation.name)}
    />
  );
};
