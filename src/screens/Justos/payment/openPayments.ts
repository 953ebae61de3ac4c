import type { JustosPayment } from '@/navigation/routes';
import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

type OpenPayment = JustosPayment & { vehicleId: number };
type KeptPayment = OpenPayment & { openedAt: number };

const KEY = 'session.justos.payments';

/** Each of them is asked about before the vehicle gets another. */
const MOST = 5;

/** Who paid before that is no longer offered what they have. */
const A_DAY = 24 * 60 * 60 * 1000;

const read = () =>
  ((maybeJSONParse(getMMKVInstance().getString(KEY)) ?? []) as KeptPayment[]).filter(
    ({ openedAt }) => openedAt > Date.now() - A_DAY,
  );

const write = (payments: KeptPayment[]) => getMMKVInstance().set(KEY, JSON.stringify(payments.slice(-MOST)));

/**
 * Payments of which nobody has heard yet that they were made, the newest last. The device keeps them: the app may be closed,
 * or the page loaded anew, in the middle of one.
 */
export const openPayments = {
  of: (vehicleId?: number): OpenPayment[] => read().filter((one) => one.vehicleId === vehicleId),
  add: (payment: OpenPayment) => write([...read(), { ...payment, openedAt: Date.now() }]),
  /** The vehicle is insured: none of them matters any more. */
  forget: (vehicleId?: number) => write(read().filter((one) => one.vehicleId !== vehicleId)),
};
