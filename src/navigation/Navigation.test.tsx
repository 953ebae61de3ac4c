import { backend } from '@test/backend';
import { mount } from '@test/mount';
import { screen, waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';

it('tells the session recording of the screen that the app opens on, too', async () => {
  await mount('LoginPhone');
  await screen.findByText('Qual o número do seu celular?');
  await sendWaitingEvents();

  await waitFor(() => expect(backend.events.uxcam).toMatchObject([{ screen: 'Cadastrar celular - Onboarding' }]));
});
