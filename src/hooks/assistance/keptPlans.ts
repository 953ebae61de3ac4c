import type { VehicleAssistControl } from '@/api/assistance/vehicleAssistApi';
import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

/** The plans as last heard of: who has one finds help also where the services say nothing. */

type KeptPlan = VehicleAssistControl & { paidUntil?: number };

const PREFIX = 'vehicleAssist ';
const DAY = 86_400_000;

export const readKeptPlan = (vehicleId?: number | string) =>
  (maybeJSONParse(getMMKVInstance().getString(PREFIX + vehicleId)) as KeptPlan | null) ?? undefined;

/** Only a plan is worth keeping: whether there is still none, the service says each time. */
export const keepPlan = (vehicleId: number | string, plan: VehicleAssistControl) => {
  const paidUntil = plan.active ? Date.now() + (plan.daysLeft ?? 0) * DAY : undefined;
  if (plan.vehicleId) getMMKVInstance().set(PREFIX + vehicleId, JSON.stringify({ ...plan, paidUntil }));
  else getMMKVInstance().remove(PREFIX + vehicleId);
};

/** A plan that is paid for doesn't go without a word: one that ends says so. */
export const isStillPaid = (vehicleId: number | string) => (readKeptPlan(vehicleId)?.paidUntil ?? 0) > Date.now();

/** Whether any vehicle of the person's has a plan that serves, for where nobody can say which is theirs. */
export const hasKeptPlan = () =>
  getMMKVInstance()
    .getAllKeys()
    .some((key) => key.startsWith(PREFIX) && readKeptPlan(key.slice(PREFIX.length))?.active);
