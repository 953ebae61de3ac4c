import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import { useDrawersManager } from '@/components/drawers/drawersManager';
import { Typography } from '@/design-system';

import { TooltipNotification } from './TooltipNotification';

const HOUR = 3_600_000;
const hoursAgo = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString();

const show = async ({ unseen = 3, lastSeen = '', isInTest = true, route = 'Home', delay = 5000 } = {}) => {
  await signIn({ lastSeenNewNotificationTooltip: lastSeen || undefined });
  await setRemoteValues({ test_ab_tooltip_novo_aviso: isInTest });
  const { setCurrentDrawerScreen: goTo } = (await renderHook(useDrawersManager)).result.current;
  await act(() => goTo(route));
  await render(
    <TooltipNotification text="Novo aviso" nofiticationsCount={unseen} delay={delay}>
      <Typography>Avisos</Typography>
    </TooltipNotification>,
  );
  await act(() => new Promise((done) => setTimeout(done, 5)));
  return { goTo };
};

const bubble = () => screen.queryByText('Novo aviso');
const savedTime = () => backend.db.users['11987654321']!.lastSeenNewNotificationTooltip as string;

it('points at unseen notices for a moment, and remembers that it did', async () => {
  await show({ delay: 500 });
  expect(bubble()).toBeOnTheScreen();
  // Home stays usable meanwhile.
  expect(screen.queryByTestId('modal-layer')).toBeNull();
  await waitFor(() => expect(Date.now() - Date.parse(savedTime())).toBeLessThan(5000));

  await waitFor(() => expect(bubble()).toBeNull());
  await sendWaitingEvents();
  await waitFor(() =>
    expect(backend.events).toMatchObject({
      amplitude: [{ userProperties: { 'Avisos não vistos': 3 } }],
      braze: [{ userProperties: { 'Avisos não vistos': 3 } }],
    }),
  );
});

it.each([
  ['24 hours after the last time', false, { lastSeen: hoursAgo(24.4) }],
  ['more than 24 hours after it', true, { lastSeen: hoursAgo(24.6) }],
  ['without unseen notices', false, { unseen: 0 }],
  ['outside the experiment', false, { isInTest: false }],
])('%s: shows %s', async (_, isShown, situation) => {
  await show(situation);
  await waitFor(() => expect(Boolean(bubble())).toBe(isShown));
});

it('waits for Home', async () => {
  const { goTo } = await show({ route: '' });
  await act(() => new Promise((done) => setTimeout(done, 80)));
  expect(bubble()).toBeNull();

  await act(() => goTo('Home'));
  expect(bubble()).toBeOnTheScreen();
});
