import { createHttpClient, path } from './http';
import { LOCAL_BACKEND } from './localBackend';

/** Where the outside services' records go: a relay of the build's, or the local back end, which keeps them to be seen. */
const relay = createHttpClient(process.env.EXPO_PUBLIC_OUTSIDE_SERVICES_URL ?? LOCAL_BACKEND);

/** Hands a record to an outside service. Nobody waits for it, and none of them can disturb the app. */
export const sendOutside = (destination: string, record: object) => {
  waiting.set(destination, [...(waiting.get(destination) ?? []), record]);
  if (!isSending) void sendWaiting();
};

const waiting = new Map<string, object[]>();
let isSending = false;

const LONGEST_WAIT = 10_000;

/**
 * One request at a time, with all that has gathered for a service since its last one. A device opens few connections to a
 * host, and a service that keeps silent would hold them all.
 */
const sendWaiting = async () => {
  isSending = true;
  // What is added meanwhile comes round too.
  for (const [destination, records] of waiting) {
    waiting.delete(destination);
    // As plain text, so that a browser sends it without asking first.
    const options = { timeout: LONGEST_WAIT, headers: { 'Content-Type': 'text/plain' } };
    await relay.post(path`/events/${destination}`, records, options).catch(() => undefined); // oxlint-disable-line no-await-in-loop
  }
  isSending = false;
};
