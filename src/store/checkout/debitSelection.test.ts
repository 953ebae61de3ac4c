import type { Debit, DebitGroup } from '@/api/debits/debits';

import {
  buildFreshDebitsList,
  excludeDebitFromDebitList,
  getPayableDebitSelection,
  includeDebitInDebitList,
  includeDependenciesInDebitsListBasedOnDebit,
} from './debitSelection';

const debit = (id: Debit['id'], rest: Partial<Debit> = {}) =>
  ({ id, debitType: 'MULTA', isPayable: true, amount: 100, ...rest }) as Debit;

/** The licensing needs the single quota and a fine. The single quota rules out the instalments. */
const vehicle = [
  debit(1, { debitType: 'LICENCIAMENTO', dependencies: ['10', 20, 99] }),
  debit(10, { debitType: 'IPVA', exclusions: ['11', '12'] }),
  debit(11, { debitType: 'IPVA', exclusions: [10] }),
  debit(12, { debitType: 'IPVA', exclusions: [10] }),
  debit('20', { isRenainfError: true }),
  debit(21),
  debit(22, { inProcess: true }),
  debit(23, { dependencies: [22, 24] }),
  debit(24, { isPayable: false }),
];
const groups = [{ debits: vehicle.slice(0, 3) }, { debits: vehicle.slice(3) }] as DebitGroup[];
const of = (...ids: number[]) => ids.map((id) => vehicle.find((one) => String(one.id) === String(id))!);

it.each([
  ['a debit alone', 21, [], [21], false, false],
  ['what it needs, without what that rules out', 1, [11], [1, 10, 20], true, true],
  ['nothing twice', 1, [20, 10], [20, 10, 1], true, true],
  ['an alternative in the place of the other', 11, [21, 10], [21, 11], false, false],
  ['an alternative, without what needed the other', 11, [21, 1, 10, 20], [21, 20, 11], true, true],
  ['nothing that is being paid', 22, [21], [21], false, false],
  ['a debit whose needs are being paid already, or can’t be paid here', 23, [], [23], true, false],
])('selects %s', (_, id, selected, expected, isForced, isRenainfForce) => {
  expect(includeDebitInDebitList(of(id)[0]!, of(...selected), groups)).toEqual({
    newDebitsList: of(...expected),
    hadToForceAnotherDebitToToggle: isForced,
    isRenainfForce,
  });
});

it.each([
  ['a debit alone', 21, [1, 10, 20, 21], [1, 10, 20], false],
  ['a debit with what needs it', 10, [1, 10, 20], [20], true],
])('takes out %s', (_, id, selected, expected, isForced) => {
  expect(excludeDebitFromDebitList(of(id)[0]!, of(...selected))).toEqual({
    newDebitsList: of(...expected),
    hadToForceAnotherDebitToToggle: isForced,
    isRenainfForce: false,
  });
});

it('begins with the first of two alternatives, and with no debit that only the office takes', () => {
  const fresh = buildFreshDebitsList([debit(5, { isPayable: false, exclusions: [10] }), ...of(10, 11, 21)]);
  expect(fresh).toEqual(of(10, 21));
});

it('follows needs down the list, as far as they can be paid', () => {
  const [first, second, third] = [debit(1, { dependencies: [2, 22] }), debit('2', { dependencies: ['3'] }), debit(3)];
  const all = [third, first, second, debit(3), ...of(22)];
  expect(includeDependenciesInDebitsListBasedOnDebit(all, first)).toEqual([first, second, debit(3)]);
});

it.each([
  [false, [1, 21]],
  [true, [21]],
])('can pay the licensing of a vehicle unless it is blocked: %s', (isBlocked, expected) => {
  expect(getPayableDebitSelection([...of(1, 21, 22), debit(5, { isPayable: false })], isBlocked)).toEqual(
    of(...expected),
  );
});
