import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';

import { LEAST_SHARE } from '../state/prices';
import { notInProcess } from './orderBody';
import type { PaymentExecutionInput } from './payments';
import type { INCOMPLETE } from './texts';

/**
 * The first reason why the order can't be placed yet. The app sends no order that the service would refuse, and none whose
 * price the person hasn't seen.
 */
export const whatIsMissing = (
  { checkout, vehicle, form, user, asked }: PaymentExecutionInput,
  isFeeKnown: boolean,
): keyof typeof INCOMPLETE | undefined => {
  const { selectedPaymentMethods: methods, installments, totalByPaymentMethod: shares, tokenCardData } = checkout;
  const [method] = methods;
  if (!method) return 'method';
  if (notInProcess(checkout.debits).length === 0) return 'items';
  if (!isFeeKnown) return 'fee';
  // Another window may have changed the vehicle. Debits change with their vehicle, but other items don't.
  if (checkout.type !== 'DEBITS' && checkout.vehicleId !== vehicle.id) return 'vehicle';
  if (method === 'CREDIT_CARD' && !methods.every((_, card) => installments[card])) return 'installments';
  if (methods.length > 1 && !methods.every((_, card) => shares[card]! >= LEAST_SHARE)) return 'shares';

  const addresses = form.address.slice(0, methods.length).map(({ addressComplement, ...address }) => address);
  const cards = form.card.slice(0, methods.length).map(({ value, ...card }) => card);
  const payers: Record<CheckoutPaymentMethod, object[]> = {
    CREDIT_CARD: tokenCardData.isUsingTokenizedCard ? [form.savedCard] : [...cards, ...addresses],
    PIX: [form.pix],
    BOLETO: [form.billet],
    INSTALLMENT_BILLET: [form.billet, ...addresses],
  };
  if (payers[method].some((payer) => !Object.values(payer).every(Boolean))) return 'payer';
  if (asked.ownerDocument && !form.vehicle.vehicleOwnerDocument) return 'ownerDocument';
  if (asked.renavam && !form.vehicle.userInputRenavam) return 'renavam';
  return user.email || form.user.email ? undefined : 'email';
};
