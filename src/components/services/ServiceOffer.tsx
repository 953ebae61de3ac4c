import { Typography } from '@/design-system';
import { useEligibilityRefi } from '@/hooks/loans/useRefi';
import { usePartnerOffers } from '@/hooks/services/usePartnerOffers';

import { InsuranceOffer } from './InsuranceOffer';
import { LoanOffer } from './LoanOffer';

/** Offers for a person whose order is finished. `buyerType` is for the analytics. */
export const ServiceOffer = ({ buyerType }: { buyerType: 'CRLV' | 'Débitos' }) => (
  <>
    <MaybeCreditasCardInOrderDetail />
    <InsuranceOffer origin={`Buyer ${buyerType}`} />
  </>
);

const MaybeCreditasCardInOrderDetail = () => {
  const { lender } = usePartnerOffers();
  const isEligible = useEligibilityRefi().data?.partners?.CREDITAS?.eligible;
  return lender && isEligible ? (
    <>
      <Typography type="subtitle2" size="18px" role="heading">
        O que mais o Tarvio tem pra você
      </Typography>
      <LoanOffer screen="Tela de pedido" />
    </>
  ) : null;
};
