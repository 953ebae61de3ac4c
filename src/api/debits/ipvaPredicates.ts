import type { Debit } from './debits';
import type { IpvaFromDebits } from './ipva';

/** What the IPVA pieces of the app ask about a year's IPVA. */

/** The instalments have begun, and one is still in time. */
export const hasOpenedInstallments = (ipva: IpvaFromDebits) =>
  installmentsOf(ipva).some(isOpen) && !hasInstallmentByQuota(ipva, 1);

export const hasSomeOverdueInstallment = (ipva: IpvaFromDebits) => installmentsOf(ipva).some(isOverdue);

export const hasOverdueUniqueQuota = (ipva: IpvaFromDebits) => uniqueQuotasOf(ipva).some(isOverdue);

export const hasAtLeastOneOpenedAndOneOverdueInstallment = (ipva: IpvaFromDebits) =>
  installmentsOf(ipva).some(isOpen) && hasSomeOverdueInstallment(ipva);

export const hasSecondOrMoreOverdueInstallments = (ipva: IpvaFromDebits) =>
  installmentsOf(ipva).some((debit) => isOverdue(debit) && isSecondOrLater(debit));

/** Nothing can be paid in time any more, also where nothing is left to pay. */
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
