import type { CrlvRecord } from '@/api/crlv/crlvClient';

/** An entry to choose: a document, or the current vehicle if it has none. */
export type CrlvEntry = { key: string; label: string; plate: string; crlv?: CrlvRecord };

/** The documents of the wanted plate are first. */
export const crlvEntries = (crlvs: CrlvRecord[], currentPlate: string, wantedPlate?: string): CrlvEntry[] => {
  const documents = crlvs
    .filter(({ status }) => Object.hasOwn(LABELS, status))
    .map((crlv) => ({ key: keyOf(crlv), label: LABELS[crlv.status](crlv), plate: crlv.plate, crlv }));
  const isMissing = currentPlate && documents.every(({ plate }) => plate !== currentPlate);
  const entries = isMissing
    ? [{ key: currentPlate, label: currentPlate, plate: currentPlate }, ...documents]
    : documents;
  const isWanted = ({ plate }: CrlvEntry) => plate === wantedPlate;
  return [...entries.filter(isWanted), ...entries.filter((entry) => !isWanted(entry))];
};

/** True if the vehicle has a newer document, so that this one needs no renewal. */
export const isReplaced = ({ plate, year }: CrlvRecord, crlvs: CrlvRecord[]) =>
  crlvs.some((one) => one.plate === plate && one.year > year);

/** A document that is being issued may have the same year as the one that it replaces. */
const keyOf = ({ plate, year, status }: CrlvRecord) => `${plate} ${status === 'PROCESSING' ? status : year}`;

const LABELS: Record<CrlvRecord['status'], (crlv: CrlvRecord) => string> = {
  UP_TO_DATE: ({ plate, year }) => `${plate} - ${year} - Válido`,
  HAS_OVERDUE: ({ plate, year }) => `${plate} - ${year} - Vencido`,
  PROCESSING: ({ plate }) => `${plate} - Em processamento`,
};
