import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

/** Whether an address is a page's. Only those load inside the app. */
export const isWebAddress = (address: string) => /^https?:\/\/[^\s/]/i.test(address);

/** Pages load here and the store's opens outside. Anything else that a page asks for is left undone. */
export const mayLoad = (address: string) => {
  if (address.startsWith('market://')) {
    openAddress(address).catch((error) => reportError('Erro ao abrir a loja de aplicativos', error));
  }
  // A document of the caller's own stands on the blank page.
  return isWebAddress(address) || address === 'about:blank';
};
