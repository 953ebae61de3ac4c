import { createHttpClient, httpStatus, isTimeout, path } from './http';
import { LOCAL_BACKEND } from './localBackend';
import { createStoredList } from './storedList';

/** Where the outside services' records go: a relay of the build's, or the local back end, which keeps them to be seen. */
const relay = createHttpClient(process.env.EXPO_PUBLIC_OUTSIDE_SERVICES_URL ?? LOCAL_BACKEND);

/** Where a build names a key for product analytics, they go to its maker's own address. */
const analyses = createHttpClient(process.env.EXPO_PUBLIC_AMPLITUDE_URL ?? LOCAL_BACKEND);

const LONGEST_WAIT = 10_000;
/** Before a service is tried again that couldn't be reached. */
const PAUSE = 30_000;
/** More aren't kept: the oldest go. */
const MOST = 500;

/** What no request has taken yet, also of earlier runs. Errors are among it: one of its own would bring the next. */
const waiting = createStoredList<{ destination: string; record: object }>('OUTSIDE_RECORDS');
const unreached = new Set<string>();
let isSending = false;

/** Hands a record to an outside service. Nobody waits for it, and none of them can disturb the app. */
export const sendOutside = (destination: string, record: object) => {
  waiting.add({ destination, record });
  if (waiting.items.length > MOST) waiting.takeFirst(1);
  if (!isSending) void sendWaiting();
};

/** The person has left, and with them what is theirs. */
export const forgetWaitingRecords = () => {
  waiting.takeAll(() => true);
  owner = Symbol('owner');
};

let owner = Symbol('owner');

/**
 * One request at a time, with all that has gathered for a service since its last one. A device opens few connections to a
 * host, and a service that keeps silent would hold them all.
 */
const sendWaiting = async () => {
  isSending = true;
  await waiting.ready;
  // What is added meanwhile comes round too.
  for (let next = findNext(); next; next = findNext()) await sendTo(next.destination); // oxlint-disable-line no-await-in-loop
  isSending = false;
};

const findNext = () => waiting.items.find(({ destination }) => !unreached.has(destination));

const sendTo = async (destination: string) => {
  const whose = owner;
  const taken = waiting.takeAll((one) => one.destination === destination);
  try {
    await post(
      destination,
      taken.map(({ record }) => record),
    );
  } catch (error) {
    if (!isUntaken(error) || whose !== owner) return;
    waiting.putBack(taken);
    unreached.add(destination);
    setTimeout(() => {
      unreached.delete(destination);
      if (!isSending) void sendWaiting();
    }, PAUSE);
  }
};

/** Of what took too long nobody knows: it isn't sent again, as no sale may count twice. */
const isUntaken = (error: unknown) => !isTimeout(error) && [undefined, 429, 503].includes(httpStatus(error));

const post = (destination: string, records: object[]) => {
  const timeout = LONGEST_WAIT;
  const key = process.env.EXPO_PUBLIC_AMPLITUDE_KEY;
  if (key && destination === 'amplitude') {
    return analyses.post('/2/httpapi', { api_key: key, events: records }, { timeout });
  }
  // As plain text, so that a browser sends it without asking first.
  return relay.post(path`/events/${destination}`, records, { timeout, headers: { 'Content-Type': 'text/plain' } });
};
