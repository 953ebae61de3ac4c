import { backend, fetchFromBackend } from '@test/backend';

import type { User } from './seed/seed';
import { makeToken } from './signedIn';

const vehicleOf = (plate: string) =>
  Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate)!;
const debitsOf = (plate: string) => backend.db.debits[plate]!.debits_groups.flatMap(({ debits }) => debits);

const ana: User = { id: 'ana', phone: '11911111111', vehicleIds: [] };

beforeEach(() => {
  const vehicleIds = ['ABC1D23', 'IPV5A16', 'GOI8A19', 'BLQ2B02'].map((plate) => vehicleOf(plate).id);
  backend.db.users = { [ana.phone]: { ...ana, vehicleIds } };
});

const DOCUMENT = { debitType: 'ECRLV', amount: 990, description: 'CRLV DIGITAL' };

/** An order by Pix in the oldest form, with the prices of the debits. */
const order = async (plate: string, ids: number[], changes: Changes = {}) => {
  const debits = ids.map((id) => debitsOf(plate).find((debit) => debit.id === id)!);
  const items = [...debits, ...(changes.sellsDocument ? [DOCUMENT] : [])];
  const sum = items.reduce((total, { amount }) => total + Number(amount), 0);
  const fee = items.some(({ debitType }) => debitType === 'LICENCIAMENTO') ? 3990 : 0;
  const answer = await fetchFromBackend('/checkout/payment', {
    method: 'POST',
    headers: { Authorization: `Bearer ${makeToken(ana.id)}` },
    body: JSON.stringify({
      uuid: changes.uuid ?? String(Math.random()),
      payment_method_id: 'PIX',
      transaction_amount: (changes.total ?? sum + fee) / 100,
      additional_info: { items },
      payer: {},
      car: { id: vehicleOf(plate).id },
    }),
  });
  const { error, response } = (await answer.json()) as { error?: { code: string; name: string }; response?: object };
  return error ? (error.name ?? error.code) : response;
};

type Changes = { total?: number; uuid?: string; sellsDocument?: boolean };

const orders = () =>
  Object.values(backend.db.orders)
    .flat()
    .filter(({ userId }) => userId === 'ana');

it.each<[string, Parameters<typeof order>, string]>([
  ['at another price', ['ABC1D23', [4], { total: 1 }], 'PRICE_CHANGED'],
  ['of one debit twice', ['ABC1D23', [4, 4]], 'INVALID_SELECTION'],
  ['of the whole IPVA and an instalment of it', ['IPV5A16', [161, 162]], 'INVALID_SELECTION'],
  ['of a licensing without what has to be paid along', ['ABC1D23', [1]], 'INVALID_SELECTION'],
  ['for somebody else’s vehicle', ['MUL4T04', [11]], 'NOT_FOUND'],
  ['of a document that nobody can issue', ['GOI8A19', [], { sellsDocument: true }], 'NO_DOCUMENT'],
  ['of nothing', ['ABC1D23', []], 'NO_ITEMS'],
])('takes no order %s', async (_, request, code) => {
  expect(await order(...request)).toBe(code);
  expect(orders()).toEqual([]);
});

it('makes one order of an attempt that is sent twice, and none of what is in an order already', async () => {
  const first = await order('ABC1D23', [4], { uuid: 'a' });
  expect(await order('ABC1D23', [4], { uuid: 'a' })).toEqual(first);
  expect(await order('ABC1D23', [4], { uuid: 'b' })).toBe('IN_PROCESS');
  expect(orders()).toHaveLength(1);
});

it('sells a vehicle’s document once', async () => {
  expect(await order('ABC1D23', [], { sellsDocument: true })).toMatchObject({ order: { main_service: 'ECRLV' } });
  expect(await order('ABC1D23', [], { sellsDocument: true })).toBe('IN_PROCESS');
});

it('licenses a blocked vehicle only for who was told that no document comes of it', async () => {
  expect(await order('BLQ2B02', [21])).toBe('VehicleHasBlocksButAllowLicenciamentoSemEcrlvError');
  expect(await order('BLQ2B02', [21])).toMatchObject({ order: { main_service: 'LICENCIAMENTO' } });
});

it('has nobody pay the instalments of an IPVA that is being paid at once', async () => {
  const payable = () =>
    debitsOf('IPV5A16')
      .filter(({ debitType, isPayable, inProcess }) => debitType === 'IPVA' && isPayable && !inProcess)
      .map(({ id }) => id);
  const whole = [161, 162, 163, 164, 165, 166];
  expect(payable()).toEqual(whole);
  await order('IPV5A16', [161]);
  expect(payable()).toEqual([]);
  expect(await order('IPV5A16', [162])).toBe('PRICE_CHANGED');

  const move = (name: string) => fetchFromBackend(`/_local/orders/${orders()[0]!.id}/${name}`, { method: 'POST' });
  await move('cancel');
  expect(payable()).toEqual(whole);
  await order('IPV5A16', [161]);
  await move('conclude');
  expect(debitsOf('IPV5A16').some(({ debitType }) => debitType === 'IPVA')).toBe(false);
});
