/*
 * Checks that things read through `justDone` show the person's own changes at once and give way to
 * news, but not to states that were left. A random walk keeps the true history of two orders,
 * feeds `readList` old copies of it, and compares what is shown with what is due. The other tests
 * trace short series of answers. All share the stored list of changes and `person.id`, which
 * decides whose changes count.
 */
import { findFailures, type World } from '@test/randomWalk';

import { getMMKVInstance } from '@/platform/fastStore';
import { person } from '@/platform/kept';

import { justDone } from './justDone';

type Order = { id: number; state: string };

const SECOND = 1000;

/** What the services do with an order by themselves, and what the person can do with it. */
const NEWS: Record<string, string[]> = { open: ['paid'], paid: ['concluded'] };
/**
 * An order can go from open to cancelled to gone and back to open, so a state that was left can
 * become the present one again. Paid and concluded have no entry, so `act` does nothing then.
 */
const ACTS: Record<string, string[]> = { gone: ['open', 'paid'], open: ['cancelled'], cancelled: ['gone'] };

/** The person changes orders, the services go on with them, and each look reads a copy that is up to a minute behind. */
const walk = async ({ after, chance, pick, upTo, now, note, run }: World) => {
  getMMKVInstance().remove('session.justDone');
  const open = () =>
    justDone<Order>(
      'orders',
      ({ state }) => state,
      () => undefined,
    );
  let orders = open();
  // It stays below the some 90 seconds that a change is kept. With a longer lag, the change would
  // end before the copies had it.
  const lag = upTo(60) * SECOND;
  /** All states of each order, the newest first. */
  const histories = [1, 2].map((id) => ({
    id,
    acted: { at: -Infinity, state: '' },
    states: [{ at: -Infinity, state: chance(0.5) ? 'gone' : 'open' }],
  }));
  type History = (typeof histories)[number];
  // The newest comes first, so the first match held at that time. The entry at -Infinity
  // guarantees one.
  const stateAt = ({ states }: History, time: number) => states.find(({ at }) => at <= time)!.state;
  const toOrder = ({ id }: History, state: string) => (state === 'gone' ? undefined : { id, state });
  const move = (history: History, state: string) => {
    note(`${history.id} becomes ${state}`);
    history.states.unshift({ at: now(), state });
  };
  let untruth: string | undefined;

  const look = () => {
    const time = now() - lag;
    const answer = histories.flatMap((one) => toOrder(one, stateAt(one, time)) ?? []);
    const shown = orders.readList(answer, ({ id }) => id);
    for (const history of histories) {
      const seen = shown.find(({ id }) => id === history.id)?.state ?? 'gone';
      note(`${history.id} is shown as ${seen}`);
      // With a lag of 40 seconds and an act at 100, a look at 120 reads the copy of 80, so the
      // act's state is due. From 140 on, the copy includes the act.
      const copied = stateAt(history, time);
      // What came after the last act shows at once. What was before it never does.
      const due = history.acted.at <= time ? copied : history.acted.state;
      if (seen !== due) untruth ??= `${history.id} is shown as ${seen}, not as ${due}`;
    }
  };
  const act = () => {
    const history = pick(histories);
    const before = stateAt(history, now());
    const next = ACTS[before];
    if (!next) return;
    const state = pick(next);
    move(history, state);
    history.acted = { at: now(), state };
    orders.note(history.id, toOrder(history, before), toOrder(history, state));
  };
  const goOn = () => {
    const history = pick(histories);
    const next = NEWS[stateAt(history, now())];
    if (next) move(history, pick(next));
  };
  const reload = () => {
    orders = open();
  };
  for (let step = 0; step < 30; step++) after(upTo(240) * SECOND, pick([act, goOn, look, look, look, reload]));
  await run(() => undefined);
  return untruth;
};

beforeEach(() => {
  person.id = 'maria';
});

it('shows no state that the person has left, and all news at once, however late the copies are', async () => {
  expect(await findFailures(1000, walk)).toEqual([]);
});

it('lets go of news that the person had not seen when they changed it, as soon as the service does', () => {
  const counts = justDone<number>(
    'counts',
    (count) => count,
    () => undefined,
  );
  counts.note('new', 1, 0);
  // 1 was left, so 0 stands. 2 is news and replaces 0, but that doesn't add 0 to `left`, so the
  // last 0 shows too.
  expect([1, 2, 0].map((answer) => counts.read('new', answer))).toEqual([0, 2, 0]);
});

it('keeps news through a copy that falls behind again, and takes a former state for news once something has brought it back', () => {
  const orders = justDone<Order>(
    'orders',
    ({ state }) => state,
    () => undefined,
  );
  orders.note(1, undefined, { id: 1, state: 'open' });
  const shown = (state?: string) => orders.readList(state ? [{ id: 1, state }] : [], ({ id }) => id)[0]?.state;
  expect([undefined, 'paid', undefined].map(shown)).toEqual(['open', 'paid', 'paid']);

  orders.note(1, { id: 1, state: 'paid' }, { id: 1, state: 'refunded' });
  expect(shown('paid')).toBe('refunded');
  orders.allow('1');
  expect(shown('paid')).toBe('paid');
});

it('looks again until the service agrees, for its person alone', async () => {
  jest.useFakeTimers();
  let state = 'open';
  // Each look reads the order again, and that read sets the next timer while the answer is behind.
  const look = jest.fn(() => void orders.read('1', { id: 1, state }));
  const orders = justDone<Order>('orders', (order) => order.state, look);
  orders.note('1', { id: 1, state }, { id: 1, state: 'cancelled' });
  expect(orders.read('1', { id: 1, state })).toEqual({ id: 1, state: 'cancelled' });
  // An answer about something else says nothing about this one.
  orders.read('2', { id: 2, state });
  jest.advanceTimersByTime(10 * SECOND);
  const times = look.mock.calls.length;
  // The pause equals the change's age, but is at least a second, so looks come at 1, 2, 4 and 8
  // seconds, and the next at 16.
  expect(times).toBeGreaterThan(2);
  state = 'cancelled';
  jest.advanceTimersByTime(60 * SECOND);
  expect(look).toHaveBeenCalledTimes(times + 1);
  const isCancelled = () => orders.read('1', { id: 1, state: 'open' })!.state === 'cancelled';
  expect(isCancelled()).toBe(true);
  person.id = 'joao';
  expect(isCancelled()).toBe(false);
  person.id = 'maria';
  // With the 70 seconds before, 100 have passed, so the change no longer stands.
  jest.advanceTimersByTime(30 * SECOND);
  expect(isCancelled()).toBe(false);
  jest.useRealTimers();
});
