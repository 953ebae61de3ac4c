import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useDebits } from '@/hooks/debits/useDebits';
import { useIpvaFromDebits } from '@/hooks/debits/useIpvaFromDebits';
import { useShouldShowInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { useIpvaStateConfig } from '@/hooks/ipva/useIpvaStateConfig';
import { useShouldShowRefiService } from '@/hooks/loans/useRefi';
import { useUser } from '@/hooks/user/useUser';
import { deviceKeys } from '@/platform/deviceKeys';
import { getMMKVInstance } from '@/platform/fastStore';

const TAG = 'tour-guide-novas-iniciativas-refi-and-insurance-home';

/** Whether to show other services of the app. This is only for people with a valid vehicle document and no IPVA to pay. */
export const useShouldShowTourGuideNovasIniciativas = () => {
  const { featureTags } = useUser().data.user;
  const crlvs = useCrlvs();
  const debits = useDebits();
  const { hasIPVADebit } = useIpvaFromDebits(useIpvaStateConfig().ipvaYear);
  const loan = useShouldShowRefiService();
  const insurance = useShouldShowInsurance();

  const isKnown = loan.isFetched && insurance.isFetched && !crlvs.isLoading && !debits.isLoading && !debits.isError;
  const hasOffer = loan.hasOfferRefi || insurance.shouldShowInsuranceOffer;
  return (
    isKnown &&
    hasOffer &&
    !hasIPVADebit &&
    crlvs.data.some(({ status }) => status === 'UP_TO_DATE') &&
    Boolean(featureTags?.includes(TAG)) &&
    !getMMKVInstance().getBoolean(deviceKeys.newInitiativesShown)
  );
};
