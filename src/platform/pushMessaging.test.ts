import { backend, sendPush } from '@test/backend';
import { waitFor } from '@testing-library/react-native';

import { pushMessaging } from './pushMessaging';

it('delivers what was sent while the service was out of reach, once and in order', async () => {
  const heard: string[] = [];
  pushMessaging.onMessage(({ topic }) => heard.push(topic));
  pushMessaging.subscribeToTopic('a');
  await waitFor(() => expect(backend.listeners.size).toBe(1));
  await sendPush('a');

  backend.faults.push({ method: 'GET', path: '/push', status: 503, times: 1 });
  pushMessaging.subscribeToTopic('b');
  await sendPush('b');
  await sendPush('of somebody else');
  await sendPush('a');

  await waitFor(() => expect(heard).toEqual(['a', 'b', 'a']), { timeout: 3000 });
});
