import { Linking } from 'react-native';

import { openLink } from './links';
import { outsidePage } from './outsidePage';

const OPENED = ['https:', 'http:', 'tel:', 'tarvio:', 'market:'];

/**
 * The one way out of the app. Anything but the web, a call, the store or our own links is refused; who knows what an address
 * from elsewhere has to be names fewer schemes. The local back end's stand-in pages are no such address.
 */
export const openAddress = async (address: string, schemes = OPENED) => {
  const scheme = /^[a-z][a-z\d+.-]*:/i.exec(address)?.[0].toLowerCase();
  const mayOpen = scheme && (schemes.includes(scheme) || address.startsWith(outsidePage('')));
  if (!mayOpen) throw new Error(`Endereço recusado: ${scheme ?? 'sem esquema'}`);
  await (scheme === 'tarvio:' ? openLink(address) : Linking.openURL(address));
};
