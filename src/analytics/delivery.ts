import { getAdvertisingId } from '@/platform/advertisingId';
import { productAnalytics } from '@/platform/analyticsServices';
import { reportError } from '@/platform/crashReporter';
import type { StoredList } from '@/platform/storedList';

import { tarvioEvents } from './batch/tarvioEvents';
import { type Senders, senders } from './senders';
import { getStoredUserId } from './storedUserId';

/** Something the app told the analytics services, and when. */
export type Call = { name: keyof Senders; args: unknown[]; time: Date };

let delivering: Promise<void> | undefined;

/** Hands over what waits. Asked again meanwhile, it stays with the round under way. */
export const deliver = (calls: StoredList<Call>) => (delivering ??= handOver(calls));

/** Gives the calls to their senders, one after the other: who signed in at the third made the fourth. */
const handOver = async (calls: StoredList<Call>) => {
  await Promise.all([calls.ready, (identified ??= identify())]);
  for (let [call] = calls.takeFirst(1); call; [call] = calls.takeFirst(1)) {
    const send = senders[call.name] as (time: Date, ...args: unknown[]) => unknown;
    // An argument that was left out comes back from the device as null.
    const args = call.args.map((arg) => arg ?? undefined);
    try {
      await send(call.time, ...args); // oxlint-disable-line no-await-in-loop
    } catch (error) {
      reportError(`Erro ao enviar para os serviços de análise: ${call.name}`, error);
    }
  }
  delivering = undefined;
};

/** Whose events these are until somebody signs in. */
const identify = async () => {
  tarvioEvents.setUser({ id: await getStoredUserId().catch(() => null) });
  tarvioEvents.setDevice(await getAdvertisingId());
  // Product analytics refuse what names neither a person nor a device.
  await productAnalytics.getDeviceId().catch(() => undefined);
};

let identified: Promise<void> | undefined;

export const { start, stop, flush } = tarvioEvents;
