import { type Car, getCars, setCars } from '@/api/auth/cars';
import type { CrlvRecord } from '@/api/crlv/crlvClient';
import { convertPdfLinkToBase64 } from '@/platform/convertPdfLinkToBase64';
import { reportError } from '@/platform/crashReporter';

type Document = { crlv: Pick<CrlvRecord, 'plate' | 'year' | 'status'>; crlvUri: string; model: string };

/** Keeps a vehicle document on the device, for when there is no connection. A failure leaves what was kept before. */
export const saveCrlvToStorage = async ({ crlv, crlvUri, model }: Document) => {
  const { plate, year, status } = crlv;
  const isKept = (car: Car) => car.plate === plate && Number(car.year) === Number(year) && car.status === status;
  try {
    if ((await getCars()).some(isKept)) return;
    const uri = await convertPdfLinkToBase64(crlvUri);
    if (!uri.startsWith(PDF)) throw new Error('O documento baixado não é um PDF');

    // Another one may have been kept during the download.
    const cars = await getCars();
    const former = cars.find((car) => car.plate === plate);
    const isOutdated = former && (!former.status || Number(former.year) < Number(year));
    await setCars(
      isOutdated
        ? cars.map((car) => (car === former ? { ...car, uri, year, status } : car))
        : [{ uri, plate, year, model, status }, ...cars],
    );
  } catch (error) {
    reportError('Erro ao guardar o documento do veículo', error);
  }
};

/** How a PDF begins: "%PDF-". */
const PDF = 'data:application/pdf;base64,JVBERi';
