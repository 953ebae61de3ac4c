import { sendEventAndBraze } from '@/analytics/analytics';
import type { Debit } from '@/api/debits/debits';

import { useOpenCheckout } from '../checkout/useOpenCheckout';
import { useVehicle } from '../vehicle/useVehicle';

/** The action of a press on an IPVA card: it opens the payment. */
export const usePayIpva = () => {
  const { uf } = useVehicle().data;
  const openCheckout = useOpenCheckout();

  return ({ description }: Debit) => {
    sendEventAndBraze('SECAO_IPVA_HOME_CLICOU_CARD', { estado: uf, titulo_card: description });
    openCheckout();
  };
};
