import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { waitFor } from '@testing-library/react-native';

import { logEvent, sendEveryEvent } from '@/analytics/analytics';

import { decideRoute } from './decideRoute';

it('has the first events go in their order, under who is signed in, and where the remote events map says', async () => {
  await signIn({ phone: '11987654321' });
  await setRemoteValues({
    events_map: {
      FIRST_OPEN: { label: 'Abriu', providers: ['tarvio'] },
      VISUALIZOU_A_HOME: { label: 'Viu a home', providers: ['tarvio', 'amplitude', 'braze'] },
    },
  });

  await decideRoute();
  logEvent('VISUALIZOU_A_HOME');
  await sendEveryEvent();

  const user = { id: 'usuario-de-teste', phone: '11987654321' };
  const event = { event: 'Viu a home', userId: '11987654321' };
  await waitFor(() =>
    expect(backend.events).toMatchObject({
      tarvio: [
        { name: 'Abriu', user },
        { name: 'Viu a home', user },
      ],
      amplitude: expect.arrayContaining([expect.objectContaining(event)]),
      braze: expect.arrayContaining([
        expect.objectContaining(event),
        expect.objectContaining({ profile: { firstName: 'Maria' } }),
      ]),
    }),
  );
});
