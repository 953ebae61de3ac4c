import type { FastStore } from './fastStore';

export const FAST_STORE_PREFIX = 'fast.';

/**
 * A browser keeps everything as plain text. Data that must not lie there for long have a key with this prefix, and end with
 * the session.
 */
const OF_SESSION = 'session.';

/** Keys that begin so are about what one window shows. A new window doesn't get them. */
export const OF_WINDOW = `${FAST_STORE_PREFIX}session.window.`;

const storeOf = (key: string) => (key.startsWith(OF_SESSION) ? sessionStorage : localStorage);

const read = (key: string) => storeOf(key).getItem(FAST_STORE_PREFIX + key) ?? undefined;

/** The browser's own stores. The prefix keeps these entries apart from those of `asyncStore`. */
const store: FastStore = {
  set: (key, value) => storeOf(key).setItem(FAST_STORE_PREFIX + key, String(value)),
  getString: read,
  getNumber: (key) => (read(key) === undefined ? undefined : Number(read(key))),
  getBoolean: (key) => (read(key) === undefined ? undefined : read(key) === 'true'),
  remove: (key) => {
    const isHeld = read(key) !== undefined;
    storeOf(key).removeItem(FAST_STORE_PREFIX + key);
    return isHeld;
  },
  getAllKeys: () =>
    [...Object.keys(localStorage), ...Object.keys(sessionStorage)]
      .filter((key) => key.startsWith(FAST_STORE_PREFIX))
      .map((key) => key.slice(FAST_STORE_PREFIX.length)),
};

/**
 * Throws a `SecurityError` if the browser blocks its stores. It does so if the person allows no cookies at all. Other apps
 * that open a link inside themselves may have no stores.
 */
export const getMMKVInstance = () => {
  if (!localStorage || !sessionStorage) throw new DOMException('', 'SecurityError');
  return store;
};

/** A browser has no key that could get lost. */
export const mendFastStore = async () => undefined;
