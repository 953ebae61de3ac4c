import { useEffect, useEffectEvent, useState } from 'react';

import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { useIsPaying } from '@/hooks/checkout/runningPayment';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useAppDispatch } from '@/store/hooks';

import { choosePaymentMethods } from '../state/choices';

/**
 * The payment is open while a payment method is chosen. If the person selects other debits, it closes. After news about the
 * vehicle, it stays open. If the chosen method then can't pay the remaining debits, another one is chosen.
 */
export const usePaymentChoice = () => {
  const dispatch = useAppDispatch();
  const isPaying = useIsPaying();
  const { debits, selectedPaymentMethods } = useCheckout();
  const { data: available } = useAvailablePaymentMethods();
  const [preferred, setPreferred] = useState<CheckoutPaymentMethod>('CREDIT_CARD');
  const [chosen] = selectedPaymentMethods;

  const choose = (wished: CheckoutPaymentMethod) => {
    const method = available.includes(wished) ? wished : available[0];
    dispatch(choosePaymentMethods(method && debits.length > 0 ? [method] : []));
  };

  const isRefused = chosen !== undefined && !isPaying && (debits.length === 0 || !available.includes(chosen));
  const chooseAnother = useEffectEvent(() => choose(preferred));
  useEffect(() => {
    if (isRefused) chooseAnother();
  }, [isRefused]);

  return {
    isPaymentEnabled: chosen !== undefined,
    openPayment: () => choose(preferred),
    /** This method is also used the next time that the payment opens. */
    preferMethod: (method: CheckoutPaymentMethod) => {
      setPreferred(method);
      choose(method);
    },
  };
};
