import type { ForbiddenPaymentMethodsEntry } from '../checkout/checkoutApi';
import type { IpvaFromDebits } from './ipva';

/**
 * The payment methods for the year's IPVA. They are the methods of the vehicle's state, without those that any of the IPVA
 * debits forbids.
 */
export const getPaymentMethodAvailableForDebitBatch = (
  ipva: IpvaFromDebits | undefined,
  forbiddenPerDebit: ForbiddenPaymentMethodsEntry[] | undefined,
  stateOptions: string[] | undefined,
) => {
  // Without an answer about these debits, the possible methods are unknown.
  const isKnown = Boolean(ipva?.hasIPVADebit && forbiddenPerDebit?.length);
  const ids = (ipva?.allDebits ?? []).map(({ id }) => String(id));
  const forbidden = (forbiddenPerDebit ?? [])
    .filter(({ id }) => ids.includes(String(id)))
    .flatMap((entry) => entry.forbiddenPaymentMethods);
  const availablePaymentMethods = isKnown
    ? [...new Set(stateOptions)].filter((method) => !forbidden.includes(method))
    : [];
  return { hasPaymentMethodAvailable: availablePaymentMethods.length > 0, availablePaymentMethods };
};
