import { useQuery } from '@tanstack/react-query';

import { refiClient } from '@/api/loans/refi';
import type { TracingOptions } from '@/api/tracing/tracing';
import { httpStatus } from '@/platform/http';

import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';

const TWO_MINUTES = 120_000;

/** What the person's loan with the vehicle stands at: one proposal at most, with whichever lender. */
export const useRefi = (tracing?: TracingOptions) => {
  const { phone = '' } = useUser().data.user;
  const { data: eligibility, isLoading } = useEligibilityRefi();

  const query = useQuery({
    queryKey: ['creditas', phone],
    // Whoever has no proposal is answered with a failure, too.
    queryFn: () => refiClient.getProposalByPhone(phone, tracing).catch(() => null),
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

  return useQuery({
    queryKey: ['creditasExpired', phone, id],
    queryFn: () => refiClient.getExpiredProposalByPhoneAndVehicleId(phone, id).catch(noneFor(404, 500)),
    enabled: enabled && Boolean(phone && id && !active.isLoading && !active.data),
    staleTime: TWO_MINUTES,
  });
};

/** Whether the person has, or could have, a loan with the current vehicle. */
export const useEligibilityRefi = (enabled = true) => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;
  return useQuery({
    queryKey: ['EligibilityRefi', phone, id],
    queryFn: () => refiClient.fetchRefiEligibility(phone, id).catch(noneFor(404, 500)),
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

/** The loan service says by these that there is nothing. */
const noneFor =
  (...statuses: number[]) =>
  (error: unknown) => {
    if (!statuses.includes(httpStatus(error) ?? 0)) throw error;
    return null;
  };
