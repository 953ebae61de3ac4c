import type { CrlvRecord } from '@/api/crlv/crlvClient';
import { personState } from '@/platform/personState';

const keyOf = ({ plate, year }: CrlvRecord) => `${plate} ${year}`;

/** The documents that the person has opened since the app started. The app doesn't open these by itself again. */
export const seenCrlvs = personState((): string[] => []);

export const tellSeen = (crlv: CrlvRecord) => seenCrlvs.set([...new Set([...seenCrlvs.get(), keyOf(crlv)])]);

export const isSeen = (crlv: CrlvRecord, seen: string[]) => seen.includes(keyOf(crlv));
