/** Whether an address is a page's. Only those load inside the app. */
export const isWebAddress = (address: string) => /^https?:\/\/[^\s/]/i.test(address);
