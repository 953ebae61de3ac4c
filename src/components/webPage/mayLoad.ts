import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

/** True for the address of a web page. Only these load inside the app. */
export const isWebAddress = (address: string) => /^https?:\/\/[^\s/]/i.test(address);

/** Decides what may load inside the app. Addresses of the app store open outside. All others are ignored. */
export const mayLoad = (address: string) => {
  if (address.startsWith('market://')) {
    openAddress(address).catch((error) => reportError('Erro ao abrir a loja de aplicativos', error));
  }
  // The caller's own document is shown on the blank page.
  return isWebAddress(address) || address === 'about:blank';
};
