/*
 * Serves average vehicle prices: the versions that fit a plate, the years for a version, and a
 * price history month by month. No history is stored. It is calculated from the version's one
 * price, the age that the chosen year implies, and today's date. A request for a history also
 * records the choice for the person's current vehicle, and the preview route later calculates its
 * price from that choice.
 */
import { type Context, Hono } from 'hono';

import type { FipeCodes, FipeMonthPrice } from '../src/api/fipe/fipeClient.ts';
import type { Backend } from './backend.ts';
import { type OwnVehicle, ownVehicle } from './ownVehicle.ts';
import { signedIn } from './signedIn.ts';

const MONTHS = [
  'Janeiro',
  'Fevereiro',
  'Março',
  'Abril',
  'Maio',
  'Junho',
  'Julho',
  'Agosto',
  'Setembro',
  'Outubro',
  'Novembro',
  'Dezembro',
];

/** The number of months for which there are prices. */
const HISTORY = 26;

/** The table of average vehicle prices. */
export const fipe = (backend: Backend) => {
  // Searches the versions of all vehicles, not just the person's own. The model year comes from
  // the vehicle with the plate under which the version is listed, so an entry without such a
  // vehicle is passed over.
  const findVersion = (fipeCode: string) => {
    for (const [plate, seed] of Object.entries(backend.db.fipe)) {
      const version = seed.versions.find(({ value }) => value === fipeCode);
      const vehicle = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate);
      if (version && vehicle) return { ...seed, version, modelYear: vehicle.modelYear };
    }
    return undefined;
  };

  const historyOf = ({ fipeCode, yearAndFuelCode }: Omit<FipeCodes, 'vehicleType'>) => {
    const found = findVersion(fipeCode);
    if (!found) return undefined;
    // Reads only the digits before the dash, so "2018-1" gives 2018. For a model year of 2020 the
    // age is 2, and a price of 50000 becomes 50000 * 0.94 * 0.94 = 44180. A year after the model
    // year gives a negative age and a higher price.
    const age = found.modelYear - Number.parseInt(yearAndFuelCode, 10);
    return { prices: pricesOf(found.version.price * 0.94 ** age), vehicle: { model: found.version.label } };
  };

  const unknown = (context: Context) => context.json({ error: { code: 'NOT_FOUND' } }, 404);

  return new Hono<OwnVehicle>()
    .use('/get-fipe-models/license-plate/:plate', signedIn(backend), ownVehicle(backend))
    .use('/get-fipe-values/*', signedIn(backend))
    .use('/vehicle-prices/user-price-preview/v2/vehicle/:id', signedIn(backend), ownVehicle(backend))
    .use('/vehicle-prices/vehicle/prices', signedIn(backend))
    .get('/get-fipe-models/license-plate/:plate', (context) => {
      const { licensePlate, modelYear } = context.var.vehicle;
      const { versions, isYearKnown, vehicleType } = backend.db.fipe[licensePlate]!;
      // If the year isn't known, the code is null, but the model year is sent all the same.
      return context.json({
        fipeModelsAndCodes: versions.map(({ label, value }) => ({ label, value })),
        vehicle: { yearAndFuelCode: isYearKnown ? `${modelYear}-1` : null, vehicleType, modelYear },
      });
    })
    .post('/get-fipe-values/fipe-code', async (context) => {
      const found = findVersion((await context.req.json<FipeCodes>()).fipeCode);
      if (!found) return unknown(context);
      const years = [found.modelYear, found.modelYear - 1, found.modelYear - 2];
      return context.json({
        yearAndFuelFound: years.map((year) => ({ label: `${year} Gasolina`, value: `${year}-1` })),
        fipeResult: { vehicleType: found.vehicleType },
      });
    })
    .get('/vehicle-prices/user-price-preview/v2/vehicle/:id', (context) => {
      const codes = backend.db.fipeChoices[context.var.vehicle.id];
      const newest = codes && historyOf(codes)?.prices[0];
      // No choice yet, or a choice whose code isn't found, gives an empty object and not an error.
      if (!newest) return context.json({});
      return context.json({
        ...codes,
        value: newest.priceFormatted,
        valueStatus: newest.priceStatus,
        date: { full: `${newest.month} de ${newest.year}` },
      });
    })
    .post('/vehicle-prices/vehicle/prices', async (context) => {
      const { fipeCode, yearAndFuelCode, vehicleType } = await context.req.json<FipeCodes>();
      // Calculated before the choice is stored, so an unknown code can't overwrite a good choice.
      const history = historyOf({ fipeCode, yearAndFuelCode });
      if (!history) return unknown(context);
      // This becomes the price of the person's current vehicle.
      backend.db.fipeChoices[context.var.user.lastVehicleId!] = { fipeCode, yearAndFuelCode, vehicleType };
      return context.json(history);
    });
};

/** The newest price comes first. Vehicles lose value, with a better month now and then. */
const pricesOf = (newest: number): FipeMonthPrice[] => {
  const today = new Date();
  // Age counts months back from now. With a newest price of 50000, ages 0 to 3 give 50000, 50200,
  // 49800 and 50600. The dip at age 2 comes back every five months, and makes the month after it a
  // rise.
  const priceOf = (age: number) => Math.round(newest * (1 + age * 0.004 + (age % 5 === 2 ? -0.012 : 0)));
  return Array.from({ length: HISTORY }, (_, age) => {
    // The first day exists in each month, while a 31st could spill over into the next one. A
    // negative month rolls back into the year before, so January minus one is December.
    const date = new Date(today.getFullYear(), today.getMonth() - age, 1);
    const price = priceOf(age);
    // The price is calculated, not looked up, so even the oldest month in the list has one before
    // it to compare with.
    const before = priceOf(age + 1);
    return {
      month: MONTHS[date.getMonth()]!,
      year: date.getFullYear(),
      price,
      priceFormatted: `R$ ${price.toLocaleString('pt-BR')},00`,
      priceStatus: price === before ? 'STABLE' : price > before ? 'INCREASED' : 'DECREASED',
    };
  });
};
