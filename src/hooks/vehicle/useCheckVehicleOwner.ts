import type { TracingOptions } from '@/api/tracing/tracing';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import type { VehicleOwnerCheck } from '@/api/vehicle/vehicleInfos';

import { useVehicleQuery } from '../query/useVehicleQuery';
import { useUser } from '../user/useUser';

const unknown: VehicleOwnerCheck = { group: 'Controle por erro' };

/** The owner of the current vehicle. */
export const useCheckVehicleOwner = (tracing: TracingOptions = { useCase: 'DEFAULT' }, enabled = true) => {
  const user = useUser();
  const id = user.data.user.lastVehicleId;

  const query = useVehicleQuery({
    queryKey: ['checkVehicleOwner', id],
    queryFn: () => vehicleApi.checkVehicleOwnerByVehicleId(Number(id), tracing),
    enabled: enabled && Boolean(id),
  });

  return { ...query, data: query.data ?? unknown, isLoading: user.isLoading || query.isLoading };
};
