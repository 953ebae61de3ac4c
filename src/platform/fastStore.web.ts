import type { FastStore } from './fastStore';

const PREFIX = 'fast.';

const read = (key: string) => localStorage.getItem(PREFIX + key) ?? undefined;

/** The browser's own store. Its prefix keeps the entries apart from those of the asynchronous one. */
const store: FastStore = {
  set: (key, value) => localStorage.setItem(PREFIX + key, String(value)),
  getString: read,
  getNumber: (key) => (read(key) === undefined ? undefined : Number(read(key))),
  getBoolean: (key) => (read(key) === undefined ? undefined : read(key) === 'true'),
  remove: (key) => {
    const isHeld = read(key) !== undefined;
    localStorage.removeItem(PREFIX + key);
    return isHeld;
  },
  clearAll: () => {
    for (const key of Object.keys(localStorage)) if (key.startsWith(PREFIX)) localStorage.removeItem(key);
  },
};

export const getMMKVInstance = () => store;
