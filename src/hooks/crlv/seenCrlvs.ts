import type { CrlvRecord } from '@/api/crlv/crlvClient';
import { personState } from '@/platform/personState';

const keyOf = ({ plate, year }: CrlvRecord) => `${plate} ${year}`;

/** The documents that the person has looked at since the app started: nothing needs to show them unasked. */
export const seenCrlvs = personState((): string[] => []);

export const tellSeen = (crlv: CrlvRecord) => seenCrlvs.set([...new Set([...seenCrlvs.get(), keyOf(crlv)])]);

export const isSeen = (crlv: CrlvRecord, seen: string[]) => seen.includes(keyOf(crlv));
