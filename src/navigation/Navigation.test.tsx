import { backend } from '@test/backend';
import { mount } from '@test/mount';
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';

it('tells the session recording of the screen that the app opens on, too', async () => {
  await mount('LoginPhone');
  await screen.findByText('Qual o número do seu celular?');
  await sendWaitingEvents();

  await waitFor(() => expect(backend.events.uxcam).toMatchObject([{ screen: 'Cadastrar celular - Onboarding' }]));
});

it('keeps the second press of a double press from the screen that the first one opened', async () => {
  await mount('ValueProposition');
  await userEvent.press(await screen.findByRole('button', { name: 'Começar' }));
  const opened = await screen.findByText('Qual o número do seu celular?');
  // Asks the view around the app, which gets a touch before the views inside it.
  const isTakenBefore = () => fireEvent(opened, 'startShouldSetResponderCapture');

  expect(await isTakenBefore()).toBe(true);
  const later = Date.now() + 300;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  expect(await isTakenBefore()).toBe(false);
  jest.restoreAllMocks();
});
