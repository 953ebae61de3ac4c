import { useQuery } from '@tanstack/react-query';

import {
  type FindQuotationOutput,
  quotationClient,
  type QuotationData,
  type QuotationsResponse,
} from '@/api/insurance/quotations';
import { queryClient, renew } from '@/api/queryClient';
import { useEligibilityInsurance, useShouldShowInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { noneWhere } from '@/hooks/query/noneWhere';
import { keyConstructorCustomMutation, useCustomMutation } from '@/hooks/query/useCustomMutation';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

import { forgetAnswers } from './keptAnswers';

const KEY = 'getQuotationMultiInsurance';

/** An answer that comes late isn't taken for that of another vehicle. */
const keyOf = (vehicleId: number) => [KEY, vehicleId] as const;

const PARTNERS = ['SUHAI', 'SUHAICAR', 'SUHAITRUCK'] as const;

/** Those who would take the vehicle, among the insurers that this flow asks. */
export const useWillingInsurers = () => {
  const insurers = useEligibilityInsurance().data?.partners;
  return PARTNERS.filter((name) => insurers?.[name]?.eligible && insurers[name].visible);
};

/** What insurers offer, and the answers that they offer it for. */
export type Quoted = { plans: QuotationsResponse[]; answers: QuotationData };

/**
 * Asks the insurers that would take the vehicle for their plans: `mutate(getValues('data'))`. All steps see the one result.
 * Asked again meanwhile, they are asked one time after the other, so that the last answer is the one that stays.
 */
export const useMutationGetQuotationMultiInsurance = () => {
  const partners = useWillingInsurers();
  const { id } = useVehicle().data;
  const ask = async (data: QuotationData): Promise<Quoted> => {
    // The form goes on changing its own.
    const answers = JSON.parse(JSON.stringify(data)) as QuotationData;
    const plans = await quotationClient.postQuotationsMultiInsurance({ partners, data: withDates(data, '/', '-') });
    // From now on the service has them.
    forgetAnswers();
    void renew(keyOf(data.vehicle.vehicleId));
    return { plans, answers };
  };
  return useCustomMutation<Quoted, QuotationData>(keyOf(id), ask, { scope: { id: KEY } });
};

/** Has the steps show plans that are there already, or none any longer. */
export const setUseMutationGetQuotationMultiInsurance = (vehicleId: number, quoted: Quoted | null) =>
  queryClient.setQueryData(keyConstructorCustomMutation(keyOf(vehicleId)), quoted);

/** The quotation that a vehicle got last, and when the app heard of it. */
export type SavedQuotation = FindQuotationOutput & { fetchedAt: number };

/** For how long it still holds: the days pass while the app is open. */
export const daysLeft = ({ daysRemaining, fetchedAt }: SavedQuotation) =>
  daysRemaining - (getNumberOfDaysBetweenTwoDates(new Date(fetchedAt), new Date()) ?? 0);

/** Whether the offers that the steps show no longer hold. */
export const useHaveOffersExpired = () => {
  const { data: quoted } = useMutationGetQuotationMultiInsurance();
  const { data: saved } = useSavedQuotationMultiInsurance();
  const isSame = saved && quoted && firstOffer(saved.quotation) === firstOffer(quoted.plans);
  return Boolean(isSame && daysLeft(saved) <= 0);
};

const firstOffer = (plans?: QuotationsResponse[]) => plans?.[0]?.quotations[0]?.protocol;

/** What the person was quoted last for the current vehicle; null where they weren't. Whoever had it before is nobody to them. */
export const useSavedQuotationMultiInsurance = () => {
  const { phone } = useUser().data.user;
  const { id } = useVehicle().data;
  const isOffered = useShouldShowInsurance().currentInsurance?.property === 'ZivozEveduru';
  return useQuery({
    queryKey: keyOf(id),
    queryFn: async (): Promise<SavedQuotation | null> => {
      const saved = await quotationClient.getQuotationMultiInsurance(id).catch(noneWhere(keyOf(id), [404]));
      if (!saved || saved.params.data.user.phone !== phone) return null;
      const data = withDates(saved.params.data, '-', '/');
      return { ...saved, fetchedAt: Date.now(), params: { ...saved.params, data } };
    },
    enabled: isOffered && Boolean(id && phone),
  });
};

/** The service writes the days of birth by another sign than the app. */
const withDates = (data: QuotationData, from: string, to: string): QuotationData => {
  const turned = <Person extends { birthDate?: string }>(person: Person) => ({
    ...person,
    birthDate: person?.birthDate?.replaceAll(from, to),
  });
  return { ...data, user: turned(data.user), mainDriver: turned(data.mainDriver) } as QuotationData;
};
