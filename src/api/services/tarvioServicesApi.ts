import { getTestABConfig } from '@/config/testAB';
import { path } from '@/platform/http';

import { foreseeable } from '../foreseeable';
import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { AvailableService } from './vehicleServices';

const SERVICES = [{ type: 'string', status: 'string', fee: { value: 'number' } }] as const;

export const tarvioServicesApi = {
  fetchAvailableServices: foreseeable(async (vehicleId: number, tracing?: TracingOptions) => {
    const version = getTestABConfig().newLicensingBlockingRule ? 'v3' : 'v2';
    return (
      await gateway.get<AvailableService[]>(path`/${version}/services/${vehicleId}`, { tracing, needs: SERVICES })
    ).data;
  }),
};
