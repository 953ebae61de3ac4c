import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';

import { savePlateApi } from '@/api/plate/savePlateApi';

import { deleteDriversLicense } from '../driverLicense/actions';
import { store } from '../store';
import { fetchUser, saveUser, saveUserCpf, updateUser, verifyUser } from './actions';

const fail = (method: string, path: string, status: number, body?: unknown) =>
  backend.faults.push({ method, path, status, body, times: 1 });

beforeEach(() => signIn({ plate: 'ABC1D23' }));

it('keeps an update that was saved when the refetch after it fails', async () => {
  fail('GET', '/user-with-car', 500);
  await expect(store.dispatch(updateUser({ name: 'Ana' }, undefined, true))).resolves.toEqual({ name: 'Ana' });
  expect(store.getState().user).toMatchObject({ isLoadingUser: false, isLoadingCnh: false, user: { name: 'Ana' } });
});

it('leaves the person as they were when the update fails, and hands on what the service said', async () => {
  const body = { name: 'DriversLicenseError', data: { retryable: true } };
  fail('POST', '/v2/user', 422, body);
  await expect(store.dispatch(updateUser({ cpf: '52998224725' }))).rejects.toMatchObject({ response: { data: body } });
  expect(store.getState().user).toMatchObject({ isLoadingCnh: false, user: { name: 'Maria Souza' } });
  expect(store.getState().user.user.cpf).toBeUndefined();
});

it('keeps what it knows about a field that was saved without a value', async () => {
  await store.dispatch(saveUser({ name: undefined, email: 'maria@exemplo.com' }));
  await store.dispatch(fetchUser());
  expect(store.getState().user.user).toMatchObject({ name: 'Maria Souza', email: 'maria@exemplo.com' });
});

it('takes an answer without a record for no change, and a saved CPF for no new record', async () => {
  const { user } = store.getState().user;
  fail('GET', '/user-with-car', 200, {});
  await store.dispatch(fetchUser());
  await store.dispatch(saveUserCpf('52998224725'));
  expect(store.getState().user.user).toEqual(user);
});

const changeVehicle = async () => {
  await savePlateApi.saveLicensePlate({ plate: 'MUL4T04' });
  await store.dispatch(fetchUser());
};
const MOTORCYCLE = { lastPlate: 'MUL4T04' };

it.each([
  ['another vehicle', () => store.dispatch(fetchUser()), changeVehicle, MOTORCYCLE],
  ['another vehicle', () => store.dispatch(verifyUser()), changeVehicle, MOTORCYCLE],
  ['another vehicle', () => store.dispatch(saveUser({ name: 'Ana' })), changeVehicle, { ...MOTORCYCLE, name: 'Ana' }],
  [
    'another name',
    () => store.dispatch(fetchUser()),
    () => store.dispatch(updateUser({ name: 'Ana' })),
    { name: 'Ana' },
  ],
  ['no licence', () => store.dispatch(fetchUser()), () => store.dispatch(deleteDriversLicense()), { cpf: undefined }],
])('keeps %s that was saved while an older record was on its way', async (_, ask, change, expected) => {
  await signIn({ plate: 'ABC1D23', lastPlate: 'ABC1D23', cpf: '52998224725' });
  const { user } = store.getState().user;
  const { release } = backend.hold('*');
  backend.requests = [];
  const late = ask();
  await waitFor(() => expect(backend.requests).toHaveLength(1));
  backend.holds = [];
  await change();
  const { method, path } = backend.requests[0]!;
  backend.faults.push({ method, path, status: 200, body: { data: user, user, userData: user }, times: 1 });
  release();
  await late;
  expect(store.getState().user.user).toMatchObject(expected);
});
