import type { CheckoutItem, DeeplinkInfos, ServicesPayload } from '@/api/checkout/checkoutRecords';
import type { AvailableService, VehicleServicesInfo } from '@/api/services/vehicleServices';
import { getTestABConfig } from '@/config/testAB';

import { isLicensing, isRenainf } from './debitSelection';

export type CheckoutServices = Pick<VehicleServicesInfo, 'licenseService' | 'renainfService'>;

type Sale = {
  isDigitalDocument?: boolean;
  /** The fee of the digital document if that is sold, otherwise the fee of the licensing. */
  fee?: number;
  deeplinkInfos?: DeeplinkInfos | null;
  servicesPayload?: ServicesPayload | null;
  services?: CheckoutServices;
  /** Replaces every other fee, even if it is 0. */
  feeOverride?: number;
};

/** The price of the items, in centavos, with the fee for a licensing or a RENAINF fine. */
export const calculateTotals = (
  items: CheckoutItem[],
  { isDigitalDocument, fee = 0, deeplinkInfos, servicesPayload, services, feeOverride }: Sale = {},
) => {
  const fixedPrice = isDigitalDocument ? fee : (deeplinkInfos?.price.total ?? servicesPayload?.price);
  if (fixedPrice !== undefined) return { total: fixedPrice, totalWithInterests: fixedPrice, serviceFee: 0 };

  const sum = subtotalOf(items);
  const ownFee = items.some(isLicensing) ? fee : renainfFee(items, services?.renainfService);
  if (ownFee === undefined) {
    // Items without a fee of their own get the given one, and only in the total without interest.
    return { total: sum + (feeOverride ?? 0), totalWithInterests: sum, serviceFee: feeOverride ?? 0 };
  }
  const serviceFee = feeOverride ?? (getTestABConfig().testABTariffRemovalLayout ? 0 : ownFee);
  return { total: sum + serviceFee, totalWithInterests: sum + serviceFee, serviceFee };
};

/** The sum of the items alone. Items that are already being paid don't count. */
export const subtotalOf = (items: CheckoutItem[]) =>
  items.reduce((total, { amount, inProcess }) => total + (inProcess ? 0 : Number(amount)), 0);

export const isRenainfOrderWithFee = (items: CheckoutItem[], renainfService?: AvailableService) =>
  renainfFee(items, renainfService) !== undefined;

const renainfFee = (items: CheckoutItem[], renainfService?: AvailableService) =>
  items.some(isRenainf) ? renainfService?.fee.value : undefined;
