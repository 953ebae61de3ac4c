import { LOAN } from '@/api/loans/listedLoan';

import { insuranceOf } from '../insurance/listedInsurance';
import { useQuotationInsurance } from '../insurance/useQuotationInsurance';
import { useShouldShowInsurance } from '../insurance/useShouldShowInsurance';
import { useShouldShowRefiService } from '../loans/useRefi';
import { useOpenProposals } from '../orders/useOpenProposals';
import { useVehicle } from '../vehicle/useVehicle';

/**
 * What partners offer the current vehicle's owner. Who has a quotation that holds is led back to that instead, and who may have
 * taken an offer a moment ago gets no other until that is known.
 */
export const usePartnerOffers = () => {
  const loan = useShouldShowRefiService();
  const insurance = useShouldShowInsurance();
  const quotation = useQuotationInsurance();
  const { id } = useVehicle().data;
  const taken = useOpenProposals().map(({ scope }) => scope);
  const isInsuring = taken.includes(insuranceOf(id));
  const hasQuotation = Boolean(quotation.data?.isActive) && !isInsuring;
  return {
    lender: taken.includes(LOAN) ? undefined : loan.partners[0],
    hasQuotation,
    hasInsuranceOffer: insurance.shouldShowInsuranceOffer && !hasQuotation && !quotation.isLoading && !isInsuring,
    insurer: insurance.currentInsurance?.property,
    isLoading: loan.isLoading || insurance.isLoading || quotation.isLoading,
  };
};
