import { Linking } from 'react-native';

import { openLink } from './links';

const OPENED = ['https:', 'http:', 'tel:', 'tarvio:', 'market:'];

/** The one way out of the app. Anything but the web, a call, the store or our own links is refused. */
export const openAddress = async (address: string) => {
  const scheme = /^[a-z][a-z\d+.-]*:/i.exec(address)?.[0].toLowerCase();
  if (!scheme || !OPENED.includes(scheme)) throw new Error(`Endereço recusado: ${scheme ?? 'sem esquema'}`);
  await (scheme === 'tarvio:' ? openLink(address) : Linking.openURL(address));
};
