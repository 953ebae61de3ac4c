import { asyncStore } from '@/platform/asyncStore';

/** The device's own copy of a vehicle document, for when there is no connection. */
export type Car = {
  plate: string;
  year?: number | string;
  model?: string;
  status?: string;
  /** The PDF itself, as a data address. */
  uri: string;
};

const USER_CARS = 'USER_CARS';

/** Puts a new list in the old one's place. */
export const setCars = (cars: Car[]) => asyncStore.set(USER_CARS, JSON.stringify(cars));

export const getCars = async () => JSON.parse((await asyncStore.get(USER_CARS)) || '[]') as Car[];
