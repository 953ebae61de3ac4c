import type { CheckoutItem, DeeplinkInfos, ServicesPayload } from '@/api/checkout/checkoutRecords';
import type { AvailableService, VehicleServicesInfo } from '@/api/services/vehicleServices';
import { getTestABConfig } from '@/config/testAB';

import { isLicensing, isRenainf } from './debitSelection';

export type CheckoutServices = Pick<VehicleServicesInfo, 'licenseService' | 'renainfService'>;

type Sale = {
  isDigitalDocument?: boolean;
  /** That of the digital document when it is sold, else that of the licensing. */
  fee?: number;
  deeplinkInfos?: DeeplinkInfos | null;
  servicesPayload?: ServicesPayload | null;
  services?: CheckoutServices;
  /** Takes the place of every other fee, also when it is 0. */
  feeOverride?: number;
};

/** What the items cost with the fee that a licensing, or a RENAINF fine, brings with it. In centavos. */
export const calculateTotals = (
  items: CheckoutItem[],
  { isDigitalDocument, fee = 0, deeplinkInfos, servicesPayload, services, feeOverride }: Sale = {},
) => {
  const fixedPrice = isDigitalDocument ? fee : (deeplinkInfos?.price.total ?? servicesPayload?.price);
  if (fixedPrice !== undefined) return { total: fixedPrice, totalWithInterests: fixedPrice, serviceFee: 0 };

  const sum = subtotalOf(items);
  const ownFee = items.some(isLicensing) ? fee : renainfFee(items, services?.renainfService);
  if (ownFee === undefined) {
    // What brings no fee of its own has the given one in the plain total only.
    return { total: sum + (feeOverride ?? 0), totalWithInterests: sum, serviceFee: feeOverride ?? 0 };
  }
  const serviceFee = feeOverride ?? (getTestABConfig().testABTariffRemovalLayout ? 0 : ownFee);
  return { total: sum + serviceFee, totalWithInterests: sum + serviceFee, serviceFee };
};

/** The items alone. What is being paid already isn't paid again. */
export const subtotalOf = (items: CheckoutItem[]) =>
  items.reduce((total, { amount, inProcess }) => total + (inProcess ? 0 : Number(amount)), 0);

export const isRenainfOrderWithFee = (items: CheckoutItem[], renainfService?: AvailableService) =>
  renainfFee(items, renainfService) !== undefined;

const renainfFee = (items: CheckoutItem[], renainfService?: AvailableService) =>
  items.some(isRenainf) ? renainfService?.fee.value : undefined;
