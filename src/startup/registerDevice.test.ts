import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';
import { addPushTokenListener, type DevicePushToken, requestPermissionsAsync } from 'expo-notifications';
import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState } from 'react-native';

import { getUserDevice, setUserDevice } from '@/api/auth/userDevice';
import { signInWithCode } from '@/hooks/signIn/signInWithCode';
import { logout } from '@/store/auth/auth';
import { store } from '@/store/store';

import { registerDevice } from './registerDevice';

jest.mock('expo-tracking-transparency', () => ({
  getTrackingPermissionsAsync: async () => ({ status: 'undetermined' }),
  requestTrackingPermissionsAsync: jest.fn(async () => ({ status: 'denied' })),
  getAdvertisingIdAsync: async () => null,
}));

const sent = () => backend.requests.filter(({ path }) => path === '/update-device-token');

it('asks about tracking once an iPhone’s app is in front, and about notices after the answer', async () => {
  const answer = Promise.withResolvers<{ status: 'denied' }>();
  jest.mocked(requestTrackingPermissionsAsync).mockReturnValueOnce(answer.promise as never);
  const listen = jest.spyOn(AppState, 'addEventListener');
  AppState.currentState = 'inactive';
  const registered = registerDevice();
  await waitFor(() => expect(listen).toHaveBeenCalled());
  expect(requestTrackingPermissionsAsync).not.toHaveBeenCalled();

  listen.mock.lastCall![1]('active');
  await waitFor(() => expect(requestTrackingPermissionsAsync).toHaveBeenCalledTimes(1));
  expect(requestPermissionsAsync).not.toHaveBeenCalled();
  answer.resolve({ status: 'denied' });
  await registered;
  expect(requestPermissionsAsync).toHaveBeenCalledTimes(1);
});

it('keeps the first push token of a start, and tells the back end only of one that has changed', async () => {
  await registerDevice();
  expect(await getUserDevice()).toMatchObject({ deviceToken: 'token-do-aparelho', deviceType: 'ios' });
  expect(sent()).toHaveLength(0);

  const refresh = jest.mocked(addPushTokenListener).mock.lastCall![0] as (token: DevicePushToken) => void;
  refresh({ type: 'ios', data: 'token-novo' });
  const body = { userDevice: { deviceToken: 'token-novo', deviceType: 'ios' } };
  await waitFor(() => expect(sent()).toMatchObject([{ body }]));
  expect(await getUserDevice()).toMatchObject({ deviceToken: 'token-novo' });
});

it('tells the back end once of a token that came after the sign-in', async () => {
  const { phone } = await signIn();
  await registerDevice();
  expect(sent()).toMatchObject([{ body: { userDevice: { deviceToken: 'token-do-aparelho' } } }]);
  await registerDevice();
  expect(sent()).toHaveLength(1);

  // The token may also come while the code is being verified. That request has already sent the device without it.
  await store.dispatch(logout());
  await setUserDevice({ deviceToken: '', deviceType: 'ios', deviceLanguage: 'pt-BR' });
  backend.db.codes[phone] = '1234';
  const answer = backend.hold('/verify-code');
  const signedIn = signInWithCode('1234', phone);
  await waitFor(() => expect(backend.requests.at(-1)!.path).toBe('/verify-code'));
  await registerDevice();
  expect(sent()).toHaveLength(1);
  answer.release();
  await signedIn;
  await waitFor(() => expect(sent()).toHaveLength(2));
});
