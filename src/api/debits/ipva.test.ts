import type { Debit, DebitGroup, DebitsDTO } from './debits';
import { getPaymentMethodAvailableForDebitBatch } from './getPaymentMethodAvailableForDebitBatch';
import { getCurrentIPVAFromDebits, type IpvaFromDebits } from './ipva';
import {
  hasAllOverdueIpva,
  hasAtLeastOneOpenedAndOneOverdueInstallment,
  hasFirstInstallmentAndQuotaUnicaOpened,
  hasInstallmentByQuota,
  hasOpenedInstallments,
  hasOverdueInstallmentByQuota,
  hasOverdueUniqueQuota,
  hasSecondOrMoreInstallment,
  hasSecondOrMoreOverdueInstallments,
  hasSomeOverdueInstallment,
} from './ipvaPredicates';

const quota = (number: number, rest: Partial<Debit> = {}) =>
  ({ id: 100 + number, quota: number, ano_exercicio: '2026', ...rest }) as Debit;

const overdue = { isOverdue: true };

const ipvaOf = (...debits: Debit[]) =>
  getCurrentIPVAFromDebits({ debits_groups: [{ type: 'CURRENT_IPVA', debits } as DebitGroup] }, 2026);

it('splits a year by the ways to pay it', () => {
  const [whole, withLicensing, first, second, third] = [quota(0), quota(9), quota(1), quota(2), quota(3)];
  expect(ipvaOf(third, quota(2, { ano_exercicio: '2025' }), first, withLicensing, whole, second)).toEqual({
    hasIPVADebit: true,
    hasQuotaUnica: true,
    hasQuotaUnicaComLicenciamento: true,
    hasInstallments: true,
    uniqueQuotaIPVA: [whole],
    quotaUnicaComLicenciamento: withLicensing,
    installmentsIPVA: [first, second, third],
    allDebits: [whole, first, second, third],
  });
});

it('leaves out what is in an order already, and what that takes the place of', () => {
  expect(ipvaOf(quota(0, { inProcess: true }), quota(1, { isPayable: false }))).toEqual({ hasIPVADebit: false });
});

it.each([
  ['no debits', undefined, 2026],
  ['no groups', { debits_groups: [] as DebitGroup[] }, 2026],
  ['another year', { debits_groups: [{ type: 'CURRENT_IPVA', debits: [quota(1)] }] } as DebitsDTO, 2025],
  ['no year', { debits_groups: [{ type: 'CURRENT_IPVA', debits: [quota(1)] }] } as DebitsDTO, undefined],
])('finds no IPVA in %s', (_, debits, year) => {
  expect(getCurrentIPVAFromDebits(debits, year)).toEqual({ hasIPVADebit: false });
});

it.each<[(ipva: IpvaFromDebits) => boolean, Debit[], boolean]>([
  [hasOpenedInstallments, [quota(0), quota(2, overdue), quota(3)], true],
  [hasOpenedInstallments, [quota(0), quota(1), quota(2)], false],
  [hasOpenedInstallments, [quota(0)], false],
  [hasOpenedInstallments, [quota(2, overdue)], false],
  [hasSomeOverdueInstallment, [quota(0, overdue), quota(2)], false],
  [hasSomeOverdueInstallment, [quota(1), quota(2, overdue)], true],
  [hasOverdueUniqueQuota, [quota(0, overdue)], true],
  [hasOverdueUniqueQuota, [quota(0), quota(1, overdue)], false],
  [hasAtLeastOneOpenedAndOneOverdueInstallment, [quota(1, overdue), quota(2)], true],
  [hasAtLeastOneOpenedAndOneOverdueInstallment, [quota(0), quota(1, overdue)], false],
  [hasSecondOrMoreOverdueInstallments, [quota(1, overdue), quota(2)], false],
  [hasSecondOrMoreOverdueInstallments, [quota(3, overdue)], true],
  [hasAllOverdueIpva, [quota(0, overdue), quota(1, overdue)], true],
  [hasAllOverdueIpva, [quota(0), quota(1, overdue)], false],
  [hasAllOverdueIpva, [], true],
  [hasFirstInstallmentAndQuotaUnicaOpened, [quota(0), quota(1)], true],
  [hasFirstInstallmentAndQuotaUnicaOpened, [quota(0, overdue), quota(1)], false],
  [hasSecondOrMoreInstallment, [quota(1)], false],
  [hasSecondOrMoreInstallment, [quota(2)], true],
])('answers %p: case %#', (predicate, debits, expected) => {
  expect(predicate(ipvaOf(...debits))).toBe(expected);
});

it('finds one instalment by its number', () => {
  const ipva = ipvaOf(quota(0), quota(2), quota(3, overdue));
  expect([0, 1, 2].map((number) => hasInstallmentByQuota(ipva, number))).toEqual([false, false, true]);
  expect([2, 3].map((number) => hasOverdueInstallmentByQuota(ipva, number))).toEqual([false, true]);
});

const options = ['CARTAO', 'PIX', 'BOLETO', 'PIX'];

it.each([
  ['some', [{ id: 101, forbiddenPaymentMethods: ['PIX', 'BOLETO'] }], options, ['CARTAO']],
  [
    'all that only the quota with the licensing forbids',
    [{ id: 109, forbiddenPaymentMethods: ['PIX'] }],
    options,
    ['CARTAO', 'PIX', 'BOLETO'],
  ],
  [
    'none where each is forbidden for some debit',
    [
      { id: 101, forbiddenPaymentMethods: ['PIX', 'BOLETO'] },
      { id: 102, forbiddenPaymentMethods: ['CARTAO'] },
    ],
    options,
    [],
  ],
  ['none without an answer', [], options, []],
  ['none without options of the state', [{ id: 101, forbiddenPaymentMethods: [] }], undefined, []],
])('offers %s of the payment methods', (_, forbidden, stateOptions, expected) => {
  const ipva = ipvaOf(quota(1, { id: '101' }), quota(2), quota(9));
  expect(getPaymentMethodAvailableForDebitBatch(ipva, forbidden, stateOptions)).toEqual({
    hasPaymentMethodAvailable: expected.length > 0,
    availablePaymentMethods: expected,
  });
});
