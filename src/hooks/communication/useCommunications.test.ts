import { backend, sendPush } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';

import { communicationsApi } from '@/api/communication/communicationsApi';

import { useCommunications } from './useCommunications';

it('gives the new communication until it was read, and the next one when a message announces it', async () => {
  const { phone } = await signIn();
  backend.db.communications = [{ id: 'ipva', title: 'O IPVA chegou', readBy: [] }];
  const { result } = await openHook(useCommunications);
  await waitFor(() => expect(result.current.data).toEqual({ id: 'ipva', title: 'O IPVA chegou' }));

  await communicationsApi.setCommunicationAsViewed('ipva');
  await sendPush(`communication-${phone}-user`);
  await waitFor(() => expect(result.current.data).toEqual({}));

  backend.db.communications.push({ id: 'crlv', readBy: [] });
  await sendPush(`communication-${phone}-user`);
  await waitFor(() => expect(result.current.data.id).toBe('crlv'));
});
