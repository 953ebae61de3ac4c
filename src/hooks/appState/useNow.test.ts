import { fetchFromBackend } from '@test/backend';
import { act, renderHook } from '@testing-library/react-native';

import { cloudFunctions } from '@/api/serviceClient';
import { createHttpClient } from '@/platform/http';
import { LOCAL_BACKEND } from '@/platform/localBackend';

import { useNow } from './useNow';

const MINUTE = 60_000;
const DAY = 86_400_000;
const begin = new Date(2026, 4, 20, 23, 50).getTime();

beforeEach(() => jest.useFakeTimers({ now: begin, doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] }));
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

it('is renewed at midnight, and at the moment that somebody waits for, however far it is', async () => {
  const end = begin + 40 * DAY + 1000;
  const { result } = await renderHook(() => ({ now: useNow(), nowUntilEnd: useNow(end) }));
  await pass(9 * MINUTE);
  expect(new Date(result.current.now).getDate()).toBe(20);
  await pass(MINUTE);
  expect(new Date(result.current.now).getDate()).toBe(21);

  await pass(40 * DAY - 10 * MINUTE);
  expect(result.current.nowUntilEnd).toBeLessThan(end);
  await pass(1000);
  expect(result.current.nowUntilEnd).toBe(end);
});

it('goes by the services’ clock, and neither by anybody else’s nor by answers that a cache may have kept', async () => {
  const { result } = await renderHook(() => useNow());
  let ahead = 3 * DAY;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (...call) => {
    const answer = await fetchFromBackend(...call);
    answer.headers.set('Date', new Date(Date.now() - ahead).toUTCString());
    return answer;
  });
  const ask = (client: Record<'get' | 'post', (path: string) => Promise<unknown>>, method: 'get' | 'post' = 'post') =>
    act(() => client[method]('/teste').catch(() => undefined));

  await ask(createHttpClient(LOCAL_BACKEND));
  await ask(cloudFunctions, 'get');
  expect(new Date(result.current).getDate()).toBe(20);
  await ask(cloudFunctions);
  expect(new Date(result.current).getDate()).toBe(17);

  // Somebody sets the phone right.
  ahead = 0;
  await ask(cloudFunctions);
  expect(new Date(result.current).getDate()).toBe(20);
});
