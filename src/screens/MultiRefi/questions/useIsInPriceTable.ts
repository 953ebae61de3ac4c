import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';

/** Waits until it is known whether the table of prices has the vehicle. A table that fails hasn't. */
export const useIsInPriceTable = () => {
  const { data, refetch } = useFipeByLicensePlate();
  return async () => {
    const models = data ?? (await refetch({ cancelRefetch: false })).data;
    return Boolean(models?.fipeModelsAndCodes?.length);
  };
};
