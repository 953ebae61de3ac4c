import { type Database, seed } from './seed/seed.ts';

export type LoggedRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
};

/** A text is sent as it is, any other body as JSON. */
export type Fault = { method: string; path: string; status: number; body?: unknown; delayMs?: number; times: number };

/** A path whose answers wait until they are released. */
export type Hold = { path: string; released: Promise<void> };

export type PushMessage = { topic: string; data: Record<string, string> };

export type Backend = {
  /** All data of the services. It is plain JSON, so that people can look at it and change it while the services run. */
  db: Database;
  /** The states that people may still read while the back end is behind, the newest last. */
  past: { since: number; copy: string }[];
  /** Lets everything that has changed so far show at once, as if it were long ago. */
  settle: () => void;
  requests: LoggedRequest[];
  faults: Fault[];
  holds: Hold[];
  /** Keeps back the answers of a path, so that a test needn't race against a clock: `hold(path)`, check, `release()`. */
  hold: (path: string) => { release: () => void };
  /** The analytics events received, by destination. */
  events: Record<string, unknown[]>;
  /** The push messages sent. Apps count them, so they stay after a reset. */
  messages: PushMessage[];
  listeners: Set<(message: PushMessage) => void>;
  print: (line: string) => void;
  reset: () => void;
};

export const createBackendState = (print: Backend['print'] = () => undefined): Backend => {
  const backend: Backend = {
    db: seed(),
    past: [],
    settle: () => void backend.past.splice(0),
    requests: [],
    faults: [],
    holds: [],
    hold: (path) => {
      const { promise: released, resolve: release } = Promise.withResolvers<void>();
      backend.holds.push({ path, released });
      return { release };
    },
    events: {},
    messages: [],
    listeners: new Set(),
    print,
    reset: () => Object.assign(backend, { db: seed(), past: [], requests: [], faults: [], holds: [], events: {} }),
  };
  return backend;
};
