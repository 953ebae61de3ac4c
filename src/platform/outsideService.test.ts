import { backend } from '@test/backend';
import { waitFor } from '@testing-library/react-native';

import { asyncStore } from './asyncStore';
import { sendOutside } from './outsideService';
import { forgetUserData } from './personState';

const SALES = '/events/adjust';

/** The app after a restart. It has only what lies on the device. */
const restart = () => {
  let next!: typeof import('./outsideService');
  jest.doMock('./asyncStore', () => ({ asyncStore }));
  jest.isolateModules(() => (next = require('./outsideService')));
  return next;
};

const kept = () => asyncStore.get('OUTSIDE_RECORDS');

it('keeps one request under way however many records there are, and loses none of a slow service', async () => {
  const slow = backend.hold('/events/*');
  sendOutside('braze', { event: 1 });
  await waitFor(() => expect(backend.requests).toHaveLength(1));
  for (const event of [2, 3]) sendOutside('braze', { event });
  sendOutside('adjust', { event: 4 });
  slow.release();

  await waitFor(() => expect(backend.events.adjust).toEqual([{ event: 4 }]));
  expect(backend.events.braze).toEqual([{ event: 1 }, { event: 2 }, { event: 3 }]);
  expect(backend.requests).toHaveLength(3);
});

it('sends after a restart what happened without a connection, unless its person has left', async () => {
  backend.faults.push({ method: 'POST', path: SALES, status: 0, times: 2 });
  sendOutside('adjust', { sale: 1 });
  await waitFor(async () => expect(await kept()).toContain('sale'));
  restart().sendOutside('braze', { event: 1 });
  // The first try fails, too.
  await waitFor(() => expect(backend.events.braze).toHaveLength(1));
  restart().sendOutside('braze', { event: 2 });
  await waitFor(() => expect(backend.events.adjust).toEqual([{ sale: 1 }]));
  expect(await kept()).toBeNull();

  backend.faults.push({ method: 'POST', path: '/events/uxcam', status: 0, times: 1 });
  sendOutside('uxcam', { screen: 'Home' });
  await waitFor(async () => expect(await kept()).toContain('Home'));
  const screens = backend.hold('/events/braze');
  backend.faults.push({ method: 'POST', path: '/events/braze', status: 0, times: 1 });
  sendOutside('braze', { event: 3 });
  await waitFor(() => expect(backend.requests.at(-1)!.path).toBe('/events/braze'));
  await forgetUserData();
  // This request fails only after its person has left.
  screens.release();
  sendOutside('firebase', { event: 4 });
  await waitFor(() => expect(backend.events.firebase).toHaveLength(1));
  expect(await kept()).toBeNull();
});

it('tries again by itself, but not what took too long: no sale counts twice', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });
  const slow = backend.hold(SALES);
  const app = restart();
  app.sendOutside('adjust', { sale: 1 });
  await jest.advanceTimersByTimeAsync(10_000);
  slow.release();
  await jest.advanceTimersByTimeAsync(1);
  backend.faults.push({ method: 'POST', path: SALES, status: 503, times: 1 });
  app.sendOutside('adjust', { sale: 2 });
  await jest.advanceTimersByTimeAsync(29_000);
  expect(backend.events.adjust).toEqual([{ sale: 1 }]);
  await jest.advanceTimersByTimeAsync(2000);
  expect(backend.events.adjust).toEqual([{ sale: 1 }, { sale: 2 }]);
  jest.useRealTimers();
});
