import { useEffect, useState } from 'react';

import { useCheckout } from '@/hooks/checkout/useCheckout';
import type { CheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

import { notInProcess } from '../order/orderBody';
import { useCurrentTariffValue } from './rates';

/** The time that a person needs to read a new amount, in milliseconds. */
const READING = 1000;

/**
 * Makes sure that the person has seen the order that is sent. Debits and fees may change while the summary is open, even
 * under a drawer.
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
      // The first order counts as seen. The store may have newer amounts than this render.
      if (isFirst) setAgreed(textsOf(store.getState().checkout));
      else setRead(whole);
    };
    const timer = setTimeout(note, isFirst ? 0 : READING);
    return () => clearTimeout(timer);
  }, [isKnown, isAgreed, isFirst, whole]);

  return {
    /** Call this when the person accepts the current order. */
    agree: () => setAgreed(order),
    /** True if the order is no longer the accepted one. Then nothing is sent, and a message says so. */
    hasChanged: isKnown && !isFirst && !isAgreed,
    /**
     * True if the debits have changed. Fee and instalments don't count here, because the person may still choose how to
     * pay.
     */
    hasOtherItems: isKnown && !isFirst && order.items !== agreed.items,
    /** True if the person had time to read the new amounts. Before that, a press doesn't count. */
    isRead: isFirst || isAgreed || whole === read,
  };
};

const textsOf = ({ debits, total, selectedPaymentMethods, installments, totalWithInterests }: CheckoutState) => {
  const items = JSON.stringify(
    notInProcess(debits).map(({ id, description, amount }) => [id ?? description, Number(amount)]),
  );
  return { items, whole: JSON.stringify([items, total, selectedPaymentMethods, installments, totalWithInterests]) };
};
