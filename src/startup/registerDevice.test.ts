import { backend } from '@test/backend';
import { waitFor } from '@testing-library/react-native';
import { addPushTokenListener, type DevicePushToken } from 'expo-notifications';

import { getUserDevice } from '@/api/auth/userDevice';

import { registerDevice } from './registerDevice';

const sent = () => backend.requests.filter(({ path }) => path === '/update-device-token');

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
