import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';

/** FIPE is the table of average vehicle prices. These three codes identify one version of a model in one year. */
export type FipeCodes = { fipeCode: string; yearAndFuelCode: string; vehicleType: number };

/** A version of a model, or a year with its fuel. The value is its code. */
export type FipeOption = { label: string; value: string };

export type FipeModelsResult = {
  fipeModelsAndCodes?: FipeOption[];
  /** The type is 0 if the table doesn't have the vehicle. */
  vehicle: { yearAndFuelCode?: string; vehicleType: number; modelYear?: number };
};

export type FipeYearAndFuelResult = { yearAndFuelFound: FipeOption[]; fipeResult?: { vehicleType?: number } };

/** "INCREASED", "DECREASED" or any other text. */
type Trend = string;

/** The price that the service has stored for a vehicle. There is none until somebody has looked up its version. */
export type FipePricePreview = Partial<FipeCodes> & {
  /** For example "R$ 50.000,00". */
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

/** The newest month is first. */
export type FipePriceHistory = { prices: FipeMonthPrice[]; vehicle?: { model?: string } };

const OPTIONS = [{ label: 'string', value: 'string' }] as const;

export const fipeClient = {
  getFipeModelsByLicensePlate: async (plate: string) =>
    (
      await cloudFunctions.get<FipeModelsResult>(path`/get-fipe-models/license-plate/${plate}`, {
        needs: { 'fipeModelsAndCodes?': OPTIONS, vehicle: { vehicleType: 'number' } },
        none: { vehicle: { vehicleType: 0 } },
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
      await cloudFunctions.get<FipePricePreview | null>(
        path`/vehicle-prices/user-price-preview/v2/vehicle/${vehicleId}`,
        { needs: { vehicleType: 'number?' }, none: null },
      )
    ).data,

  getFipePricesByFipeCode: async (codes: FipeCodes) =>
    (
      await cloudFunctions.post<FipePriceHistory>('/vehicle-prices/vehicle/prices', codes, {
        needs: { prices: [{ month: 'string', price: 'number', priceFormatted: 'string' }] },
        none: { prices: [] },
      })
    ).data,
};
