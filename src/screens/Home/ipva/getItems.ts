import type { Debit } from '@/api/debits/debits';
import type { IpvaFromDebits } from '@/api/debits/ipva';
import { hasInstallmentByQuota, hasOpenedInstallments, hasSomeOverdueInstallment } from '@/api/debits/ipvaPredicates';

/** Where the instalments, once begun, are a plan that goes on. */
export const isPlanUnderWay = (uf: string, ipva: IpvaFromDebits) =>
  ['SP', 'PR'].includes(uf) && hasOpenedInstallments(ipva);

/** The parts of the IPVA that Home shows, in order. */
export const getItems = (uf: string, ipva: IpvaFromDebits): Debit[] => {
  const unique = (ipva.uniqueQuotaIPVA ?? []).slice(0, 1);
  const installments = ipva.installmentsIPVA ?? [];
  if (ipva.hasQuotaUnica && hasInstallmentByQuota(ipva, 1)) return [...unique, ...installments];
  if (isPlanUnderWay(uf, ipva)) return installments;
  if (uf === 'SC' && hasSomeOverdueInstallment(ipva) && ipva.hasQuotaUnica) return unique;
  return [...installments, ...unique];
};
