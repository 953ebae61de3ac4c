import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';

import { getCars, setCars } from '@/api/auth/cars';
import { getToken, getUserId } from '@/api/auth/token';
import { queryClient } from '@/api/queryClient';
import { credentialStore } from '@/platform/credentialStore';
import { getMMKVInstance } from '@/platform/fastStore';

import { selectUseCase } from '../onboarding/onboarding';
import { store } from '../store';
import { fetchUser } from '../user/actions';
import { generateSMSCode, logout, verifySMSCode } from './auth';

const PHONE = '11911112222';

const leaveTraces = async () => {
  await setCars([{ plate: 'ABC1D23', uri: 'data:application/pdf;base64,JVBERi0=' }]);
  getMMKVInstance().set('cpf', '52998224725');
  queryClient.setQueryData(['vehicle', 101], { plate: 'ABC1D23' });
};

const findTraces = async () => [
  await getCars(),
  getMMKVInstance().getString('cpf'),
  queryClient.getQueryData(['vehicle', 101]),
];

const NOTHING = [[], undefined, undefined];

const confirmCode = async (phone: string) => {
  await store.dispatch(generateSMSCode(phone));
  return store.dispatch(verifySMSCode(backend.db.codes[phone]!, phone));
};

it('signs out: nothing of the person stays on the device', async () => {
  await signIn({ plate: 'ABC1D23' });
  await leaveTraces();

  await store.dispatch(logout());

  expect([await getToken(), await getUserId()]).toEqual([null, null]);
  expect(await findTraces()).toEqual(NOTHING);
  expect(store.getState().user.user.name).toBeUndefined();
});

it('shows somebody else who signs in nothing of the person before, and keeps the way they came', async () => {
  await signIn({ plate: 'ABC1D23', cpf: '52998224725' });
  await leaveTraces();
  store.dispatch(selectUseCase('DEBITOS'));

  await confirmCode(PHONE);

  expect(await getUserId()).toBe(backend.db.users[PHONE]!.id);
  expect(await findTraces()).toEqual(NOTHING);
  const { user, auth, onboarding } = store.getState();
  expect(user.user.cpf).toBeUndefined();
  expect([auth.phone, onboarding.selectedUseCase]).toEqual([PHONE, 'DEBITOS']);
});

it('lets no late answer bring a person back who has signed out', async () => {
  await signIn({ plate: 'ABC1D23' });
  const body = { data: { phone: '1' } };
  backend.faults.push({ method: 'GET', path: '/user-with-car', status: 200, body, times: 1 });
  const answer = backend.hold('/user-with-car');
  const late = expect(store.dispatch(fetchUser())).rejects.toThrow();
  await waitFor(() => expect(backend.requests.at(-1)!.path).toBe('/user-with-car'));
  await store.dispatch(logout());
  answer.release();
  await late;
  expect(store.getState().user.user.phone).toBeUndefined();
});

it('keeps nothing that comes while a slow phone signs the person out', async () => {
  await signIn({ plate: 'ABC1D23' });
  const { deleteValue } = credentialStore;
  jest.spyOn(credentialStore, 'deleteValue').mockImplementationOnce(async (key) => {
    await store.dispatch(fetchUser());
    await deleteValue(key);
  });
  await store.dispatch(logout());
  expect(store.getState().user.user.phone).toBeUndefined();
});

it('keeps the documents of a person who only signs in again', async () => {
  const { phone } = await signIn({ plate: 'ABC1D23' });
  await leaveTraces();
  await confirmCode(phone);
  expect(await getCars()).toHaveLength(1);
});

it('sends the device without a push token, and tells a refusal from a lost connection', async () => {
  await store.dispatch(generateSMSCode(PHONE));
  await expect(store.dispatch(verifySMSCode('0000', PHONE))).rejects.toMatchObject({ response: { status: 401 } });
  expect(backend.requests.at(-1)!.body).toEqual({
    code: '0000',
    phone: PHONE,
    deviceToken: '',
    deviceType: 'ios',
    deviceLanguage: expect.any(String),
  });

  backend.faults.push({ method: 'POST', path: '/verify-code', status: 0, times: 1 });
  await expect(store.dispatch(verifySMSCode('0000', PHONE))).rejects.toMatchObject({ response: undefined });
});
