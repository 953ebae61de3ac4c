import { useEffect, useState } from 'react';

import { useCheckout } from '@/hooks/checkout/useCheckout';
import type { CheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

import { notInProcess } from '../order/orderBody';
import { useCurrentTariffValue } from './rates';

/** How long somebody needs to read a new amount, in milliseconds. */
const READING = 1000;

/**
 * Sees to it that only an order goes out that the person has seen. Debits and fees may change while the summary is open, even
 * under a drawer that covers it.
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
      // The first order counts as seen. Its amounts may be newer than those of this render.
      if (isFirst) setAgreed(textsOf(store.getState().checkout));
      else setRead(whole);
    };
    const timer = setTimeout(note, isFirst ? 0 : READING);
    return () => clearTimeout(timer);
  }, [isKnown, isAgreed, isFirst, whole]);

  return {
    /** Call it when the person accepts the order as it shows now. */
    agree: () => setAgreed(order),
    /** The order isn't the one that they accepted. Then nothing is sent, and a message says so. */
    hasChanged: isKnown && !isFirst && !isAgreed,
    /** The debits have changed. Fee and instalments don't count here, as the person may still choose how to pay. */
    hasOtherItems: isKnown && !isFirst && order.items !== agreed.items,
    /** They had time to read the new amounts. Before that a press doesn't count. */
    isRead: isFirst || isAgreed || whole === read,
  };
};

const textsOf = ({ debits, total, selectedPaymentMethods, installments, totalWithInterests }: CheckoutState) => {
  const items = JSON.stringify(
    notInProcess(debits).map(({ id, description, amount }) => [id ?? description, Number(amount)]),
  );
  return { items, whole: JSON.stringify([items, total, selectedPaymentMethods, installments, totalWithInterests]) };
};
