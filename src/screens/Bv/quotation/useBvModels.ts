import { useQuery } from '@tanstack/react-query';

import { bvClient } from '../bvClient';
import type { BvFormValues } from '../bvForm';
import { modelsFor } from '../lists';

const NONE: Awaited<ReturnType<typeof bvClient.fetchBvVehicleModels>> = [];

/** The models of the chosen brand with their types. */
export const useBvModels = (vehicle: Partial<BvFormValues['vehicle']>) => {
  const address = modelsFor(vehicle);
  const { data: models = NONE, ...query } = useQuery({
    queryKey: ['BVVehicleModels', address],
    queryFn: () => bvClient.fetchBvVehicleModels(address!),
    enabled: Boolean(address),
    retryOnMount: true,
  });
  /** An empty list counts as a failure too. */
  const hasFailed = !query.isFetching && (query.isError || (query.isSuccess && models.length === 0));
  return { ...query, models, hasFailed };
};
