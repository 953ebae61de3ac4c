import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { VehicleAnswer, VehicleBlock } from './vehicleRecord';

export const vehicleApi = {
  fetchVehicle: (id: number, tracing?: TracingOptions) =>
    cloudFunctions.get<{ data: VehicleAnswer }>(path`/get-vehicle/id/${id}?withoutRestrictions=true`, { tracing }),

  fetchRestrictions: (id: number, tracing?: TracingOptions) =>
    cloudFunctions.get<{ data: { blocks?: VehicleBlock[] } }>(path`/v2/vehicle/id/${id}/restrictions`, { tracing }),
};
