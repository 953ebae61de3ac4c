import { FAST_STORE_PREFIX } from './fastStore.web';

/** The browser has one store for records that outlive the page; its asynchronous face is the phones' one. */
export const asyncStore = {
  get: async (key: string) => localStorage.getItem(key),
  set: async (key: string, value: string) => localStorage.setItem(key, value),
  remove: async (key: string) => localStorage.removeItem(key),
  /** Those of the fast store lie beside them, under its prefix. */
  getKeys: async () => Object.keys(localStorage).filter((key) => !key.startsWith(FAST_STORE_PREFIX)),
};
