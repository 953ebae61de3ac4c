import { useEffect, useState } from 'react';

import { useCheckout } from '@/hooks/checkout/useCheckout';
import type { CheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

import { notInProcess } from '../order/orderBody';
import { useCurrentTariffValue } from './rates';

/** Nobody has read a new amount before, in milliseconds. */
const READING = 1000;

/**
 * Only what the person saw when they began to pay may go out. Debits and fees follow the services meanwhile, also under a
 * drawer that covers the summary.
 */
export const useAgreedOrder = () => {
  const { isKnown } = useCurrentTariffValue();
  const order = textsOf(useCheckout());
  const { whole } = order;
  const [agreed, setAgreed] = useState<ReturnType<typeof textsOf>>();
  const [read, setRead] = useState<string>();
  const isFirst = agreed === undefined;
  const isAgreed = whole === agreed?.whole;

  useEffect(() => {
    if (!isKnown || isAgreed) return undefined;
    const note = () => {
      // The first one is no news. The amounts may have been brought in step since it was drawn.
      if (isFirst) setAgreed(textsOf(store.getState().checkout));
      else setRead(whole);
    };
    const timer = setTimeout(note, isFirst ? 0 : READING);
    return () => clearTimeout(timer);
  }, [isKnown, isAgreed, isFirst, whole]);

  return {
    /** The person sees the order as it stands, and wants it. */
    agree: () => setAgreed(order),
    /** It is no longer the one that they agreed to: nothing is sent, and a word says so. */
    hasChanged: isKnown && !isFirst && !isAgreed,
    /** Other debits. The fee and the instalments hang on the way to pay, which is still being chosen. */
    hasOtherItems: isKnown && !isFirst && order.items !== agreed.items,
    /** A press that was meant for the amounts before counts for nothing. */
    isRead: isFirst || isAgreed || whole === read,
  };
};

const textsOf = ({ debits, total, selectedPaymentMethods, installments, totalWithInterests }: CheckoutState) => {
  const items = JSON.stringify(
    notInProcess(debits).map(({ id, description, amount }) => [id ?? description, Number(amount)]),
  );
  return { items, whole: JSON.stringify([items, total, selectedPaymentMethods, installments, totalWithInterests]) };
};
