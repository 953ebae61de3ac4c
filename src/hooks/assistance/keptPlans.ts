import type { VehicleAssistControl } from '@/api/assistance/vehicleAssistApi';
import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

/** The plans as last heard of: who has one finds help also where the services say nothing. */

const PREFIX = 'vehicleAssist ';

export const readKeptPlan = (vehicleId?: number | string) =>
  (maybeJSONParse(getMMKVInstance().getString(PREFIX + vehicleId)) as VehicleAssistControl | null) ?? undefined;

/** Only a plan is worth keeping: whether there is still none, the service says each time. */
export const keepPlan = (vehicleId: number | string, plan: VehicleAssistControl) => {
  if (plan.vehicleId) getMMKVInstance().set(PREFIX + vehicleId, JSON.stringify(plan));
  else getMMKVInstance().remove(PREFIX + vehicleId);
};

/** Whether any vehicle of the person's has a plan that serves, for where nobody can say which is theirs. */
export const hasKeptPlan = () =>
  getMMKVInstance()
    .getAllKeys()
    .some((key) => key.startsWith(PREFIX) && readKeptPlan(key.slice(PREFIX.length))?.active);
