import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { DebitsResponse } from './debits';

export const debitsClient = {
  fetchVehicleDebits: (plate: string, tracing?: TracingOptions) =>
    gateway.get<DebitsResponse>(path`/v2/car/license-plate/${plate}/debits/group?shouldShowInProcessDebits=true`, {
      tracing,
    }),
};
