import { useQuotationInsurance } from '../insurance/useQuotationInsurance';
import { useShouldShowInsurance } from '../insurance/useShouldShowInsurance';
import { useShouldShowRefiService } from '../loans/useRefi';

/** What partners offer the current vehicle's owner. Who has a quotation that holds is led back to that instead. */
export const usePartnerOffers = () => {
  const loan = useShouldShowRefiService();
  const insurance = useShouldShowInsurance();
  const quotation = useQuotationInsurance();
  const hasQuotation = Boolean(quotation.data?.isActive);
  return {
    lender: loan.partners[0],
    hasQuotation,
    hasInsuranceOffer: insurance.shouldShowInsuranceOffer && !hasQuotation && !quotation.isLoading,
    insurer: insurance.currentInsurance?.property,
    isLoading: loan.isLoading || insurance.isLoading || quotation.isLoading,
  };
};
