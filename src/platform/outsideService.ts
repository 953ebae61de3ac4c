import { LOCAL_BACKEND } from './localBackend';

/** Where the outside services' records go: a relay of the build's, or the local back end, which keeps them to be seen. */
const RELAY = process.env.EXPO_PUBLIC_OUTSIDE_SERVICES_URL ?? LOCAL_BACKEND;

/** Hands a record to an outside service. Nobody waits for it, and none of them can disturb the app. */
export const sendOutside = (destination: string, record: object) => {
  // As plain text, so that a browser sends it without asking first.
  void fetch(`${RELAY}/events/${encodeURIComponent(destination)}`, {
    method: 'POST',
    body: JSON.stringify(record),
  }).catch(() => undefined);
};
