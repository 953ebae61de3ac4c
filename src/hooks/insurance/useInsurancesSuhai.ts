import { useQuery } from '@tanstack/react-query';

import { insuranceClient, type InsuranceOrder, withCardInformation } from '@/api/insurance/insurance';
import { httpStatus } from '@/platform/http';

import { useUser } from '../user/useUser';

const PARTNERS = ['SUHAI', 'SUHAICAR', 'SUHAITRUCK'];
const FIVE_MINUTES = 300_000;

/** The person's insurance orders with Suhai, asked for again while the newest is under way. */
export const useInsurancesSuhai = () => {
  const { phone = '' } = useUser().data.user;
  return useQuery({
    queryKey: ['getAllInsurancesSuhai', phone],
    queryFn: async (): Promise<InsuranceOrder[] | null> => {
      try {
        const all = await insuranceClient.getInsurances(phone, { useCase: 'USE_INSURANCE_SUHAI' });
        return all.filter(({ partner }) => PARTNERS.includes(partner)).map(withCardInformation);
      } catch (error) {
        if (httpStatus(error) === 404) return null;
        throw error;
      }
    },
    enabled: Boolean(phone),
    refetchInterval: ({ state }) => {
      const newest = state.data?.[0];
      return newest && !['CONCLUIDO', 'NEGADO'].includes(newest.status) && FIVE_MINUTES;
    },
  });
};
