import { members } from '@/utils/members';

export const DebitType = members('IPVA', 'DPVAT', 'MULTA', 'LICENCIAMENTO', 'DIVIDA_ATIVA', 'MULTA_RENAINF', 'ECRLV');
export const DebitGroupType = members('LICENCIAMENTO', 'CURRENT_IPVA', 'DEBITS');
/** AND: each debit is selected separately. OR: the debits are alternatives. */
export const GroupOperators = members('AND', 'OR');
export const ExtraInfoTypes = members('ALERT', 'INFO', 'WARNING', 'DISCLAIMER');

export type ExtraInfo = { type?: keyof typeof ExtraInfoTypes; title: string; description: string };

/** One debit. Amounts are in centavos. */
export type Debit = {
  id: number | string;
  type: string;
  debitType: keyof typeof DebitType;
  label: string;
  description: string;
  descriptionDetail?: string;
  amount: number;
  ano_exercicio: string;
  /**
   * For the IPVA: 0 is the whole in one payment, 1 to 5 are the instalments, 9 is the whole together with the licensing.
   */
  quota?: number;
  dueDate?: string | number;
  dueDateLabel?: string;
  dueDateStatus?: string;
  labelDueDate?: string | number;
  discountPercentage?: number;
  isOverdue?: boolean;
  isPayable: boolean;
  inProcess?: boolean;
  isRenainfError?: boolean;
  dependencies?: (number | string)[];
  exclusions?: (number | string)[];
  /** The id of the answer with this debit. */
  debits_batch_id?: number;
  extra_info?: ExtraInfo;
  ait?: string;
  aitLabel?: string;
  receita?: string;
  local?: string;
  municipio?: string;
  data_hora?: string;
  status?: string;
  guia?: string;
};

export type DebitGroup = {
  type: keyof typeof DebitGroupType;
  title: string;
  group_operator: keyof typeof GroupOperators;
  extra_info?: ExtraInfo;
  debits: Debit[];
};

type TotalPreview = {
  total: number;
  group_totals: { id: string; label: string; price: number; price_without_fee: number }[];
};

type Batch = {
  debits_groups: DebitGroup[];
  last_license_paid_year: number;
  debit_batch_id: number;
  debits_in_process: boolean;
  total_preview: TotalPreview;
  ipva_due_date: string | number;
  license_due_date: string | number;
};

/** The debits are hidden only if this is `false`. */
export type DebitsResponse = Batch & { show_debits?: boolean };

/** A service's error, with a text for the person. */
export type ServiceError = {
  code?: string;
  user_error?: { title?: string; msg?: string };
  /** The states to choose from, if the service needs the state to look up a plate. */
  extra_args?: { options?: { label: string; value: string }[] };
};

export type DebitsDTO = Batch & {
  debits: Debit[];
  showDebits: boolean;
  isLoadingDebits: boolean;
  /** The totals are those from before an order that was just placed or cancelled here. Only the app knows that. */
  isBehind?: boolean;
};

export const loadingDebits: DebitsDTO = {
  debits_groups: [],
  debits: [],
  showDebits: true,
  last_license_paid_year: 0,
  debit_batch_id: 0,
  debits_in_process: false,
  isLoadingDebits: true,
  total_preview: { total: 0, group_totals: [] },
  ipva_due_date: 0,
  license_due_date: 0,
};

export const fromGroupDebitsToFlatDebits = (groups: DebitGroup[]) => groups.flatMap((group) => group.debits);

export const fromDebitsResponseToDebitsDTO = ({ show_debits, ...batch }: DebitsResponse): DebitsDTO => ({
  ...batch,
  debits: fromGroupDebitsToFlatDebits(batch.debits_groups),
  showDebits: show_debits !== false,
  isLoadingDebits: false,
});

export const hasDebitsInProcess = (debits: Debit[]) => debits.some(({ inProcess }) => inProcess);
export const hasDebitsNotInProcess = (debits: Debit[]) => debits.some(({ inProcess }) => !inProcess);
export const hasDebitPayable = (debits: Debit[]) => debits.some(({ isPayable }) => isPayable);
