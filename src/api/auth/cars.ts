import { asyncStore } from '@/platform/asyncStore';
import { dropPdf } from '@/platform/pdf/readPdf';
import { maybeJSONParse } from '@/utils/json';

/** The device's own copy of a vehicle document, for when there is no connection. */
export type Car = {
  plate: string;
  year?: number | string;
  model?: string;
  status?: string;
  /** The PDF, as the device keeps it. Copies of the former app are data addresses. */
  uri: string;
};

const USER_CARS = 'USER_CARS';

/** Puts a new list in the old one's place. */
export const setCars = (cars: Car[]) => asyncStore.set(USER_CARS, JSON.stringify(cars));

/**
 * What can't be read counts as no list, or no document would ever be kept again: the former app put whole PDFs into it, and
 * Android reads no entry of more than 2 MB. An entry without its PDF is none.
 */
export const getCars = async () => {
  const cars = maybeJSONParse(await asyncStore.get(USER_CARS).catch(() => null));
  return Array.isArray(cars) ? (cars as (Partial<Car> | null)[]).filter((car): car is Car => !!car?.uri) : [];
};

const listeners = new Set<() => void>();

/** Hears of each change; the answer ends it. */
export const onCarsChange = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

let last: Promise<unknown> = Promise.resolve();

/** Changes the list as it is when its turn comes, in one step. The PDFs that it no longer names go. */
export const changeCars = (change: (cars: Car[]) => Car[]) => {
  const turn = last.then(async () => {
    const cars = await getCars();
    const changed = change(cars);
    if (changed === cars) return cars;
    await setCars(changed);
    for (const listener of listeners) listener();
    const dropped = cars.filter(({ uri }) => !changed.some((car) => car.uri === uri));
    await Promise.all(dropped.map(({ uri }) => dropPdf(uri)));
    return changed;
  });
  last = turn.catch(() => undefined);
  return turn;
};
