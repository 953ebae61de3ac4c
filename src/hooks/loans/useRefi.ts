import { useQuery } from '@tanstack/react-query';

import { refiClient } from '@/api/loans/refi';
import type { TracingOptions } from '@/api/tracing/tracing';

import { noneWhere } from '../query/noneWhere';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';

const TWO_MINUTES = 120_000;

/** The loan service says by these that there is nothing. */
const NOTHING = [404, 500];

/** What the person's loan with the vehicle stands at: one proposal at most, with whichever lender. */
export const useRefi = (tracing?: TracingOptions) => {
  const { phone = '' } = useUser().data.user;
  const { data: eligibility, isLoading } = useEligibilityRefi();

  const queryKey = ['creditas', phone] as const;

  const query = useQuery({
    queryKey,
    queryFn: () => refiClient.getProposalByPhone(phone, tracing).catch(noneWhere(queryKey, NOTHING)),
    enabled: Boolean(phone && eligibility?.isCustomer),
    staleTime: TWO_MINUTES,
  });
  return { ...query, isLoading: query.isLoading || isLoading };
};

/** The last proposal for the current vehicle that ran out, where there is no other. */
export const useExpiredRefi = (enabled = true) => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;
  const active = useRefi();
  const queryKey = ['creditasExpired', phone, id] as const;

  return useQuery({
    queryKey,
    queryFn: () => refiClient.getExpiredProposalByPhoneAndVehicleId(phone, id).catch(noneWhere(queryKey, NOTHING)),
    enabled: enabled && Boolean(phone && id && !active.isLoading && !active.data),
    staleTime: TWO_MINUTES,
  });
};

/** Whether the person has, or could have, a loan with the current vehicle. */
export const useEligibilityRefi = (enabled = true) => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;
  const queryKey = ['EligibilityRefi', phone, id] as const;
  return useQuery({
    queryKey,
    queryFn: () => refiClient.fetchRefiEligibility(phone, id).catch(noneWhere(queryKey, NOTHING)),
    enabled: enabled && Boolean(phone && id),
  });
};

/** Which lenders would lend on the current vehicle, and whether the person has a loan already. */
export const useShouldShowRefiService = () => {
  const { data: eligibility, isLoading, isFetched } = useEligibilityRefi();
  const lenders = Object.entries(eligibility?.partners ?? {});
  const partners = lenders.filter(([, lender]) => lender?.visible).map(([name]) => name);
  return {
    partners,
    hasOfferRefi: partners.length > 0,
    isCustomer: Boolean(eligibility?.isCustomer),
    isLoading,
    isFetched,
  };
};
