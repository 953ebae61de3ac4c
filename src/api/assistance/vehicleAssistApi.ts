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
  /** Negative once the paid period has passed. */
  daysLeft?: number;
  shouldRenew?: boolean;
  /** It is paid, but doesn't serve yet. */
  isGracePeriod?: boolean;
  currentPlan?: string;
  nextPayment?: string;
  /** The service spells the second field so. */
  partner?: { phoneNumber?: string; whastappNumber?: string };
};

/** Somebody may be waiting at the road side: after that the app offers a call without it. */
const LONGEST_WAIT = 10_000;

export const vehicleAssistApi = {
  fetchAssistControl: (vehicleId: number | string, tracing?: TracingOptions) =>
    services.get<VehicleAssistControl>(path`/vehicle-assist-service/v1/vehicle-assist-control?vehicleId=${vehicleId}`, {
      tracing,
      needs: {},
      timeout: LONGEST_WAIT,
    }),

  /** The plans on sale. The checkout takes the list as it comes. */
  fetchAssistPlans: (
    gracePeriodTestAb: boolean,
    planType: (typeof PlanTypeEnum)[keyof typeof PlanTypeEnum],
    tracing?: TracingOptions,
  ) =>
    services.get<object[]>(
      path`/vehicle-assist-service/available-plans?gracePeriodTestAb=${String(gracePeriodTestAb)}&planType=${planType}`,
      { tracing, needs: [], timeout: LONGEST_WAIT },
    ),
};
