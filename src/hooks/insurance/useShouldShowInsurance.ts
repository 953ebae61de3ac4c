import { useQuery } from '@tanstack/react-query';

import { insuranceClient } from '@/api/insurance/insurance';
import { httpStatus } from '@/platform/http';

import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';

/** The insurers in the order in which they are offered. */
const INSURERS = ['JUSTOS', 'SUHAI', 'SUHAICAR', 'SUHAITRUCK'];

/** Whether an insurer would take the current vehicle. */
export const useShouldShowInsurance = () => {
  const { data: eligibility, isLoading, isFetched } = useEligibilityInsurance();
  const isOffered = (insurer: string) => {
    const { eligible, visible } = eligibility?.partners?.[insurer] ?? {};
    return Boolean(eligible && visible);
  };
  return { shouldShowInsuranceOffer: INSURERS.some(isOffered), isLoading, isFetched };
};

export const useEligibilityInsurance = () => {
  const { phone = '' } = useUser().data.user;
  const vehicle = useVehicle();
  const { id } = vehicle.data;

  const query = useQuery({
    queryKey: ['EligibilityInsurance', phone, id],
    queryFn: async () => {
      try {
        return await insuranceClient.insuranceEligibility(phone, id);
      } catch (error) {
        // The service says by these that nobody insures the vehicle.
        if ([404, 500, 503].includes(httpStatus(error) ?? 0)) return null;
        throw error;
      }
    },
    enabled: Boolean(phone && id),
  });
  return { ...query, isLoading: query.isLoading || vehicle.isLoading };
};
