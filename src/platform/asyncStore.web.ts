import { FAST_STORE_PREFIX } from './fastStore.web';

/**
 * The browser has one store for records that outlive the page. These functions are asynchronous only because those for
 * phones are.
 */
export const asyncStore = {
  get: async (key: string) => localStorage.getItem(key),
  set: async (key: string, value: string) => localStorage.setItem(key, value),
  remove: async (key: string) => localStorage.removeItem(key),
  /** The records of the fast store lie in the same place, under its prefix. */
  getKeys: async () => Object.keys(localStorage).filter((key) => !key.startsWith(FAST_STORE_PREFIX)),
};
