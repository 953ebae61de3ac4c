import { useCurrentVehicleAssist, useShouldShowAssistService } from '@/hooks/assistance/useVehicleAssist';
import { useInsurancesJustos, useInsurancesSuhai } from '@/hooks/insurance/useInsurancesSuhai';
import { useQuotationInsurance } from '@/hooks/insurance/useQuotationInsurance';
import { useEligibilityInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { useEligibilityRefi, useRefi } from '@/hooks/loans/useRefi';
import { usePartnerOffers } from '@/hooks/services/usePartnerOffers';

const tracing = { useCase: 'SERVICES_SCREEN' } as const;

/** After so many days a plan that has run out shows no more. */
const LONGEST_SHOWN = 15;

/** What the person has and could have, and what couldn't be fetched. */
export const useServices = () => {
  const assist = useCurrentVehicleAssist(tracing);
  const { shouldShowAssistCard } = useShouldShowAssistService(tracing);
  const { lender, hasQuotation, hasInsuranceOffer } = usePartnerOffers();
  const loan = useRefi(tracing);
  const insurances = useInsurancesSuhai();
  const justos = useInsurancesJustos();
  const others = [loan, insurances, useEligibilityRefi(), useEligibilityInsurance(), useQuotationInsurance()];

  const { vehicleId, daysLeft = 0 } = assist.data ?? {};
  // Also while it is asked for once more: its card would go and come back.
  const isUnknown = !assist.data && assist.errorUpdateCount > 0;
  const shows = {
    assistance: isUnknown || Boolean(vehicleId && daysLeft >= -LONGEST_SHOWN),
    loan: Boolean(loan.data),
    quotation: hasQuotation,
    insurance: Boolean(insurances.data?.length),
    justos: Boolean(justos.data?.length),
    loanOffer: Boolean(lender),
    insuranceOffer: hasInsuranceOffer,
    // Nobody is sold what they may have already.
    assistanceOffer: assist.isSuccess && !vehicleId && shouldShowAssistCard,
  };

  // The card of an unknown plan says so itself.
  const failed = [...(isUnknown ? [] : [assist]), ...others].filter(({ isError }) => isError);
  return {
    shows,
    isLoading: [...(isUnknown ? [] : [assist]), ...others].some((query) => query.isLoading),
    isError: failed.length > 0,
    isFetching: failed.some((query) => query.isFetching),
    refetch: () => failed.forEach(({ refetch }) => void refetch()),
  };
};

export type ServiceName = keyof ReturnType<typeof useServices>['shows'];
