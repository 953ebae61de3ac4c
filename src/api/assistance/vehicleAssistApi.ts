import { path } from '@/platform/http';

import { services } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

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
  isGracePeriod?: boolean;
  currentPlan?: string;
  nextPayment?: string;
  /** The service spells the second field so. */
  partner?: { phoneNumber: string; whastappNumber: string };
};

export const vehicleAssistApi = {
  fetchAssistControl: (vehicleId: number | string, tracing?: TracingOptions) =>
    services.get<VehicleAssistControl>(path`/vehicle-assist-service/v1/vehicle-assist-control?vehicleId=${vehicleId}`, {
      tracing,
      needs: {},
    }),
};
