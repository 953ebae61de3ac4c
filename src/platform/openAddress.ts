import { Linking } from 'react-native';

import { openLink } from './links';
import { outsidePage } from './outsidePage';

const OPENED = ['https:', 'http:', 'tel:', 'tarvio:', 'market:'];

const schemeOf = (address: string) => /^[a-z][a-z\d+.-]*:/i.exec(address)?.[0].toLowerCase();

/** Whether an address has one of these schemes. The local back end's stand-in pages count as having any. */
export const hasScheme = (address: string, schemes: string[]) =>
  schemes.includes(schemeOf(address) ?? '') || address.startsWith(outsidePage(''));

/**
 * The only way out of the app. It refuses everything but web pages, calls, the store and our own links. If the caller knows
 * what an address from elsewhere must be, it passes fewer schemes.
 */
export const openAddress = async (address: string, schemes = OPENED) => {
  const scheme = schemeOf(address);
  if (!hasScheme(address, schemes)) throw new Error(`Endereço recusado: ${scheme ?? 'sem esquema'}`);
  await (scheme === 'tarvio:' ? openLink(address) : Linking.openURL(address));
};
