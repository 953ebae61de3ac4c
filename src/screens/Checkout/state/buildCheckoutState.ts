import {
  ALL_PAYMENT_METHODS,
  type CheckoutItem,
  type CheckoutPaymentMethod,
  type CheckoutType,
  type ServicesPayload,
} from '@/api/checkout/checkoutRecords';
import type { Debit, DebitsDTO } from '@/api/debits/debits';
import type { AvailableService } from '@/api/services/vehicleServices';
import {
  asInLatestDebits,
  buildFreshDebitsList,
  getPayableDebitSelection,
  includeDependenciesInDebitsListBasedOnDebit,
  isLicensing,
} from '@/store/checkout/debitSelection';

export type CheckoutBuildInput = {
  checkoutType: CheckoutType;
  disabledPaymentMethods?: CheckoutPaymentMethod[];
  /** What was selected before the checkout opened. */
  checkoutDebits: CheckoutItem[];
  debits: DebitsDTO;
  isLicensingBlocked: boolean;
  /** Nobody knows yet whether it is blocked: then the person alone selects it. */
  isLicensingUnknown?: boolean;
  ecrlvService?: AvailableService;
  /** Of the last licensing paid: the digital document is that year's. */
  year: number;
  servicesPayload?: ServicesPayload;
};

/** What a checkout begins with. Its amounts follow from the items: see `prices.ts`. */
export const buildCheckoutState = (input: CheckoutBuildInput) => ({
  type: input.checkoutType,
  debits: buildItems(input),
  debit_batch_id: input.debits.debit_batch_id,
  isDigitalDocument: input.checkoutType === 'ECRLV',
  servicesPayload: input.servicesPayload ?? null,
  availablePaymentMethods: getAvailablePaymentMethods(input.disabledPaymentMethods),
});

const buildItems = (input: CheckoutBuildInput): CheckoutItem[] => {
  const { checkoutType, debits, checkoutDebits, ecrlvService, year, servicesPayload } = input;
  if (checkoutType === 'DEBITS') {
    // Items of an earlier answer may no longer be what is owed.
    const selected = checkoutDebits.filter(({ debits_batch_id }) => debits_batch_id === debits.debit_batch_id);
    return getDebitsCheckoutFromDebits(debits.debits, selected, input);
  }
  if (checkoutType === 'ECRLV') return ecrlvService ? [getEcrlvAsDebit(year, ecrlvService.fee.value)] : [];
  return servicesPayload ? [getServiceAsDebit(servicesPayload)] : [];
};

const getAvailablePaymentMethods = (disabled: CheckoutPaymentMethod[] = []) =>
  ALL_PAYMENT_METHODS.filter((method) => !disabled.includes(method));

/** What was selected before; else the licensing with what it needs; else all that can be paid. */
const getDebitsCheckoutFromDebits = (
  debits: Debit[],
  selected: CheckoutItem[],
  { isLicensingBlocked, isLicensingUnknown = false }: CheckoutBuildInput,
): Debit[] => {
  const kept = getPayableDebitSelection(asInLatestDebits(selected, debits), isLicensingBlocked);
  const payable = (some: Debit[]) => getPayableDebitSelection(some, isLicensingBlocked || isLicensingUnknown);
  if (kept.length > 0) return kept;
  const licensing = payable(debits).find(isLicensing);
  return licensing
    ? payable(includeDependenciesInDebitsListBasedOnDebit(debits, licensing))
    : buildFreshDebitsList(payable(debits));
};

/** The digital vehicle document, as if it were a debit. */
const getEcrlvAsDebit = (year: number, amount: number): CheckoutItem => ({
  paid: false,
  description: `CRLV DIGITAL [${year}]`,
  label: 'ecrlv',
  local: 'N/A',
  type: 'ecrlv',
  amount,
  debitType: 'ECRLV',
  ano_exercicio: String(year),
});

const getServiceAsDebit = ({ description, label, type, price, carenciaTestAB }: ServicesPayload): CheckoutItem => ({
  paid: false,
  description,
  label,
  local: 'N/A',
  type,
  amount: price,
  debitType: 'SERVICE',
  carenciaTestAB,
});
