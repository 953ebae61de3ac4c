import { sendEvent } from '@/analytics/analytics';
import type { CheckoutItem } from '@/api/checkout/checkoutRecords';
import type { Debit, DebitGroup, DebitsDTO } from '@/api/debits/debits';

import type { Thunk } from '../store';
import { updateCheckoutState } from './checkout';
import {
  asInLatestDebits,
  type DebitSelection,
  excludeDebitFromDebitList,
  getPayableDebitSelection,
  hasDebit,
  includeDebitInDebitList,
  includeDependenciesInDebitsList,
} from './debitSelection';
import { calculateTotals, type CheckoutServices } from './totals';

/** Selects a debit or removes it. Returns whether other debits had to change too. */
export const toggleDebitSelectionInCheckout =
  (
    debit: Debit,
    selected: CheckoutItem[],
    services: CheckoutServices,
    groups: DebitGroup[],
  ): Thunk<Omit<DebitSelection, 'newDebitsList'>> =>
  (dispatch) => {
    const { newDebitsList, ...forced } = hasDebit(selected, debit.id)
      ? excludeDebitFromDebitList(debit, selected)
      : includeDebitInDebitList(debit, selected, groups);
    const before = totalsOf(selected, services);
    const totals = totalsOf(newDebitsList, services);

    sendEvent('CHECKOUT_CLICOU_ALTERAR_DEBITOS_SELECIONADOS', {
      PREV_DEBITS: selected.map(({ id }) => id),
      TOTAL_PREV_DEBITS: before.total,
      TOTAL_PREV_DEBITS_WITH_INTEREST: before.totalWithInterests,
      CURRENT_DEBITS: newDebitsList.map(({ id }) => id),
      TOTAL_CURRENT_DEBITS: totals.total,
      TOTAL_CURRENT_DEBITS_WITH_INTEREST: totals.totalWithInterests,
      SERVICE_PRICE: totals.serviceFee,
    });
    // The ways to pay were chosen for another selection.
    dispatch(updateCheckoutState({ debits: newDebitsList, isProposed: false, selectedPaymentMethods: [], ...totals }));
    return forced;
  };

/**
 * Brings the selection and its amounts up to date with the vehicle's latest debits. Debits that are paid or in process
 * leave it. So does the licensing if the vehicle is blocked. Debits that the others need now are added.
 */
export const keepPayableDebits =
  (
    services: CheckoutServices,
    isLicensingBlocked: boolean,
    latest: Pick<DebitsDTO, 'debits' | 'debit_batch_id'>,
  ): Thunk<void> =>
  (dispatch, getState) => {
    const { type, debits } = getState().checkout;
    if (type !== 'DEBITS') return;
    const offered = getPayableDebitSelection(latest.debits, isLicensingBlocked);
    // A debit that another order has released may be needed again. The service accepts no licensing without it.
    const payable = includeDependenciesInDebitsList(offered, asInLatestDebits(debits, offered));
    if (payable.length === debits.length && payable.every((debit, index) => debit === debits[index])) return;
    const { debit_batch_id } = latest;
    dispatch(updateCheckoutState({ debits: payable, debit_batch_id, ...totalsOf(payable, services) }));
  };

const totalsOf = (items: CheckoutItem[], services: CheckoutServices) =>
  calculateTotals(items, { fee: services.licenseService?.fee.value, services });
