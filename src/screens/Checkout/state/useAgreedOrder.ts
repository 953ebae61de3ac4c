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
  const order = textOf(useCheckout());
  const [agreed, setAgreed] = useState<string>();
  const [read, setRead] = useState<string>();

  const isAgreed = order === agreed;

  useEffect(() => {
    if (!isKnown || isAgreed) return undefined;
    const isFirst = agreed === undefined;
    const note = () => {
      // The first one is no news. The amounts may have been brought in step since it was drawn.
      if (isFirst) setAgreed(textOf(store.getState().checkout));
      else setRead(order);
    };
    const timer = setTimeout(note, isFirst ? 0 : READING);
    return () => clearTimeout(timer);
  }, [isKnown, isAgreed, agreed, order]);

  return {
    /** The person sees the order as it stands, and wants it. */
    agree: () => setAgreed(order),
    /** It is no longer the one that they agreed to: nothing is sent, and a word says so. */
    hasChanged: isKnown && agreed !== undefined && !isAgreed,
    /** A press that was meant for the amounts before counts for nothing. */
    isRead: agreed === undefined || isAgreed || order === read,
  };
};

const textOf = ({ debits, selectedPaymentMethods, installments, totalWithInterests }: CheckoutState) =>
  JSON.stringify([
    notInProcess(debits).map(({ id, description, amount }) => [id ?? description, Number(amount)]),
    selectedPaymentMethods,
    installments,
    totalWithInterests,
  ]);
