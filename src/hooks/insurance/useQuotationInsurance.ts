import { useQuery } from '@tanstack/react-query';

import { insuranceClient } from '@/api/insurance/insurance';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

import { noneWhere } from '../query/noneWhere';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { useShouldShowInsurance } from './useShouldShowInsurance';

/** The quotation that the person asked the offered insurer for and can still take; null without one. */
export const useQuotationInsurance = () => {
  const { phone = '' } = useUser().data.user;
  const vehicle = useVehicle();
  const { id } = vehicle.data;
  const isOffered = useShouldShowInsurance().currentInsurance?.property === 'Justos';

  const queryKey = ['useQuotationInsuranceJustos', id] as const;

  const query = useQuery({
    queryKey,
    queryFn: async () => {
      const quotation = await insuranceClient.getQuotationJustos(phone, id).catch(noneWhere(queryKey));
      const [best] = quotation?.plans ?? [];
      if (!quotation || !best) return null;
      // The days pass while it is kept. Whoever looks again counts them anew, though nothing else has changed.
      return { ...quotation, bestPrice: best.price, fetchedAt: Date.now() };
    },
    select: (quotation) => {
      if (!quotation) return null;
      const remainingDays = remainingDaysFromCreatedAt(quotation.createdAt);
      return { ...quotation, remainingDays, isActive: remainingDays > 0 };
    },
    enabled: Boolean(id && phone) && isOffered,
  });
  return { ...query, data: isOffered ? query.data : null, isLoading: query.isLoading || vehicle.isLoading };
};

/** The day on which it was made counts, too. */
const VALIDITY = 7;

export const remainingDaysFromCreatedAt = (createdAt: string, now = new Date()) =>
  VALIDITY - (getNumberOfDaysBetweenTwoDates(new Date(createdAt), now) ?? 0);

/** Until when an offer holds, in words. */
export const matchTipWithQuotationDate = (days: number) => {
  const word = days === 1 ? 'hoje' : days === 2 ? 'amanhã' : undefined;
  return word
    ? { text: 'Oferta acaba ', boldTextAtEnd: word }
    : { text: 'Oferta acaba em ', boldTextAtEnd: `${days} dias` };
};
