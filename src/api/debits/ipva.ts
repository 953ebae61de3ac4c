import type { Debit, DebitsDTO } from './debits';

/** What can still be paid of one year's IPVA, by the ways to do so. The lists are there when the year has any IPVA. */
export type IpvaFromDebits = {
  hasIPVADebit: boolean;
  hasQuotaUnica?: boolean;
  hasQuotaUnicaComLicenciamento?: boolean;
  hasInstallments?: boolean;
  uniqueQuotaIPVA?: Debit[];
  /** The whole at once, together with the licensing. It isn't among `allDebits`. */
  quotaUnicaComLicenciamento?: Debit;
  /** By ascending quota. */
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
  // Nobody is invited to pay what is in an order already, nor what that order takes the place of.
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
