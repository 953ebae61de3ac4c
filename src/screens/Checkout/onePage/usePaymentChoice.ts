import { useEffect, useEffectEvent, useState } from 'react';

import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { useIsPaying } from '@/hooks/checkout/runningPayment';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useAppDispatch } from '@/store/hooks';

import { choosePaymentMethods } from '../state/choices';

/**
 * The payment is open as long as a way to pay is chosen. Who selects other debits closes it; news about the vehicle leave it
 * open, with another way to pay where the chosen one can't pay what is left.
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
    /** Also the next time that the payment opens. */
    preferMethod: (method: CheckoutPaymentMethod) => {
      setPreferred(method);
      choose(method);
    },
  };
};
