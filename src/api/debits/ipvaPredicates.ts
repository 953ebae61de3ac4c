import type { Debit } from './debits';
import type { IpvaFromDebits } from './ipva';

/** Questions about a year's IPVA, for the app's IPVA components. */

/** True if the first instalment is no longer in the list, and another one isn't overdue yet. */
export const hasOpenedInstallments = (ipva: IpvaFromDebits) =>
  installmentsOf(ipva).some(isOpen) && !hasInstallmentByQuota(ipva, 1);

export const hasSomeOverdueInstallment = (ipva: IpvaFromDebits) => installmentsOf(ipva).some(isOverdue);

export const hasOverdueUniqueQuota = (ipva: IpvaFromDebits) => uniqueQuotasOf(ipva).some(isOverdue);

export const hasAtLeastOneOpenedAndOneOverdueInstallment = (ipva: IpvaFromDebits) =>
  installmentsOf(ipva).some(isOpen) && hasSomeOverdueInstallment(ipva);

export const hasSecondOrMoreOverdueInstallments = (ipva: IpvaFromDebits) =>
  installmentsOf(ipva).some((debit) => isOverdue(debit) && isSecondOrLater(debit));

/** True if nothing can be paid in time any more. It is also true if nothing is left to pay. */
export const hasAllOverdueIpva = (ipva: IpvaFromDebits) =>
  [...uniqueQuotasOf(ipva), ...installmentsOf(ipva)].every(isOverdue);

export const hasInstallmentByQuota = (ipva: IpvaFromDebits, quota: number) =>
  installmentsOf(ipva).some((debit) => debit.quota === quota);

export const hasOverdueInstallmentByQuota = (ipva: IpvaFromDebits, quota: number) =>
  installmentsOf(ipva).some((debit) => debit.quota === quota && isOverdue(debit));

export const hasFirstInstallmentAndQuotaUnicaOpened = (ipva: IpvaFromDebits) =>
  installmentsOf(ipva).some((debit) => debit.quota === 1 && isOpen(debit)) && uniqueQuotasOf(ipva).some(isOpen);

export const hasSecondOrMoreInstallment = (ipva: IpvaFromDebits) => installmentsOf(ipva).some(isSecondOrLater);

const installmentsOf = ({ installmentsIPVA = [] }: IpvaFromDebits) => installmentsIPVA;
const uniqueQuotasOf = ({ uniqueQuotaIPVA = [] }: IpvaFromDebits) => uniqueQuotaIPVA;

const isOverdue = (debit: Debit) => Boolean(debit.isOverdue);
const isOpen = (debit: Debit) => !debit.isOverdue;
const isSecondOrLater = ({ quota = 0 }: Debit) => quota >= 2;
