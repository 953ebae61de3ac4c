import { path } from '@/platform/http';

import { services } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { PlanTypeEnum } from './planTypes';

/** The assistance plan of one vehicle. Without a plan there is no `vehicleId`. */
export type VehicleAssistControl = {
  vehicleId?: number;
  active?: boolean;
  status?: 'Em dia' | 'Atrasado' | 'Cancelado';
  formattedStatus?: string;
  planType?: string;
  /** Negative after the paid period has ended. */
  daysLeft?: number;
  shouldRenew?: boolean;
  /** The plan is paid, but can't be used yet. */
  isGracePeriod?: boolean;
  currentPlan?: string;
  nextPayment?: string;
  /** The second field's name is misspelt in the service. */
  partner?: { phoneNumber?: string; whastappNumber?: string };
};

/** The person may be waiting on the road. After this time, the app offers a phone call without the plan's data. */
const LONGEST_WAIT = 10_000;

export const vehicleAssistApi = {
  fetchAssistControl: (vehicleId: number | string, tracing?: TracingOptions) =>
    services.get<VehicleAssistControl>(path`/vehicle-assist-service/v1/vehicle-assist-control?vehicleId=${vehicleId}`, {
      tracing,
      needs: {
        vehicleId: 'number?',
        daysLeft: 'number?',
        'partner?': { phoneNumber: 'string?', whastappNumber: 'string?' },
      },
      none: {},
      timeout: LONGEST_WAIT,
    }),

  /** The plans for sale. The checkout uses the list unchanged. */
  fetchAssistPlans: (
    gracePeriodTestAb: boolean,
    planType: (typeof PlanTypeEnum)[keyof typeof PlanTypeEnum],
    tracing?: TracingOptions,
  ) =>
    services.get<object[]>(
      path`/vehicle-assist-service/available-plans?gracePeriodTestAb=${String(gracePeriodTestAb)}&planType=${planType}`,
      { tracing, needs: [], none: [], timeout: LONGEST_WAIT },
    ),
};
