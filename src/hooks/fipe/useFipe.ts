import { useQuery } from '@tanstack/react-query';

import { fipeClient, type FipeCodes } from '@/api/fipe/fipeClient';
import { lookAgain, queryClient } from '@/api/queryClient';

import { useVehicle } from '../vehicle/useVehicle';

/** The versions that the current vehicle can be, as far as its plate tells. */
export const useFipeByLicensePlate = (enabled = true) =>
  useFipeModels({ licensePlate: useVehicle().data.licensePlate }, { enabled });

export const useFipeModels = ({ licensePlate }: { licensePlate: string }, { enabled = true } = {}) =>
  useQuery({
    queryKey: ['useFipeByLicensePlate', licensePlate],
    queryFn: () => fipeClient.getFipeModelsByLicensePlate(licensePlate),
    enabled: Boolean(licensePlate) && enabled,
  });

/** A vehicle's price as last looked up: null where nobody has done that yet. */
export const useFipeValueStatus = (vehicleId?: number) =>
  useQuery({
    queryKey: ['useFipeValueStatus', vehicleId],
    queryFn: async () => {
      const preview = await fipeClient.getFipeValueStatus(vehicleId!);
      return preview?.value ? preview : null;
    },
    enabled: Boolean(vehicleId),
  });

/** The prices of one version in one year, month by month. Who comes back later sees them anew. */
export const useFipePricesByCode = (codes?: FipeCodes) =>
  useQuery({
    queryKey: ['useFipePricesByCode', codes?.fipeCode, codes?.yearAndFuelCode, codes?.vehicleType],
    queryFn: async () => {
      const history = await fipeClient.getFipePricesByFipeCode(codes!);
      // From now on the service keeps this price for the vehicle.
      void lookAgain(['useFipeValueStatus']);
      return history;
    },
    enabled: Boolean(codes),
    gcTime: 0,
  });

/** The years in which a version was sold, asked for once. Without any the table is of no use. */
export const fetchFipeYears = (fipeCode: string) =>
  queryClient.fetchQuery({
    queryKey: ['useFipeYearAndFuel', fipeCode],
    queryFn: async () => {
      const { yearAndFuelFound, fipeResult } = await fipeClient.getFipeValuesByFipeCode(fipeCode);
      if (yearAndFuelFound.length === 0) throw new Error('A tabela não tem os anos desta versão');
      return { years: yearAndFuelFound, vehicleType: fipeResult?.vehicleType };
    },
  });
