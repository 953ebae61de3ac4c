import { useQuery } from '@tanstack/react-query';

import { fipeClient, type FipeCodes } from '@/api/fipe/fipeClient';
import { lookAgain, queryClient } from '@/api/queryClient';

import { useVehicle } from '../vehicle/useVehicle';

/** The possible versions of the current vehicle, found by its plate. */
export const useFipeByLicensePlate = (enabled = true) =>
  useFipeModels({ licensePlate: useVehicle().data.licensePlate }, { enabled });

export const useFipeModels = ({ licensePlate }: { licensePlate: string }, { enabled = true } = {}) =>
  useQuery({
    queryKey: ['useFipeByLicensePlate', licensePlate],
    queryFn: () => fipeClient.getFipeModelsByLicensePlate(licensePlate),
    enabled: Boolean(licensePlate) && enabled,
  });

/** The last known price of a vehicle. It is null if nobody has looked it up yet. */
export const useFipeValueStatus = (vehicleId?: number) =>
  useQuery({
    queryKey: ['useFipeValueStatus', vehicleId],
    queryFn: async () => {
      const preview = await fipeClient.getFipeValueStatus(vehicleId!);
      return preview?.value ? preview : null;
    },
    enabled: Boolean(vehicleId),
  });

/** The monthly prices of one version and year. They aren't cached, so the person sees new ones when they come back. */
export const useFipePricesByCode = (codes?: FipeCodes) =>
  useQuery({
    queryKey: ['useFipePricesByCode', codes?.fipeCode, codes?.yearAndFuelCode, codes?.vehicleType],
    queryFn: async () => {
      const history = await fipeClient.getFipePricesByFipeCode(codes!);
      // From now on, the service stores this price for the vehicle.
      void lookAgain(['useFipeValueStatus']);
      return history;
    },
    enabled: Boolean(codes),
    gcTime: 0,
  });

/** The years in which a version was sold. They are requested only once. An answer without years counts as a failure. */
export const fetchFipeYears = (fipeCode: string) =>
  queryClient.fetchQuery({
    queryKey: ['useFipeYearAndFuel', fipeCode],
    queryFn: async () => {
      const { yearAndFuelFound, fipeResult } = await fipeClient.getFipeValuesByFipeCode(fipeCode);
      if (yearAndFuelFound.length === 0) throw new Error('A tabela não tem os anos desta versão');
      return { years: yearAndFuelFound, vehicleType: fipeResult?.vehicleType };
    },
  });
