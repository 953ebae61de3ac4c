import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { FactCard } from '../../FactCard';
import { useMultiInsuranceForm } from '../../form';
import { planName } from './installments';

/** What is insured. */
export const VehicleBanner = () => {
  const vehicle = useVehicle().data;
  return (
    <FactCard icon="Automovel" title={formatLicensePlate(vehicle.licensePlate)} text={formatModelAndBrand(vehicle)} />
  );
};

/** By which plan. */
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
