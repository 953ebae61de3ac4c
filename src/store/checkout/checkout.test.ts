import { backend } from '@test/backend';

import type { Debit, DebitGroup } from '@/api/debits/debits';
import { asyncStore } from '@/platform/asyncStore';

import { store } from '../store';
import { checkoutInitialState, rehydrateState, resetCheckoutState, updateCheckoutState } from './checkout';
import { keepPayableDebits, toggleDebitSelectionInCheckout } from './toggleDebitSelectionInCheckout';

const checkout = () => store.getState().checkout;
const card = { cardLastDigits: '4242', userPhone: '11987654321', mainCard: true };

it('merges records, replaces lists, and changes nothing that somebody else holds', () => {
  store.dispatch(
    updateCheckoutState({ tokenCardData: { selectedTokenizedCard: card, tokenizeCard: true }, installments: [3, 10] }),
  );
  const before = checkout();

  store.dispatch(updateCheckoutState({ tokenCardData: { isUsingTokenizedCard: false, tokenizeCard: undefined } }));
  store.dispatch(updateCheckoutState({ installments: [1] }));

  expect(checkout()).toMatchObject({
    installments: [1],
    tokenCardData: { selectedTokenizedCard: card, isUsingTokenizedCard: false, tokenizeCard: undefined },
  });
  expect(before).toMatchObject({ installments: [3, 10], tokenCardData: { tokenizeCard: true } });

  store.dispatch({ type: 'FETCH_CRLV_START' });
  store.dispatch(resetCheckoutState());
  expect(checkout()).toEqual(checkoutInitialState);
  expect(checkout()).not.toHaveProperty('fromCta');
});

it.each([
  ['what was kept, without the card', '{"total":700,"creditcardForm":{"number":"4242"}}', 700],
  ['nothing of an empty record', '{}', 0],
  ['nothing of a broken one', '{', 0],
])('takes up %s', async (_, kept, total) => {
  await asyncStore.set('CHECKOUT_STATE', kept);
  await store.dispatch(rehydrateState());
  expect(checkout()).toEqual({ ...checkoutInitialState, total });
});

describe('with the debits of a vehicle', () => {
  const groups = () => backend.db.debits.ABC1D23!.debits_groups;
  const find = (id: number) =>
    groups()
      .flatMap(({ debits }) => debits)
      .find((debit) => debit.id === id)!;
  const services = {
    licenseService: { type: 'LICENCIAMENTO', status: 'AVAILABLE', fee: { label: '', value: 3990 } },
  } as const;
  const toggle = (debit: Debit, all: DebitGroup[] = groups()) =>
    store.dispatch(toggleDebitSelectionInCheckout(debit, checkout().debits, services, all));

  it('selects and takes out, and keeps the totals to the centavo', () => {
    expect(toggle(find(4))).toEqual({ hadToForceAnotherDebitToToggle: false, isRenainfForce: false });
    expect(checkout()).toMatchObject({ total: 13_016, serviceFee: 0 });

    expect(toggle(find(1)).hadToForceAnotherDebitToToggle).toBe(true);
    expect(checkout().debits.map(({ id }) => id)).toEqual([4, 1, 2, 3]);
    expect(checkout()).toMatchObject({ total: 115_502, totalWithInterests: 115_502, serviceFee: 3990 });

    expect(toggle({ ...find(2), id: '2' }).hadToForceAnotherDebitToToggle).toBe(true);
    expect(checkout().debits.map(({ id }) => id)).toEqual([4]);
    expect(checkout()).toMatchObject({ total: 13_016, serviceFee: 0 });
  });

  it('follows what can still be paid, and what it costs by now', () => {
    const keep = (isBlocked: boolean, debits = groups().flatMap((group) => group.debits)) =>
      store.dispatch(keepPayableDebits(services, isBlocked, { debits, debit_batch_id: 5002 }));
    toggle(find(1));
    keep(false);
    expect(checkout()).toMatchObject({ total: 115_502, debit_batch_id: null });

    keep(true);
    expect(checkout().debits.map(({ id }) => id)).toEqual([2, 3, 4]);
    expect(checkout()).toMatchObject({ total: 95_490, serviceFee: 0 });

    // Meanwhile one debit was paid, one is being paid and one has grown.
    keep(true, [
      { ...find(3), amount: 42_000 },
      { ...find(4), inProcess: true },
    ]);
    expect(checkout()).toMatchObject({ debits: [{ id: 3 }], total: 42_000, debit_batch_id: 5002 });
  });

  it('keeps no licensing without what it needs by now', () => {
    const keep = (isFineInProcess: boolean) => {
      const debits = [1, 2, 3].map(find).concat({ ...find(4), inProcess: isFineInProcess });
      store.dispatch(keepPayableDebits(services, false, { debits, debit_batch_id: 5001 }));
      return checkout().debits.map(({ id }) => id);
    };
    toggle(find(1));
    expect(keep(true)).toEqual([1, 2, 3]);
    // The other order, which paid the fine, was cancelled.
    expect(keep(false)).toEqual([1, 2, 3, 4]);
  });
});
