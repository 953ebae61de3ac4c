import { useShouldShowAssistService } from '../assistance/useVehicleAssist';
import { usePartnerOffers } from './usePartnerOffers';

/** The services that the current vehicle's owner doesn't have yet and can get. */
export const useAdoptionOffers = () => {
  const assist = useShouldShowAssistService({ useCase: 'ADOPTION_SERVICE_SECTION' });
  const { lender, hasInsuranceOffer, insurer, isLoading } = usePartnerOffers();
  return {
    assistance: assist.shouldShowAssistAdoptionCard,
    loan: Boolean(lender),
    insurance: hasInsuranceOffer,
    insurer,
    isLoading: isLoading || assist.isLoading,
  };
};
