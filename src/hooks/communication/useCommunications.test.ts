import { backend, sendPush } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { markCommunicationAsRead, useCommunications } from './useCommunications';

it('gives the new communication until it was read, and the next one when a message announces it', async () => {
  const { phone } = await signIn();
  backend.db.communications.ipva = { title: 'O IPVA chegou' };
  const { result } = await openHook(useCommunications);
  await waitFor(() => expect(result.current.data).toEqual({ id: 'ipva', title: 'O IPVA chegou' }));

  await act(() => markCommunicationAsRead('ipva'));
  await waitFor(() => expect(result.current.data).toEqual({}));

  backend.db.communications.crlv = {};
  await sendPush(`communication-${phone}-user`);
  await waitFor(() => expect(result.current.data.id).toBe('crlv'));
});
