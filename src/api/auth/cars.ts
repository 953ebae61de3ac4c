import { asyncStore } from '@/platform/asyncStore';
import { dropPdf } from '@/platform/pdf/readPdf';
import { maybeJSONParse } from '@/utils/json';

/** The device's copy of a vehicle document, for use without a connection. */
export type Car = {
  plate: string;
  year?: number | string;
  model?: string;
  status?: string;
  /** The address of the stored PDF. In copies from the former app, it is a data address. */
  uri: string;
};

const USER_CARS = 'USER_CARS';

/** Replaces the old list with a new one. */
export const setCars = (cars: Car[]) => asyncStore.set(USER_CARS, JSON.stringify(cars));

/**
 * An unreadable list counts as empty. Otherwise no document could ever be stored again. The former app put whole PDFs into
 * the list, and Android can't read an entry over 2 MB. An entry without its PDF is ignored.
 */
export const getCars = async () => {
  const cars = maybeJSONParse(await asyncStore.get(USER_CARS).catch(() => null));
  return Array.isArray(cars) ? (cars as (Partial<Car> | null)[]).filter((car): car is Car => !!car?.uri) : [];
};

const listeners = new Set<() => void>();

/** Calls the listener at each change. The returned function removes it. */
export const onCarsChange = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

let last: Promise<unknown> = Promise.resolve();

/** Changes the list in one step, after earlier changes have finished. PDFs that are no longer in the list are deleted. */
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
