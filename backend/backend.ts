import { type Database, seed } from './seed/seed.ts';

export type LoggedRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
};

export type Fault = { method: string; path: string; status: number; body?: unknown; delayMs?: number; times: number };

/** A path whose answers wait until they are let go. */
export type Hold = { path: string; released: Promise<void> };

export type PushMessage = { topic: string; data: Record<string, string> };

export type Backend = {
  /** Everything the services know. Plain JSON, so that it can be looked at and patched while they run. */
  db: Database;
  requests: LoggedRequest[];
  faults: Fault[];
  holds: Hold[];
  /** Keeps the answers of a path back, so that a test needn't race a clock: `hold(path)`, look, `release()`. */
  hold: (path: string) => { release: () => void };
  /** Analytics events received, by destination. */
  events: Record<string, unknown[]>;
  /** Push messages sent. Apps count them, so they stay after a reset. */
  messages: PushMessage[];
  listeners: Set<(message: PushMessage) => void>;
  print: (line: string) => void;
  reset: () => void;
};

export const createBackendState = (print: Backend['print'] = () => undefined): Backend => {
  const backend: Backend = {
    db: seed(),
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
    reset: () => Object.assign(backend, { db: seed(), requests: [], faults: [], holds: [], events: {} }),
  };
  return backend;
};
