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
 * What went out to a service that may not have answered yet. All windows see the list, and the device keeps it, for the app may be
 * closed, or the page loaded anew, before an answer comes. `read` takes what an earlier version kept, too.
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
    // A full device says nothing about what was sent.
    reportError(`Erro ao guardar o que foi enviado: ${key}`, error);
  }
};
