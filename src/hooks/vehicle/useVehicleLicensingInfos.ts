import { setUserPropertiesBraze } from '@/analytics/analytics';
import type { TracingOptions } from '@/api/tracing/tracing';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import type { VehicleLicensingInfos } from '@/api/vehicle/vehicleInfos';

import { useDebits } from '../debits/useDebits';
import { useVehicleQuery } from '../query/useVehicleQuery';
import { useVehicle } from './useVehicle';

const unknown: VehicleLicensingInfos = {
  lastLicensePaid: 0,
  isCurrentLicenseExpired: false,
  currentLicenseDueDateString: '',
  vehicleSituation: '',
  title: '',
  color: '',
};

/** The status of the current vehicle's licensing. It loads after the debits. */
export const useVehicleLicensingInfos = (
  tracing: TracingOptions = { useCase: 'DEFAULT' },
  isTestABHomeLicensingDebitsEnabled = false,
) => {
  const { id } = useVehicle().data;
  const batchId = useDebits().data.debit_batch_id;

  const query = useVehicleQuery({
    queryKey: ['vehicleLicensingInfos', id, batchId],
    queryFn: async () => {
      const infos = (
        await vehicleApi.fetchVehicleLicensingInfos(id, batchId, isTestABHomeLicensingDebitsEnabled, tracing)
      ).data;
      setUserPropertiesBraze('DATA_DE_LICENCIAMENTO', infos.currentLicenseDueDateString);
      return infos;
    },
    enabled: Boolean(id && batchId),
  });

  return { ...query, data: query.data ?? unknown };
};
