import { useShouldShowAssistService } from '../assistance/useVehicleAssist';
import { useAreRemoteValuesAwaited } from '../config/useRemoteConfig';
import { useInsurancesJustos, useInsurancesSuhai } from '../insurance/useInsurancesSuhai';
import { useShouldShowInsurance } from '../insurance/useShouldShowInsurance';
import { useShouldShowRefiService } from '../loans/useRefi';
import { useLastAnswer } from '../user/useLastAnswer';

/**
 * Whether the person has a partner's service or can get one. If the page's address opened this tab, `isAsked` is true. Then
 * the tab shows until the answer is known.
 */
export const useShouldDisplayServiceTab = (isAsked: boolean) => {
  const refi = useShouldShowRefiService();
  const assist = useShouldShowAssistService({ useCase: 'USE_SHOULD_DISPLAY_SERVICE_TAB' });
  const insurance = useShouldShowInsurance();
  const suhai = useInsurancesSuhai();
  const justos = useInsurancesJustos();

  const hasLoan = refi.hasOfferRefi || refi.isCustomer;
  const hasInsurance = insurance.shouldShowInsuranceOffer || Boolean(suhai.data?.length || justos.data?.length);
  const hasPlace = hasLoan || assist.shouldShowAssistCard || hasInsurance;
  const hasNoAnswer = [refi, assist, insurance, suhai].some(({ isLoading, isError }) => isLoading || isError);
  const isUnknown = useAreRemoteValuesAwaited() || hasNoAnswer;
  // Nearly all people have something there, so the first answer is true.
  const answer = useLastAnswer('services.hasPlace', hasPlace || !isUnknown ? hasPlace : undefined, true);
  return answer || (isAsked && isUnknown);
};
