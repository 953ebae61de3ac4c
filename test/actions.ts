import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';

import { backend } from './backend';

/** Presses what a person would find by that name, once it is there. */
export const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name }));

/** An analytics service got that event: `expectEvent('amplitude', { event: 'Clicou em pagar', properties: { … } })`. */
export const expectEvent = (service: string, event: object) =>
  waitFor(async () => {
    await sendWaitingEvents();
    expect(backend.events[service]).toContainEqual(expect.objectContaining(event));
  });
