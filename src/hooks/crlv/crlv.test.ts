import { backend, fetchFromBackend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, waitFor } from '@testing-library/react-native';

import type { Order } from '@/api/orders/order';
import { deleteCrlv, fetchCrlvs } from '@/store/crlv/crlv';
import { store } from '@/store/store';

import { useIsCrlvAvailableToBuy } from './useIsCrlvAvailableToBuy';

const YEAR = backend.db.debits.LIV1A00!.last_license_paid_year;
const DAY = 24 * 60 * 60 * 1000;

const orderOf = (age: number, rest: Partial<Order> = {}) => {
  const created_at = new Date(Date.now() - age * DAY).toISOString();
  const order = { id: 9, vehicle_id: 102, license_plate: 'LIV1A00', main_service: 'LICENCIAMENTO', status: 'X' };
  backend.db.orders.LIV1A00 = [{ ...order, on_going: true, created_at, ...rest }];
};
const fail = (path: string) => backend.faults.push({ method: 'GET', path, status: 403, times: 9 });
const block = () => void backend.db.vehicles[102]!.blocks.push({ type: 'X', title: 'X', description: 'X' });
/** With the newer rule the service says whether a blocked vehicle's document can be issued: here it can. */
const issueToBlocked = async () => {
  await setRemoteValues({ test_ab_nova_regra_de_bloqueio_do_licenciamento: true });
  const services = await fetchFromBackend('/_local/faults', {
    method: 'POST',
    body: JSON.stringify({
      method: 'GET',
      path: '/v3/services/102',
      status: 200,
      body: [{ type: 'ECRLV', status: 'AVAILABLE', fee: { label: '', value: 990 } }],
      times: 9,
    }),
  });
  expect(services.status).toBe(200);
  block();
};

it.each<[string, boolean, () => unknown]>([
  ['a vehicle without a document', true, () => undefined],
  ['one that is being licensed', false, () => orderOf(19)],
  ['one whose licensing has taken too long', true, () => orderOf(21)],
  ['one whose IPVA is being paid', true, () => orderOf(1, { main_service: 'IPVA' })],
  [
    'one whose owner has the document of another',
    false,
    () => (backend.db.crlvs = [{ plate: 'ABC1D23', userId: 'usuario-de-teste', year: YEAR, status: 'UP_TO_DATE' }]),
  ],
  ['a blocked one', false, block],
  ['a blocked one that the service issues it to', true, issueToBlocked],
  ['one whose last licensing nobody knows', false, () => (backend.db.debits.LIV1A00!.last_license_paid_year = 0)],
  ['one whose orders are unknown', false, () => fail('/orders')],
  ['one whose documents are unknown', false, () => fail('/v2/me/ecrlvs')],
  ['one whose blocks are unknown', false, () => fail('/v2/vehicle/id/*')],
  ['one whose licensing is unknown', false, () => fail('/v3/vehicle/*')],
])('offers the document of %s: %s', async (_, isOffered, prepare) => {
  await prepare();
  await signIn({ plate: 'LIV1A00' });
  const seen: boolean[] = [];
  await openHook(() => seen.push(useIsCrlvAvailableToBuy()));
  const asked = ['/orders', '/v2/me/ecrlvs', '/v2/vehicle/id/102/restrictions', '/v3/vehicle/102/situation'];
  await waitFor(() => expect(backend.requests.map(({ path }) => path)).toEqual(expect.arrayContaining(asked)));
  await act(() => new Promise((done) => setTimeout(done, 50)));
  await waitFor(() => expect(seen.at(-1)).toBe(isOffered));
  // Not for a moment either, while the answers come in.
  expect(seen.includes(true)).toBe(isOffered);
});

it('never goes back to a list that was asked for earlier, nor to a deleted document', async () => {
  backend.db.crlvs = [{ plate: 'LIV1A00', year: YEAR, status: 'UP_TO_DATE' }];
  const late = { method: 'GET', path: '/v2/me/ecrlvs', status: 200, delayMs: 50, times: 1 };
  await signIn({ plate: 'LIV1A00' });
  const documents = () => store.getState().crlv.crlvs;

  backend.faults.push({ ...late, body: [] });
  const former = store.dispatch(fetchCrlvs());
  await store.dispatch(fetchCrlvs());
  await former;
  expect(documents()).toHaveLength(1);

  backend.faults.push({ ...late, body: documents() });
  const before = store.dispatch(fetchCrlvs());
  await store.dispatch(deleteCrlv(documents()[0]!));
  await before;
  expect(documents()).toEqual([]);
});

it('knows a document for deleted where only the answer got lost', async () => {
  const document = { plate: 'LIV1A00', year: YEAR, status: 'UP_TO_DATE' } as const;
  await signIn({ plate: 'LIV1A00' });
  backend.faults.push({ method: 'DELETE', path: '/me/*', status: 0, times: 2 });
  await store.dispatch(deleteCrlv(document));

  backend.db.crlvs = [document];
  await expect(store.dispatch(deleteCrlv(document))).rejects.toThrow();
  expect(store.getState().crlv.crlvs).toMatchObject([document]);
});
