import type { VehicleAssistControl } from '@/api/assistance/vehicleAssistApi';
import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

/** The last known plans. A person with a plan finds help even if the services don't answer. */

type KeptPlan = VehicleAssistControl & { paidUntil?: number };

const PREFIX = 'vehicleAssist ';
const DAY = 86_400_000;

export const readKeptPlan = (vehicleId?: number | string) =>
  (maybeJSONParse(getMMKVInstance().getString(PREFIX + vehicleId)) as KeptPlan | null) ?? undefined;

/** Only an existing plan is stored. If there is none, the app asks the service each time. */
export const keepPlan = (vehicleId: number | string, plan: VehicleAssistControl) => {
  const paidUntil = plan.active ? Date.now() + (plan.daysLeft ?? 0) * DAY : undefined;
  if (plan.vehicleId) getMMKVInstance().set(PREFIX + vehicleId, JSON.stringify({ ...plan, paidUntil }));
  else getMMKVInstance().remove(PREFIX + vehicleId);
};

/** A paid plan doesn't disappear without notice. When it ends, the service says so. */
export const isStillPaid = (vehicleId: number | string) => (readKeptPlan(vehicleId)?.paidUntil ?? 0) > Date.now();

/**
 * True if any of the person's vehicles has an active plan. It is for screens that can't know the person's current vehicle.
 */
export const hasKeptPlan = () =>
  getMMKVInstance()
    .getAllKeys()
    .some((key) => key.startsWith(PREFIX) && readKeptPlan(key.slice(PREFIX.length))?.active);
