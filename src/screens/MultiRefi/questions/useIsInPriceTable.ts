import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';

/** Waits for the FIPE table, and returns whether it has the vehicle. If the table can't be loaded, the answer is no. */
export const useIsInPriceTable = () => {
  const { data, refetch } = useFipeByLicensePlate();
  return async () => {
    const models = data ?? (await refetch({ cancelRefetch: false })).data;
    return Boolean(models?.fipeModelsAndCodes?.length);
  };
};
