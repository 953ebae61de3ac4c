import { useQuery } from '@tanstack/react-query';
import { useLayoutEffect } from 'react';

import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { useIsPaying } from '@/hooks/checkout/runningPayment';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { isTimeout } from '@/platform/http';
import { updateCheckoutState } from '@/store/checkout/checkout';
import type { InstallmentRule } from '@/store/checkout/installmentTexts';
import { useAppDispatch } from '@/store/hooks';
import { applyInstallmentRule } from '@/utils/money';

import { paymentApi, type TariffServiceResponse } from '../api/paymentApi';
import { pricesOf } from './prices';

const TARIFF_OF: Record<CheckoutPaymentMethod, keyof TariffServiceResponse['fees']> = {
  CREDIT_CARD: 'card',
  PIX: 'pix',
  BOLETO: 'boleto',
  INSTALLMENT_BILLET: 'boletoParcelado',
};

/** The fees of the selected items, by payment method. */
export const useTariffService = (isNeeded = true) => {
  const { debits } = useCheckout();
  const { id: vehicleId } = useVehicle().data;
  const { isLoading: areDebitsUnknown, data } = useDebits();
  const { debit_batch_id: debitsBatchId } = data;
  const { licenseService } = useTarvioServices().data;
  // An item that isn't a debit has no id.
  const debitsIds = debits.map(({ id }) => (id === undefined ? null : Number(id)));

  return useQuery({
    queryKey: ['tariffService', vehicleId, debitsBatchId, debitsIds, licenseService?.type],
    queryFn: () => paymentApi.fetchTariffService({ debitsBatchId, debitsIds, vehicleId }),
    enabled: isNeeded && Boolean(vehicleId) && debits.length > 0 && !areDebitsUnknown,
    retry: (failures, error) => failures < 5 && !isTimeout(error),
    retryDelay: 1000,
  });
};

/**
 * The fee of the chosen payment method. `data` is missing if there is no fee, but also while the fee is unknown. In that
 * case, nothing can be paid. The fee is also unknown while the vehicle's debits are loading.
 */
export const useCurrentTariffValue = () => {
  const [method] = useCheckout().selectedPaymentMethods;
  const debits = useDebits();
  const { data, isLoading, isError, refetch } = useTariffService(method !== undefined);
  return {
    data: method && data?.fees[TARIFF_OF[method]],
    isKnown: data !== undefined && !debits.isLoading,
    isLoading: isLoading || debits.isLoading,
    isError: isError || debits.isError,
    refetch: async () => void (await (debits.isError ? debits : { refetch }).refetch()),
  };
};

/** The interest on the whole amount, in percent. These values count until the service has sent its own. */
const defaultCreditCardRules = [6, 9, 11.5, 13.5, 16, 18, 20, 22, 24, 26.5, 28.36, 30.87].map(
  (interests, index): InstallmentRule => ({ id: index + 1, installment: index + 1, interests }),
);

/** A service is paid in one payment, without interest. */
const AT_ONCE: InstallmentRule[] = [{ id: 1, installment: 1, interests: 0 }];

/** The possible numbers of instalments for a card payment, with their interest. */
export const useCreditCardInstallmentRules = () => {
  const { type } = useCheckout();
  const query = useQuery({
    queryKey: ['creditcard-installment-rules'],
    queryFn: () => paymentApi.fetchCreditcardInstallments({ useCase: 'CHECKOUT_CREDITCARD_RULES' }),
    // The service refuses an amount that doesn't follow its own rules.
    retryOnMount: true,
  });
  const isAtOnce = type === 'SERVICE' || type === 'ASSIST';
  const rules = query.data?.length ? query.data : defaultCreditCardRules;
  return { ...query, data: isAtOnce ? AT_ONCE : rules };
};

export type InstallmentOption = {
  value: number;
  /** For example "3x de R$ 37,17". */
  label: string;
  /** The card's total with interest, in centavos. */
  total: number;
};

/** The instalments to choose from, for one card's amount. */
export const useInstallmentOptions = (card = 0): InstallmentOption[] => {
  const { total, totalByPaymentMethod } = useCheckout();
  const { data: rules } = useCreditCardInstallmentRules();
  return rules.map((rule) => {
    const { value, formatted } = applyInstallmentRule(totalByPaymentMethod[card] ?? total, rule);
    return { value: rule.installment, label: formatted, total: value };
  });
};

/** Updates the checkout's amounts after each choice and each answer, but never during a payment. */
export const useKeepPrices = () => {
  const dispatch = useAppDispatch();
  const checkout = useCheckout();
  const isPaying = useIsPaying();
  const { data: tariff } = useCurrentTariffValue();
  const { data: services } = useTarvioServices();
  const { data: rules } = useCreditCardInstallmentRules();

  const prices = pricesOf(checkout, { tariff: tariff?.value ?? 0, services, rules });
  const isCurrent = Object.entries(prices).every(
    ([name, amounts]) => JSON.stringify(amounts) === JSON.stringify(checkout[name as keyof typeof prices]),
  );
  useLayoutEffect(() => {
    if (!isPaying && !isCurrent) dispatch(updateCheckoutState(prices));
  });
};
