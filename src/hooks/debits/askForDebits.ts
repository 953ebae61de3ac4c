import { areDebitsAsync, debitsClient } from '@/api/debits/debitsClient';
import { tarvioServicesApi } from '@/api/services/tarvioServicesApi';
import type { UserRecord } from '@/api/user/userRecord';

/** Asks for the current vehicle's debits beside the vehicle itself: whoever shows them would first wait for that. */
export const askForDebits = ({ lastVehicleId, lastPlate, featureTags }: UserRecord) => {
  if (!lastVehicleId) return;
  tarvioServicesApi.fetchAvailableServices.ahead(lastVehicleId);
  if (lastPlate && !areDebitsAsync(featureTags)) debitsClient.fetchVehicleDebits.ahead(lastPlate);
};
