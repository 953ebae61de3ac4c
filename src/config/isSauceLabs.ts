import { device } from '@/platform/device';

type Device = { isEmulator: boolean; country?: string | null; name?: string | null };

/** Taken for a device of a test farm: any real one but an iPhone that still has its Brazilian name. */
export const isSauceLabs = ({ isEmulator, country, name }: Device = device) =>
  !isEmulator && !(country === 'BR' && /iphone de/i.test(name ?? ''));
