import { backend, fetchFromBackend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, waitFor } from '@testing-library/react-native';

import { getCars, setCars } from '@/api/auth/cars';
import type { Order } from '@/api/orders/order';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { deleteCrlv, fetchCrlvs } from '@/store/crlv/actions';
import { store } from '@/store/store';

import { useIsCrlvAvailableToBuy } from './useIsCrlvAvailableToBuy';

const YEAR = backend.db.debits.LIV1A00!.last_license_paid_year;
const DAY = 24 * 60 * 60 * 1000;

const orderOf = (age: number, rest: Partial<Order> = {}) => {
  const created_at = new Date(Date.now() - age * DAY).toISOString();
  const order = { id: 9, vehicle_id: 102, license_plate: 'LIV1A00', main_service: 'LICENCIAMENTO', status: 'X' };
  backend.db.orders.LIV1A00 = [{ ...order, on_going: true, created_at, ...rest }];
};
/** A gateway that can't find a service answers so. */
const fail = (path: string) => backend.faults.push({ method: 'GET', path, status: 404, times: 9 });
const block = () => void backend.db.vehicles[102]!.blocks.push({ type: 'X', title: 'X', description: 'X' });
/** With the newer rule, the service decides whether a blocked vehicle's document can be issued. Here it can. */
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
  // The offer must not appear for a moment either, while the answers arrive.
  expect(seen.includes(true)).toBe(isOffered);
});

/**
 * Asks for the list. Its answer has today's content, but arrives only when the returned function is called. Later requests
 * are answered first.
 */
const askForLateList = async () => {
  const body = backend.db.crlvs.map(({ plate, year, status }) => ({ plate, year, status }));
  const asked = () => backend.requests.filter(({ path }) => path === '/v2/me/ecrlvs').length;
  const before = asked();
  const list = backend.hold('/v2/me/ecrlvs');
  const answer = store.dispatch(fetchCrlvs());
  await waitFor(() => expect(asked()).toBe(before + 1));
  backend.holds = [];
  return async () => {
    backend.faults.push({ method: 'GET', path: '/v2/me/ecrlvs', status: 200, body, times: 1 });
    list.release();
    await answer;
  };
};

it('never goes back to a list that was asked for earlier, nor to a deleted document', async () => {
  await signIn({ plate: 'LIV1A00' });
  const documents = () => store.getState().crlv.crlvs;

  backend.db.crlvs = [];
  const answerWithNone = await askForLateList();
  backend.db.crlvs = [{ plate: 'LIV1A00', year: YEAR, status: 'UP_TO_DATE' }];
  await store.dispatch(fetchCrlvs());
  await answerWithNone();
  expect(documents()).toHaveLength(1);

  const answerWithOne = await askForLateList();
  await store.dispatch(deleteCrlv(documents()[0]!));
  await answerWithOne();
  expect(documents()).toEqual([]);
});

it('drops the device’s copies of vehicles that a good list no longer names', async () => {
  await signIn({ plate: 'LIV1A00' });
  await setCars([
    { plate: 'LIV1A00', year: YEAR - 1, uri: 'data:,' },
    { plate: 'ABC1D23', year: YEAR, uri: 'data:,' },
  ]);
  backend.db.crlvs = [{ plate: 'LIV1A00', year: YEAR, status: 'PROCESSING' }];
  for (const answer of [{ status: 500 }, { status: 200, body: {} }, { status: 200, body: [] }]) {
    backend.faults.push({ method: 'GET', path: '/v2/me/ecrlvs', times: 2, ...answer });
    await store.dispatch(fetchCrlvs()); // oxlint-disable-line no-await-in-loop
    backend.faults = [];
  }
  expect(await getCars()).toHaveLength(2);
  await store.dispatch(fetchCrlvs());
  await waitFor(async () => expect(await getCars()).toEqual([expect.objectContaining({ plate: 'LIV1A00' })]));
});

it('knows a document for deleted where only the answer got lost, or another window was faster', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  const document = { plate: 'LIV1A00', year: YEAR, status: 'UP_TO_DATE' } as const;
  await signIn({ plate: 'LIV1A00' });
  backend.faults.push({ method: 'DELETE', path: '/me/*', status: 0, times: 2 });
  await store.dispatch(deleteCrlv(document));
  backend.faults.unshift({ method: 'DELETE', path: '/me/*', status: 404, times: 1 });
  await store.dispatch(deleteCrlv(document));

  backend.db.crlvs = [document];
  await expect(store.dispatch(deleteCrlv(document))).rejects.toThrow();
  expect(store.getState().crlv.crlvs).toMatchObject([document]);
});

it('keeps the documents that it knows where their service suddenly finds none', async () => {
  backend.db.crlvs = [{ plate: 'LIV1A00', userId: 'usuario-de-teste', year: YEAR, status: 'UP_TO_DATE' }];
  await signIn({ plate: 'LIV1A00' });
  await store.dispatch(fetchCrlvs());
  backend.faults.push({ method: 'GET', path: '/v2/me/ecrlvs', status: 204, times: 1 });
  await store.dispatch(fetchCrlvs());
  expect(store.getState().crlv.crlvs).toHaveLength(1);
});
