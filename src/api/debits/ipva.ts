import type { Debit, DebitsDTO } from './debits';

/** The unpaid debits of one year's IPVA, grouped by the way to pay them. If the year has any IPVA, all lists are set. */
export type IpvaFromDebits = {
  hasIPVADebit: boolean;
  hasQuotaUnica?: boolean;
  hasQuotaUnicaComLicenciamento?: boolean;
  hasInstallments?: boolean;
  uniqueQuotaIPVA?: Debit[];
  /** The whole IPVA in one payment, together with the licensing. It isn't in `allDebits`. */
  quotaUnicaComLicenciamento?: Debit;
  /** Sorted by quota. */
  installmentsIPVA?: Debit[];
  allDebits?: Debit[];
};

const UNIQUE_QUOTA = 0;
const UNIQUE_QUOTA_WITH_LICENSING = 9;
const INSTALLMENTS = [1, 2, 3, 4, 5];

export const getCurrentIPVAFromDebits = (
  debits: Pick<DebitsDTO, 'debits_groups'> | undefined,
  year: number | undefined,
): IpvaFromDebits => {
  const group = debits?.debits_groups.find(({ type }) => type === 'CURRENT_IPVA');
  // Debits that are already in an order aren't offered again, and neither are their alternatives.
  const ofYear = (group?.debits ?? []).filter(
    ({ ano_exercicio, inProcess, isPayable }) => ano_exercicio === String(year) && !inProcess && isPayable !== false,
  );
  if (ofYear.length === 0) return { hasIPVADebit: false };

  const uniqueQuotaIPVA = ofYear.filter(({ quota }) => quota === UNIQUE_QUOTA);
  const quotaUnicaComLicenciamento = ofYear.find(({ quota }) => quota === UNIQUE_QUOTA_WITH_LICENSING);
  const installmentsIPVA = INSTALLMENTS.flatMap((wanted) => ofYear.filter(({ quota }) => quota === wanted));

  return {
    hasIPVADebit: true,
    hasQuotaUnica: uniqueQuotaIPVA.length > 0,
    hasQuotaUnicaComLicenciamento: Boolean(quotaUnicaComLicenciamento),
    hasInstallments: installmentsIPVA.length > 0,
    uniqueQuotaIPVA,
    quotaUnicaComLicenciamento,
    installmentsIPVA,
    allDebits: [...uniqueQuotaIPVA, ...installmentsIPVA],
  };
};
