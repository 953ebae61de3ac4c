import type { FastStore } from './fastStore';

export const FAST_STORE_PREFIX = 'fast.';

const read = (key: string) => localStorage.getItem(FAST_STORE_PREFIX + key) ?? undefined;

/** The browser's own store. Its prefix keeps the entries apart from those of the asynchronous one. */
const store: FastStore = {
  set: (key, value) => localStorage.setItem(FAST_STORE_PREFIX + key, String(value)),
  getString: read,
  getNumber: (key) => (read(key) === undefined ? undefined : Number(read(key))),
  getBoolean: (key) => (read(key) === undefined ? undefined : read(key) === 'true'),
  remove: (key) => {
    const isHeld = read(key) !== undefined;
    localStorage.removeItem(FAST_STORE_PREFIX + key);
    return isHeld;
  },
  getAllKeys: () =>
    Object.keys(localStorage)
      .filter((key) => key.startsWith(FAST_STORE_PREFIX))
      .map((key) => key.slice(FAST_STORE_PREFIX.length)),
};

export const getMMKVInstance = () => store;
