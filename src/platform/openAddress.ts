import { Linking } from 'react-native';

import { openLink } from './links';
import { outsidePage } from './outsidePage';

const OPENED = ['https:', 'http:', 'tel:', 'tarvio:', 'market:'];

const schemeOf = (address: string) => /^[a-z][a-z\d+.-]*:/i.exec(address)?.[0].toLowerCase();

/** Whether an address has one of these schemes. The local back end's stand-in pages count as any. */
export const hasScheme = (address: string, schemes: string[]) =>
  schemes.includes(schemeOf(address) ?? '') || address.startsWith(outsidePage(''));

/**
 * The one way out of the app. Anything but the web, a call, the store or our own links is refused; who knows what an address
 * from elsewhere has to be names fewer schemes.
 */
export const openAddress = async (address: string, schemes = OPENED) => {
  const scheme = schemeOf(address);
  if (!hasScheme(address, schemes)) throw new Error(`Endereço recusado: ${scheme ?? 'sem esquema'}`);
  await (scheme === 'tarvio:' ? openLink(address) : Linking.openURL(address));
};
