import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

/** What was sent to a service. These words mean the same for a payment, a proposal and a page of Justos's. */
export type Sent = {
  /** When it went out, or when the person was led to its page. */
  sentAt?: number;
  /** When the person got what it was sent for: the order, the loan, the insurance. */
  madeAt?: number;
  /** What the service had listed before. Where that list couldn't be read, there may be more. */
  knownIds?: string[];
  hasReadList?: boolean;
};

/**
 * A list of what was sent to a service that may not have answered yet. The device keeps it, because the app may be closed
 * before an answer comes. All windows see it. `read` turns what an earlier version has kept into the form of today.
 */
export const sentList = <One extends Sent>(
  key: string,
  isKept: (one: One) => boolean,
  read = (stored: One): One => stored,
) => ({
  get: () => {
    const stored = maybeJSONParse(getMMKVInstance().getString(key));
    return Array.isArray(stored) ? (stored as One[]).map(read).filter(isKept) : [];
  },
  set: (all: One[]) => keepSent(key, all),
});

export const keepSent = (key: string, value: unknown) => {
  try {
    getMMKVInstance().set(key, JSON.stringify(value));
  } catch (error) {
    // The device may be full. What was sent counts all the same.
    reportError(`Erro ao guardar o que foi enviado: ${key}`, error);
  }
};
