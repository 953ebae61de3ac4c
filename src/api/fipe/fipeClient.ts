import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';

/** FIPE is the table of average vehicle prices. One version of a model in one year has three codes there. */
export type FipeCodes = { fipeCode: string; yearAndFuelCode: string; vehicleType: number };

/** A version of a model, or a year with its fuel, by its code. */
export type FipeOption = { label: string; value: string };

export type FipeModelsResult = {
  fipeModelsAndCodes?: FipeOption[];
  /** The type is 0 where the table doesn't know the vehicle. */
  vehicle: { yearAndFuelCode?: string; vehicleType: number; modelYear?: number };
};

export type FipeYearAndFuelResult = { yearAndFuelFound: FipeOption[]; fipeResult?: { vehicleType?: number } };

/** "INCREASED", "DECREASED" or anything else. */
type Trend = string;

/** The price that the service keeps for a vehicle: none before its version was first looked up. */
export type FipePricePreview = Partial<FipeCodes> & {
  /** "R$ 50.000,00" */
  value: string;
  valueStatus?: Trend;
  date?: { full: string };
};

export type FipeMonthPrice = {
  month: string;
  year: string | number;
  /** In reais. */
  price: number;
  priceFormatted: string;
  priceStatus?: Trend;
};

/** The newest month first. */
export type FipePriceHistory = { prices: FipeMonthPrice[]; vehicle?: { model?: string } };

const OPTIONS = [{ label: 'string', value: 'string' }] as const;

export const fipeClient = {
  getFipeModelsByLicensePlate: async (plate: string) =>
    (
      await cloudFunctions.get<FipeModelsResult>(path`/get-fipe-models/license-plate/${plate}`, {
        needs: { 'fipeModelsAndCodes?': OPTIONS, vehicle: { vehicleType: 'number' } },
      })
    ).data,

  /** The years in which a version was sold. */
  getFipeValuesByFipeCode: async (fipeCode: string) =>
    (
      await cloudFunctions.post<FipeYearAndFuelResult>(
        '/get-fipe-values/fipe-code',
        { fipeCode },
        { needs: { yearAndFuelFound: OPTIONS } },
      )
    ).data,

  getFipeValueStatus: async (vehicleId: number) =>
    (
      await cloudFunctions.get<FipePricePreview | undefined>(
        path`/vehicle-prices/user-price-preview/v2/vehicle/${vehicleId}`,
      )
    ).data,

  getFipePricesByFipeCode: async (codes: FipeCodes) =>
    (
      await cloudFunctions.post<FipePriceHistory>('/vehicle-prices/vehicle/prices', codes, {
        needs: { prices: [{ month: 'string', price: 'number', priceFormatted: 'string' }] },
      })
    ).data,
};
