import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { DebitsResponse } from './debits';

export const debitsClient = {
  fetchVehicleDebits: async (plate: string, tracing?: TracingOptions) => {
    const address = path`/v2/car/license-plate/${plate}/debits/group?shouldShowInProcessDebits=true`;
    return (await gateway.get<DebitsResponse>(address, { tracing })).data;
  },

  /** Answers at once, without a `result` while the debits are still being computed. */
  fetchVehicleDebitsAsync: async (plate: string, tracing?: TracingOptions) => {
    const address = path`/v3/car/license-plate/${plate}/debits/group?shouldShowInProcessDebits=true`;
    return (await gateway.get<{ hasDebitsInProcess: boolean; result?: DebitsResponse }>(address, { tracing })).data;
  },
};
