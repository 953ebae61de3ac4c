/** A browser keeps no secrets for a page: the entry lives as long as its tab. */
export const credentialStore = {
  getValue: async (key: string) => sessionStorage.getItem(key),
  setValue: async (key: string, value: string) => sessionStorage.setItem(key, value),
  deleteValue: async (key: string) => sessionStorage.removeItem(key),
};
