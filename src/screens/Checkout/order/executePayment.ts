import { sendEventFirebase } from '@/analytics/analytics';
import { toPaymentMethodType, toPlacedOrderMethod } from '@/api/checkout/checkoutRecords';
import { WAITS } from '@/api/waits';
import { getTestABConfig } from '@/config/testAB';

import { paymentApi } from '../api/paymentApi';
import { buildOldCheckoutPayload } from './olderOrderBody';
import { buildCheckoutPayload } from './orderBody';
import type { PaymentEntry, PaymentExecutionInput } from './payments';

/** Sends the order. The payment method decides the body and the address. */
export const executePayment = async (input: PaymentExecutionInput, payments: PaymentEntry[]) => {
  const [first, second] = payments as [PaymentEntry, PaymentEntry?];
  const tracing = { useCase: `CREATE_ORDER_${toPaymentMethodType[first.paymentMethod]}` } as const;
  const send = (address: string, body: object) => paymentApi.postOrder(address, body, tracing, WAITS.order);
  if (second) return send('/v4/checkout/payment', await buildCheckoutPayload(input, payments));

  const { isUsingTokenizedCard, tokenizeCard } = first.cardData?.card_token_data ?? {};
  // The older body can't include a saved card, or a card that should be saved.
  const isNewer = getTestABConfig().testABNewCheckoutPayload || isUsingTokenizedCard || tokenizeCard;
  const body = await (isNewer ? buildCheckoutPayload(input, payments) : buildOldCheckoutPayload(input, first));
  sendEventFirebase('app_event_orderGenerated', {
    paymentMethod: toPlacedOrderMethod[first.paymentMethod],
    installments: first.installments,
  });
  return send(isNewer ? '/v3/checkout/payment' : '/checkout/payment', body);
};
