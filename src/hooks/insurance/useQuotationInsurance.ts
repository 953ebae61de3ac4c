import { useQuery } from '@tanstack/react-query';

import { insuranceClient } from '@/api/insurance/insurance';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { useShouldShowInsurance } from './useShouldShowInsurance';

/** The quotation that the person asked the offered insurer for and can still take; null without one. */
export const useQuotationInsurance = () => {
  const { phone = '' } = useUser().data.user;
  const vehicle = useVehicle();
  const { id } = vehicle.data;
  const { currentInsurance } = useShouldShowInsurance();

  const query = useQuery({
    queryKey: ['useQuotationInsuranceJustos', id],
    queryFn: async () => {
      // Whoever has none is told so by a failure, too.
      const quotation = await insuranceClient.getQuotationJustos(phone, id).catch(() => undefined);
      const [best] = quotation?.plans ?? [];
      if (!quotation || !best) return null;
      const isActive = remainingDaysFromCreatedAt(quotation.createdAt) > 0;
      return { ...quotation, bestPrice: best.price, isActive };
    },
    enabled: Boolean(id && phone) && currentInsurance?.property === 'Justos',
  });
  return { ...query, isLoading: query.isLoading || vehicle.isLoading };
};

/** The day on which it was made counts, too. */
const VALIDITY = 7;

export const remainingDaysFromCreatedAt = (createdAt: string, now = new Date()) =>
  VALIDITY - (getNumberOfDaysBetweenTwoDates(new Date(createdAt), now) ?? 0);
