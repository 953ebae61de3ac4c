import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { SummaryCard } from '@/components/loans/SummaryCard';

import { useBvModels } from './useBvModels';
import { useBvVehicle } from './useBvVehicle';

/** The vehicle that secures the loan. If the person chooses the model on the same page, the card doesn't show it. */
export const CardBanner = ({ hidesModel }: { hidesModel?: boolean }) => {
  const { plate = '', ...vehicle } = useBvVehicle();
  const { models } = useBvModels(vehicle);
  const model = models.find(({ model: { value } }) => value === vehicle.model)?.model.label;
  return <SummaryCard icon="Automovel" title={hidesModel ? undefined : model} lines={[formatLicensePlate(plate)]} />;
};
