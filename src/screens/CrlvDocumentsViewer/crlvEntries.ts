import type { CrlvRecord } from '@/api/crlv/crlvClient';

/** What can be chosen: a document, or the current vehicle where it has none. */
export type CrlvEntry = { key: string; label: string; plate: string; crlv?: CrlvRecord };

export const crlvEntries = (crlvs: CrlvRecord[], currentPlate: string): CrlvEntry[] => {
  const documents = crlvs
    .filter(({ status }) => Object.hasOwn(LABELS, status))
    .map((crlv) => ({ key: `${crlv.plate} ${crlv.year}`, label: LABELS[crlv.status](crlv), plate: crlv.plate, crlv }));
  if (!currentPlate || documents.some(({ plate }) => plate === currentPlate)) return documents;
  return [{ key: currentPlate, label: currentPlate, plate: currentPlate }, ...documents];
};

const LABELS: Record<CrlvRecord['status'], (crlv: CrlvRecord) => string> = {
  UP_TO_DATE: ({ plate, year }) => `${plate} - ${year} - Válido`,
  HAS_OVERDUE: ({ plate, year }) => `${plate} - ${year} - Vencido`,
  PROCESSING: ({ plate }) => `${plate} - Em processamento`,
};
