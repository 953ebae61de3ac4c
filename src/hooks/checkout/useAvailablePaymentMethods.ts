import type { ForbiddenPaymentMethodsEntry } from '@/api/checkout/checkoutApi';
import { ALL_PAYMENT_METHODS, toPaymentMethodType } from '@/api/checkout/checkoutRecords';

import { useTestABConfig } from '../config/useRemoteConfig';
import { useCheckout } from './useCheckout';
import { useForbiddenPaymentMethodsPerDebit } from './useForbiddenPaymentMethodsPerDebit';

/** The payment methods for the selected items, and the reason why others can't be used. */
export const useAvailablePaymentMethods = () => {
  const { type, debits, availablePaymentMethods } = useCheckout();
  const { data: forbiddenPerDebit = [] } = useForbiddenPaymentMethodsPerDebit();
  const entriesById = new Map(forbiddenPerDebit.map((entry) => [String(entry.id), entry]));
  const entries = debits.flatMap(({ id }) => entriesById.get(String(id)) ?? []);
  const { boletoFlex: hasInstallmentBillet } = useTestABConfig();

  const forbidden = new Set(entries.flatMap(({ forbiddenPaymentMethods }) => forbiddenPaymentMethods));
  if (!hasInstallmentBillet) forbidden.add('BOLETO_PARCELADO');
  // Items that aren't debits have no entry. For them, only the experiment `boletoFlex` matters.
  const offered = type === 'DEBITS' ? ALL_PAYMENT_METHODS : availablePaymentMethods;

  return {
    data: offered.filter((method) => !forbidden.has(toPaymentMethodType[method])),
    message: strictest(entries, hasInstallmentBillet)?.message ?? '',
  };
};

/**
 * The debit that forbids the most methods. A debit is ignored if it only forbids a method that the app doesn't offer
 * anyway.
 */
const strictest = (entries: ForbiddenPaymentMethodsEntry[], hasInstallmentBillet: boolean) =>
  entries.reduce<ForbiddenPaymentMethodsEntry | undefined>((found, entry) => {
    const { forbiddenPaymentMethods: methods } = entry;
    const isSilent = !hasInstallmentBillet && methods.every((method) => method === 'BOLETO_PARCELADO');
    return !isSilent && methods.length > (found?.forbiddenPaymentMethods.length ?? 0) ? entry : found;
  }, undefined);
