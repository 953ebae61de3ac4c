import { device } from '@/platform/device';

type Device = { isEmulator: boolean; country?: string | null; name?: string | null };

/**
 * Whether this counts as a device of a test farm. Every real device does, except an iPhone that still has its Brazilian
 * name.
 */
export const isSauceLabs = ({ isEmulator, country, name }: Device = device) =>
  !isEmulator && !(country === 'BR' && /iphone de/i.test(name ?? ''));
