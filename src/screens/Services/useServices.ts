import { useCurrentVehicleAssist, useShouldShowAssistService } from '@/hooks/assistance/useVehicleAssist';
import { useInsurancesJustos, useInsurancesSuhai } from '@/hooks/insurance/useInsurancesSuhai';
import { useQuotationInsurance } from '@/hooks/insurance/useQuotationInsurance';
import { useEligibilityInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { useEligibilityRefi, useRefi } from '@/hooks/loans/useRefi';
import { usePartnerOffers } from '@/hooks/services/usePartnerOffers';

const tracing = { useCase: 'SERVICES_SCREEN' } as const;

/** This many days after a plan has ended, it is no longer shown. */
const LONGEST_SHOWN = 15;

/** The person's services and offers, and whether some of them couldn't be loaded. */
export const useServices = () => {
  const assist = useCurrentVehicleAssist(tracing);
  const { shouldShowAssistAdoptionCard, conditions } = useShouldShowAssistService(tracing);
  const { lender, hasQuotation, hasInsuranceOffer } = usePartnerOffers();
  const loan = useRefi(tracing);
  const insurances = useInsurancesSuhai();
  const justos = useInsurancesJustos();
  const others = [loan, insurances, useEligibilityRefi(), useEligibilityInsurance(), useQuotationInsurance()];

  const { vehicleId, daysLeft = 0 } = assist.data ?? {};
  // It stays true during another try. Otherwise the card would disappear and come back.
  const isUnknown = !assist.data && assist.errorUpdateCount > 0;
  const own = {
    assistance: isUnknown || Boolean(vehicleId && daysLeft >= -LONGEST_SHOWN),
    loan: Boolean(loan.data),
    quotation: hasQuotation,
    insurance: Boolean(insurances.data?.length),
    justos: Boolean(justos.data?.length),
  };
  const offers = {
    loanOffer: Boolean(lender),
    insuranceOffer: hasInsuranceOffer,
    // The app doesn't offer a plan to people who may already have one.
    assistanceOffer: !vehicleId && shouldShowAssistAdoptionCard,
  };

  // If the plan is unknown, its own card says so.
  const failed = [...(isUnknown ? [] : [assist]), ...others].filter(({ isError }) => isError);
  return {
    shows: { ...own, ...offers },
    hasOwn: Object.values(own).some(Boolean),
    hasOffers: Object.values(offers).some(Boolean),
    isPlanOrdered: conditions.isVehicleAssistPending,
    isLoading: [...(isUnknown ? [] : [assist]), ...others].some((query) => query.isLoading),
    isError: failed.length > 0,
    isFetching: failed.some((query) => query.isFetching),
    refetch: () => failed.forEach(({ refetch }) => void refetch()),
  };
};

export type ServiceName = keyof ReturnType<typeof useServices>['shows'];
