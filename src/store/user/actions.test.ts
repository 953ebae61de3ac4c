import { backend } from '@test/backend';
import { signIn } from '@test/mount';

import { store } from '../store';
import { fetchUser, saveUserCpf, updateUser } from './actions';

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

it('takes an answer without a record for no change, and a saved CPF for no new record', async () => {
  const { user } = store.getState().user;
  fail('GET', '/user-with-car', 200, {});
  await store.dispatch(fetchUser());
  await store.dispatch(saveUserCpf('52998224725'));
  expect(store.getState().user.user).toEqual(user);
});
