import { backend } from '@test/backend';
import { waitFor } from '@testing-library/react-native';

import { sendOutside } from './outsideService';

it('keeps one request under way however many records there are, and loses none of a slow service', async () => {
  const slow = backend.hold('/events/*');
  for (const event of [1, 2, 3]) sendOutside('braze', { event });
  sendOutside('adjust', { event: 4 });
  await waitFor(() => expect(backend.requests).toHaveLength(1));
  slow.release();

  await waitFor(() => expect(backend.events.adjust).toEqual([{ event: 4 }]));
  expect(backend.events.braze).toEqual([{ event: 1 }, { event: 2 }, { event: 3 }]);
  expect(backend.requests).toHaveLength(3);
});
