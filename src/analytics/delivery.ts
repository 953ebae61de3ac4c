import { getAdvertisingId } from '@/platform/advertisingId';
import { reportError } from '@/platform/crashReporter';

import { tarvioEvents } from './batch/tarvioEvents';
import { type Senders, senders } from './senders';
import { getStoredUserId } from './storedUserId';

/** Something the app told the analytics services, and when. */
export type Call = { name: keyof Senders; args: unknown[]; time: Date };

let isDelivering = false;

/** Hands the calls to their senders, one after the other: who signed in at the third made the fourth. */
export const deliver = async (calls: Call[]) => {
  if (isDelivering) return;
  isDelivering = true;
  await (identified ??= identify());
  for (let call = calls.shift(); call; call = calls.shift()) {
    const send = senders[call.name] as (time: Date, ...args: unknown[]) => unknown;
    try {
      await send(call.time, ...call.args); // oxlint-disable-line no-await-in-loop
    } catch (error) {
      reportError(`Erro ao enviar para os serviços de análise: ${call.name}`, error);
    }
  }
  isDelivering = false;
};

/** Whose events these are until somebody signs in. */
const identify = async () => {
  tarvioEvents.setUser({ id: await getStoredUserId().catch(() => null) });
  tarvioEvents.setDevice(await getAdvertisingId());
};

let identified: Promise<void> | undefined;

export const { start, stop, flush } = tarvioEvents;
