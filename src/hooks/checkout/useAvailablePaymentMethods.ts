import type { ForbiddenPaymentMethodsEntry } from '@/api/checkout/checkoutApi';
import { ALL_PAYMENT_METHODS, toPaymentMethodType } from '@/api/checkout/checkoutRecords';

import { useTestABConfig } from '../config/useRemoteConfig';
import { useCheckout } from './useCheckout';
import { useForbiddenPaymentMethodsPerDebit } from './useForbiddenPaymentMethodsPerDebit';

/** The payment methods that can pay all that is selected, and why others can't. */
export const useAvailablePaymentMethods = () => {
  const { type, debits, availablePaymentMethods } = useCheckout();
  const { data: forbiddenPerDebit = [] } = useForbiddenPaymentMethodsPerDebit();
  const entriesById = new Map(forbiddenPerDebit.map((entry) => [String(entry.id), entry]));
  const entries = debits.flatMap(({ id }) => entriesById.get(String(id)) ?? []);
  const { boletoFlex: hasInstallmentBillet } = useTestABConfig();

  const forbidden = new Set(entries.flatMap(({ forbiddenPaymentMethods }) => forbiddenPaymentMethods));
  if (!hasInstallmentBillet) forbidden.add('BOLETO_PARCELADO');
  // What isn't a debit has no entry, so that the switch alone holds for it.
  const offered = type === 'DEBITS' ? ALL_PAYMENT_METHODS : availablePaymentMethods;

  return {
    data: offered.filter((method) => !forbidden.has(toPaymentMethodType[method])),
    message: strictest(entries, hasInstallmentBillet)?.message ?? '',
  };
};

/** The debit that forbids the most. One that forbids only what isn't offered anyway has nothing to say. */
const strictest = (entries: ForbiddenPaymentMethodsEntry[], hasInstallmentBillet: boolean) =>
  entries.reduce<ForbiddenPaymentMethodsEntry | undefined>((found, entry) => {
    const { forbiddenPaymentMethods: methods } = entry;
    const isSilent = !hasInstallmentBillet && methods.every((method) => method === 'BOLETO_PARCELADO');
    return !isSilent && methods.length > (found?.forbiddenPaymentMethods.length ?? 0) ? entry : found;
  }, undefined);
