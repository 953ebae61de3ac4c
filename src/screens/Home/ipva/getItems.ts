import type { Debit } from '@/api/debits/debits';
import type { IpvaFromDebits } from '@/api/debits/ipva';
import { hasInstallmentByQuota, hasOpenedInstallments, hasSomeOverdueInstallment } from '@/api/debits/ipvaPredicates';

/** True if the instalments have started, in the states where they then continue as a plan. */
export const isPlanUnderWay = (uf: string, ipva: IpvaFromDebits) =>
  ['SP', 'PR'].includes(uf) && hasOpenedInstallments(ipva);

/** The IPVA debits that Home shows, in their order. */
export const getItems = (uf: string, ipva: IpvaFromDebits): Debit[] => {
  const unique = (ipva.uniqueQuotaIPVA ?? []).slice(0, 1);
  const installments = ipva.installmentsIPVA ?? [];
  if (ipva.hasQuotaUnica && hasInstallmentByQuota(ipva, 1)) return [...unique, ...installments];
  if (isPlanUnderWay(uf, ipva)) return installments;
  if (uf === 'SC' && hasSomeOverdueInstallment(ipva) && ipva.hasQuotaUnica) return unique;
  return [...installments, ...unique];
};
