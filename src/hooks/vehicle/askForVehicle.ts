import { areDebitsAsync, debitsClient } from '@/api/debits/debitsClient';
import { tarvioServicesApi } from '@/api/services/tarvioServicesApi';
import type { UserRecord } from '@/api/user/userRecord';
import { vehicleApi } from '@/api/vehicle/vehicleApi';

/** What the debits on Home need is on its way while the code that shows them is being read, and not one after the other. */
export const askForVehicle = async (
  { lastVehicleId, lastPlate, featureTags }: UserRecord,
  configured?: Promise<unknown>,
) => {
  if (!lastVehicleId) return;
  vehicleApi.fetchVehicle.ahead(lastVehicleId);
  await configured;
  tarvioServicesApi.fetchAvailableServices.ahead(lastVehicleId);
  if (lastPlate && !areDebitsAsync(featureTags)) debitsClient.fetchVehicleDebits.ahead(lastPlate);
};
