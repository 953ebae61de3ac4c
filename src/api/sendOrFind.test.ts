import { HttpError } from '@/platform/http';

import { changeOrFind, NotKnownYet, sendOrFind } from './sendOrFind';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const failure = (status?: number) =>
  new HttpError('', { method: 'POST', path: '' }, status === undefined ? undefined : { status, data: undefined });

/** Sends something that is never found. Returns the result and how long the search took. */
const send = async (status?: number, pauses?: number[]) => {
  const find = jest.fn().mockResolvedValue(undefined);
  const error = failure(status);
  const start = Date.now();
  const sending = sendOrFind(() => Promise.reject(error), find, pauses).catch((reason: unknown) => ({
    word: reason === error ? 'failed' : reason instanceof NotKnownYet && 'unknown',
    seconds: (Date.now() - start) / 1000,
  }));
  await jest.advanceTimersByTimeAsync(60_000);
  return { ...(await sending), looks: find.mock.calls.length };
};

it.each([
  ['was refused', 422, undefined, { word: 'failed', seconds: 0, looks: 0 }],
  ['failed', 500, undefined, { word: 'failed', seconds: 0, looks: 1 }],
  ['failed, and may be listed late', 500, [0, 5000], { word: 'failed', seconds: 5, looks: 2 }],
  ['took the service too long', 408, undefined, { word: 'unknown', seconds: 9, looks: 3 }],
  ['got no answer', undefined, undefined, { word: 'unknown', seconds: 9, looks: 3 }],
])('tells of what %s as soon as it can', async (_, status, pauses, told) => {
  expect(await send(status, pauses)).toEqual(told);
});

it.each([
  ['the list is behind', 409, [undefined, undefined, 'paid'], 'paid'],
  ['nothing has changed', 409, [], 'refused'],
  ['the sign-in has ended', 401, ['paid'], 'refused'],
])('tells why a change was refused, where %s', async (_, status, listed, expected) => {
  const find = async () => listed.shift();
  const ending = changeOrFind(() => Promise.reject(failure(status)), find).catch(() => 'refused');
  await jest.advanceTimersByTimeAsync(9000);
  expect(await ending).toBe(expected);
});
