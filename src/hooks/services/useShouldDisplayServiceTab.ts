import { useShouldShowAssistService } from '../assistance/useVehicleAssist';
import { useInsurancesSuhai } from '../insurance/useInsurancesSuhai';
import { useShouldShowInsurance } from '../insurance/useShouldShowInsurance';
import { useShouldShowRefiService } from '../loans/useRefi';

/** Whether a partner has or offers this person anything. `whileLoading` is the answer until that is known. */
export const useShouldDisplayServiceTab = (whileLoading = false) => {
  const refi = useShouldShowRefiService();
  const assist = useShouldShowAssistService({ useCase: 'USE_SHOULD_DISPLAY_SERVICE_TAB' });
  const insurance = useShouldShowInsurance();
  const suhai = useInsurancesSuhai();

  if (refi.hasOfferRefi || refi.isCustomer || assist.shouldShowAssistCard) return true;
  if (insurance.shouldShowInsuranceOffer || suhai.data?.length) return true;
  return whileLoading && (refi.isLoading || assist.isLoading || insurance.isLoading || suhai.isLoading);
};
