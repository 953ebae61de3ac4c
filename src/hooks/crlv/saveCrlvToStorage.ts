import { type Car, changeCars, getCars } from '@/api/auth/cars';
import type { CrlvRecord } from '@/api/crlv/crlvClient';
import { reportError } from '@/platform/crashReporter';
import { dropPdf, keepPdf } from '@/platform/pdf/readPdf';
import { personState } from '@/platform/personState';

type Document = { crlv: Pick<CrlvRecord, 'plate' | 'year' | 'status'>; crlvUri: string; model: string };

/** Changes when a document is deleted or the person signs out. Downloads that started before that are then ignored. */
const era = personState(() => ({}));

const isOf = (car: Car, { plate, year }: Document['crlv']) => car.plate === plate && Number(car.year) === Number(year);

/** The device's copy of this document, with the same plate and year. */
export const findKeptCrlv = async (crlv: Document['crlv']) => (await getCars()).find((car) => isOf(car, crlv));

/**
 * Stores a vehicle document on the device for use without a connection, and returns the copy's address. A newer year
 * replaces an older one, never the other way round. After a failure, the former copy stays.
 */
export const saveCrlvToStorage = async ({ crlv, crlvUri, model }: Document): Promise<string | undefined> => {
  const { plate, year, status } = crlv;
  const begun = era.get();
  try {
    const former = await findKeptCrlv(crlv);
    const uri = await keepPdf(crlvUri, former?.uri);
    if (uri === former?.uri && status === former.status) return uri;

    const join = (cars: Car[]) => {
      if (era.get() !== begun) return cars;
      const isOlder = (car: Car) => car.plate === plate && Number(car.year) < Number(year);
      const replaced = cars.find((car) => isOf(car, crlv)) ?? cars.find(isOlder);
      if (replaced) return cars.map((car) => (car === replaced ? { ...car, uri, year, status } : car));
      // A vehicle's newest document comes first, because the person may have to show it.
      const place = cars.findLastIndex((car) => car.plate === plate) + 1;
      return [...cars.slice(0, place), { uri, plate, year, model, status }, ...cars.slice(place)];
    };
    const cars = await changeCars(join).catch((error) => {
      if (uri !== former?.uri) void dropPdf(uri);
      throw error;
    });
    if (cars.some((car) => car.uri === uri)) return uri;
    await dropPdf(uri);
  } catch (error) {
    reportError('Erro ao guardar o documento do veículo', error);
  }
  return undefined;
};

/** Also removes a deleted document from the device. */
export const forgetKeptCrlv = async (crlv: Document['crlv']) => {
  era.set({});
  await changeCars((cars) => cars.filter((car) => !isOf(car, crlv)));
};
