import { LOAN } from '@/api/loans/listedLoan';

import { insuranceOf } from '../insurance/listedInsurance';
import { useQuotationInsurance } from '../insurance/useQuotationInsurance';
import { useShouldShowInsurance } from '../insurance/useShouldShowInsurance';
import { useShouldShowRefiService } from '../loans/useRefi';
import { useOpenProposals } from '../orders/useOpenProposals';
import { useVehicle } from '../vehicle/useVehicle';

/**
 * The partners' offers for the current vehicle's owner. If the person has a valid quotation, the app shows that instead of
 * a new offer. If they may have just accepted an offer, there is no other one until the result is known.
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
