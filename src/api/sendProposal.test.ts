import { HttpError } from '@/platform/http';

import { NotKnownYet, sendOrFind } from './sendOrFind';
import { sendProposal } from './sendProposal';

const failure = (status?: number) =>
  new HttpError(`${status}`, { method: 'POST', path: '' }, status ? { status, data: {} } : undefined);

const NO_ANSWER = failure();

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/** A partner that knows last year's proposal, and makes the new one as told: before its answer, late, or not at all. */
const openPartner = (answer: object | Error, madeAfter?: number) => {
  const list: { id: string; hasEnded?: boolean }[] = [{ id: 'last-year' }];
  const partner = {
    list,
    sent: 0,
    isDown: false,
    press: async () => {
      const press = sendProposal(
        'SIM',
        async () => {
          partner.sent += 1;
          if (madeAfter !== undefined) setTimeout(() => list.push({ id: `new-${partner.sent}` }), madeAfter);
          await new Promise((done) => setTimeout(done, 10));
          if (answer instanceof Error) throw answer;
          return answer;
        },
        async () => {
          if (partner.isDown) throw failure(503);
          return [...list];
        },
      ).then(
        (value) => value ?? 'found',
        (error: unknown) => error,
      );
      await jest.advanceTimersByTimeAsync(10_000);
      return press;
    },
  };
  return partner;
};

it.each([
  ['a yes', { pdf: 'x' }, 0, { pdf: 'x' }],
  ['a refusal, whatever else is listed', failure(402), 0, failure(402)],
  ['a lost answer whose proposal is there', NO_ANSWER, 0, 'found'],
  ['a useless answer whose proposal is listed late', failure(502), 4000, 'found'],
  ['a failure that made nothing', failure(500), undefined, failure(500)],
  ['a lost answer, and nothing to be found', NO_ANSWER, undefined, new NotKnownYet()],
])('tells %s', async (_, answer, madeAfter, outcome) => {
  expect(await openPartner(answer, madeAfter).press()).toEqual(outcome);
});

it('sends nothing again while a lost proposal may still turn up, and finds it then', async () => {
  const partner = openPartner(NO_ANSWER, 30_000);
  expect(await partner.press()).toBeInstanceOf(NotKnownYet);
  expect(await partner.press()).toBeInstanceOf(NotKnownYet);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await partner.press()).toBe('found');
  expect(partner.sent).toBe(1);
});

it('takes one that turned up late, and was denied since, for no new one', async () => {
  const partner = openPartner(NO_ANSWER, 30_000);
  await partner.press();
  await jest.advanceTimersByTimeAsync(90_000);
  partner.list.at(-1)!.hasEnded = true;
  await partner.press();
  expect(partner.sent).toBe(2);
  await jest.advanceTimersByTimeAsync(90_000);
});

it('sends again once it can no longer turn up, and at once after a failure', async () => {
  const lost = openPartner(NO_ANSWER);
  await lost.press();
  await jest.advanceTimersByTimeAsync(90_000);
  await lost.press();
  expect(lost.sent).toBe(2);
  await jest.advanceTimersByTimeAsync(90_000);

  const failing = openPartner(failure(500));
  await failing.press();
  await failing.press();
  expect(failing.sent).toBe(2);
});

it('sends nothing while the proposals of before can’t be read', async () => {
  const partner = openPartner({});
  partner.isDown = true;
  expect(await partner.press()).toEqual(failure(503));
  expect(partner.sent).toBe(0);
});

it('looks only once more where nothing gets through', async () => {
  const find = jest.fn().mockRejectedValue(new HttpError('Timeout', { method: 'GET', path: '' }));
  const sent = sendOrFind(() => Promise.reject(NO_ANSWER), find).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await sent).toBeInstanceOf(NotKnownYet);
  expect(find).toHaveBeenCalledTimes(1);
});
