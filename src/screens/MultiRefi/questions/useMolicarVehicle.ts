import { useQuery } from '@tanstack/react-query';

import { multiRefiClient } from '@/api/loans/simulationClient';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** The versions of the chosen model in the vehicle's year. If there are none, another page asks for the vehicle's data. */
export const useMolicarVehicle = (fipeCode?: string | null) => {
  const { modelYear, manufacturerYear } = useVehicle().data;
  const year = modelYear || manufacturerYear;
  return useQuery({
    queryKey: ['molicarVehicle', year, fipeCode],
    queryFn: async () => {
      const vehicle = await multiRefiClient.fetchMolicarVehicle(year, fipeCode!);
      if (vehicle.versions.length === 0) throw new Error('Modelo sem versões');
      return vehicle;
    },
    enabled: Boolean(year && fipeCode),
    retryOnMount: true,
  });
};
