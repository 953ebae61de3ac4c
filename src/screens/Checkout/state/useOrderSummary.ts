import { useQuery } from '@tanstack/react-query';

import { type CheckoutItem, type CheckoutPaymentMethod, toPaymentMethodType } from '@/api/checkout/checkoutRecords';
import { ordersClient } from '@/api/orders/ordersClient';
import type { AvailableService } from '@/api/services/vehicleServices';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { isLicensing, isRenainf } from '@/store/checkout/debitSelection';
import { itemsByKind } from '@/store/checkout/itemsByKind';

import type { TariffFee } from '../api/paymentApi';
import { useCurrentTariffValue } from './rates';

/** One line of the order's summary. Only a payment method's fee can have no amount. */
type OrderSummaryLine = { name: string; value?: number; isTariff?: boolean };

/** The order's items and its fee. */
export const useCheckoutItemsSummary = () => {
  const { debits, selectedPaymentMethods } = useCheckout();
  const { licenseService, renainfService } = useTarvioServices().data;
  const { testABTariffRemovalLayout } = useTestABConfig();
  const { data: tariff } = useCurrentTariffValue();

  // The payment method's fee replaces all other fees.
  if (selectedPaymentMethods.length > 0) return { data: buildOrderItemsFromDebits(debits, undefined, tariff) };
  const service = debits.some(isLicensing) ? licenseService : debits.some(isRenainf) ? renainfService : undefined;
  return { data: buildOrderItemsFromDebits(debits, testABTariffRemovalLayout ? undefined : service) };
};

const KINDS: { name: (item: CheckoutItem) => string; holds?: CheckoutItem['debitType'][] }[] = [
  { name: () => 'Emissão do CRLV', holds: ['ECRLV'] },
  { name: ({ ano_exercicio = '' }) => `Licenciamento ${ano_exercicio}`.trim(), holds: ['LICENCIAMENTO'] },
  { name: () => 'IPVA', holds: ['IPVA'] },
  { name: () => 'Multas', holds: ['MULTA', 'MULTA_RENAINF'] },
  { name: () => 'Outros débitos' },
  { name: ({ description }) => description, holds: ['SERVICE'] },
];

const buildOrderItemsFromDebits = (
  items: CheckoutItem[],
  service?: AvailableService,
  tariff?: TariffFee,
): OrderSummaryLine[] => {
  const fee = service && { name: service.fee.label, value: service.fee.value };
  const payable = items.filter(({ inProcess }) => !inProcess);
  const lines = itemsByKind(KINDS, payable).flatMap(({ kind, own: [first, ...others] }): OrderSummaryLine[] => {
    if (!first) return [];
    const value = others.reduce((sum, { amount }) => sum + Number(amount), Number(first.amount));
    const line = { name: kind.name(first), value };
    return fee && isLicensing(first) ? [line, fee] : [line];
  });
  if (fee && !items.some(isLicensing)) lines.push(fee);
  if (tariff) lines.push({ name: tariff.label ?? '', value: tariff.value, isTariff: true });
  return lines;
};

type CheckoutMainServiceType = 'ECRLV' | 'LICENCIAMENTO' | 'MULTA_RENAINF' | 'IPVA' | 'DÉBITOS';

/** The order's main service, for the orders service and the analytics. */
export const useCheckoutMainService = (): { data: CheckoutMainServiceType } => {
  const { debits } = useCheckout();
  const { renainfService } = useTarvioServices().data;
  const holds = (type: CheckoutItem['debitType']) => debits.some(({ debitType }) => debitType === type);

  if (holds('ECRLV')) return { data: 'ECRLV' };
  if (holds('LICENCIAMENTO')) return { data: 'LICENCIAMENTO' };
  if (renainfService && debits.some(isRenainf)) return { data: 'MULTA_RENAINF' };
  return { data: holds('IPVA') ? 'IPVA' : 'DÉBITOS' };
};

/** The order's expected end date in words. An empty text if it is unknown. */
export const useOrderExpectedDate = (paymentMethod?: CheckoutPaymentMethod) => {
  const { debits } = useCheckout();
  const { id, uf } = useVehicle().data;
  const { data: mainService } = useCheckoutMainService();
  const method = paymentMethod && toPaymentMethodType[paymentMethod];

  const query = useQuery({
    queryKey: ['orderExpectedDate', id, mainService, method],
    queryFn: async () =>
      (await ordersClient.fetchExpectedDate(mainService, uf, method!, { useCase: 'UPDATE_VEHICLE' })).label,
    enabled: Boolean(id && method) && debits.length > 0,
  });
  return { ...query, data: query.data ?? '' };
};
