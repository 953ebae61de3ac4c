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
  /** The selection from before the checkout opened. */
  checkoutDebits: CheckoutItem[];
  /** The selection from before a reload. Items that can't be paid any more aren't replaced by others. */
  keptDebits?: Pick<CheckoutItem, 'id'>[];
  debits: DebitsDTO;
  isLicensingBlocked: boolean;
  /** True if the app couldn't find out whether the licensing is blocked. Then only the person can select it. */
  isLicensingDoubtful?: boolean;
  ecrlvService?: AvailableService;
  /** The year of the last paid licensing. The digital document is for the same year. */
  year: number;
  servicesPayload?: ServicesPayload;
};

/** The first state of a checkout. The amounts follow from the items: see `prices.ts`. */
export const buildCheckoutState = (input: CheckoutBuildInput) => {
  const { checkoutType: type, debits, disabledPaymentMethods, servicesPayload = null } = input;
  const chosen = type === 'DEBITS' ? getChosenDebits(input) : undefined;
  return {
    type,
    debits: chosen ?? proposeItems(input),
    isProposed: type === 'DEBITS' && !chosen,
    debit_batch_id: debits.debit_batch_id,
    isDigitalDocument: type === 'ECRLV',
    servicesPayload,
    availablePaymentMethods: ALL_PAYMENT_METHODS.filter((method) => !disabledPaymentMethods?.includes(method)),
  };
};

const proposeItems = (input: CheckoutBuildInput): CheckoutItem[] => {
  const { checkoutType, ecrlvService, year, servicesPayload } = input;
  if (checkoutType === 'DEBITS') return proposeDebits(input);
  if (checkoutType === 'ECRLV') return ecrlvService ? [getEcrlvAsDebit(year, ecrlvService.fee.value)] : [];
  return servicesPayload ? [getServiceAsDebit(servicesPayload)] : [];
};

/** The debits that the person has already selected, if there are any. */
const getChosenDebits = ({ debits: latest, checkoutDebits, keptDebits, isLicensingBlocked }: CheckoutBuildInput) => {
  // Items from an earlier answer may no longer be unpaid.
  const selected = checkoutDebits.filter(({ debits_batch_id }) => debits_batch_id === latest.debit_batch_id);
  const chosen = getPayableDebitSelection(asInLatestDebits(keptDebits ?? selected, latest.debits), isLicensingBlocked);
  return keptDebits || chosen.length > 0 ? chosen : undefined;
};

/** Selects the licensing with the debits that it needs. Without a licensing, it selects everything that can be paid. */
const proposeDebits = ({
  debits: { debits },
  isLicensingBlocked,
  isLicensingDoubtful = false,
}: CheckoutBuildInput): Debit[] => {
  const payable = (some: Debit[]) => getPayableDebitSelection(some, isLicensingBlocked || isLicensingDoubtful);
  const licensing = payable(debits).find(isLicensing);
  return licensing
    ? payable(includeDependenciesInDebitsListBasedOnDebit(debits, licensing))
    : buildFreshDebitsList(payable(debits));
};

/** The digital vehicle document in the form of a debit. */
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
