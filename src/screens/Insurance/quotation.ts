import { useQuery } from '@tanstack/react-query';

import {
  type FindQuotationOutput,
  quotationClient,
  type QuotationData,
  type QuotationsResponse,
} from '@/api/insurance/quotations';
import { queryClient, renew } from '@/api/queryClient';
import { useNow } from '@/hooks/appState/useNow';
import { useEligibilityInsurance, useShouldShowInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { keyConstructorCustomMutation, useCustomMutation } from '@/hooks/query/useCustomMutation';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { servicesNow } from '@/platform/servicesClock';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

import { forgetAnswers } from './keptAnswers';

const KEY = 'getQuotationMultiInsurance';

/** The key includes the vehicle, so that a late answer isn't used for another one. */
const keyOf = (vehicleId: number) => [KEY, vehicleId] as const;

const PARTNERS = ['SUHAI', 'SUHAICAR', 'SUHAITRUCK'] as const;

/** The insurers of this flow that accept the vehicle. */
export const useWillingInsurers = () => {
  const insurers = useEligibilityInsurance().data?.partners;
  return PARTNERS.filter((name) => insurers?.[name]?.eligible && insurers[name].visible);
};

/** The insurers' offers, and the answers for which they were made. */
export type Quoted = { plans: QuotationsResponse[]; answers: QuotationData };

/**
 * Asks the insurers that accept the vehicle for their plans: `mutate(getValues('data'))`. All steps share the result.
 * Several requests run one after the other, so that the last answer stays.
 */
export const useMutationGetQuotationMultiInsurance = () => {
  const partners = useWillingInsurers();
  const { id } = useVehicle().data;
  const ask = async (data: QuotationData): Promise<Quoted> => {
    // A copy, because the form's own data continue to change.
    const answers = JSON.parse(JSON.stringify(data)) as QuotationData;
    const plans = await quotationClient.postQuotationsMultiInsurance({
      partners,
      data: withoutEmpty(withDates(data, '/', '-')),
    });
    // From now on, the service has the answers.
    forgetAnswers();
    void renew(keyOf(data.vehicle.vehicleId));
    return { plans, answers };
  };
  return useCustomMutation<Quoted, QuotationData>(keyOf(id), ask, { scope: { id: KEY } });
};

/** Sets the plans for all steps, or removes them. */
export const setUseMutationGetQuotationMultiInsurance = (vehicleId: number, quoted: Quoted | null) =>
  queryClient.setQueryData(keyConstructorCustomMutation(keyOf(vehicleId)), quoted);

/** The vehicle's last quotation, and when the app got it. */
export type SavedQuotation = FindQuotationOutput & { fetchedAt: number };

/** The remaining days of the quotation. */
export const daysLeft = ({ daysRemaining, fetchedAt }: SavedQuotation, now: number) =>
  daysRemaining - (getNumberOfDaysBetweenTwoDates(new Date(fetchedAt), new Date(now)) ?? 0);

/** True if the offers of these steps have expired. */
export const useHaveOffersExpired = () => {
  const { data: quoted } = useMutationGetQuotationMultiInsurance();
  const { data: saved } = useSavedQuotationMultiInsurance();
  const now = useNow();
  const isSame = saved && quoted && firstOffer(saved.quotation) === firstOffer(quoted.plans);
  return Boolean(isSame && daysLeft(saved, now) <= 0);
};

const firstOffer = (plans?: QuotationsResponse[]) => plans?.[0]?.quotations[0]?.protocol;

/**
 * The person's last quotation for the current vehicle, or null if there is none. A quotation of the vehicle's former owner
 * doesn't count.
 */
export const useSavedQuotationMultiInsurance = () => {
  const { phone } = useUser().data.user;
  const { id } = useVehicle().data;
  const isOffered = useShouldShowInsurance().currentInsurance?.property === 'ZivozEveduru';
  return useQuery({
    queryKey: keyOf(id),
    queryFn: async (): Promise<SavedQuotation | null> => {
      const saved = await quotationClient.getQuotationMultiInsurance(id);
      if (!saved || saved.params.data.user.phone !== phone) return null;
      const data = withDates(saved.params.data, '-', '/');
      return { ...saved, fetchedAt: servicesNow(), params: { ...saved.params, data } };
    },
    enabled: isOffered && Boolean(id && phone),
  });
};

/** An insurer may refuse an empty text, such as that of an unknown e-mail address. */
const withoutEmpty = (data: QuotationData) =>
  JSON.parse(JSON.stringify(data, (_, value: unknown) => (value === '' ? undefined : value))) as QuotationData;

/** The service writes birth dates with another separator than the app. */
const withDates = (data: QuotationData, from: string, to: string): QuotationData => {
  const turned = <Person extends { birthDate?: string }>(person: Person) => ({
    ...person,
    birthDate: person?.birthDate?.replaceAll(from, to),
  });
  return { ...data, user: turned(data.user), mainDriver: turned(data.mainDriver) } as QuotationData;
};
