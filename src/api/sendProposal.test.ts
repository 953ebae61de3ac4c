import { asyncStore } from '@/platform/asyncStore';
import { getMMKVInstance } from '@/platform/fastStore';
import { HttpError } from '@/platform/http';
import { OPEN_PROPOSALS } from '@/platform/personState';

import type { ListedProposal, Terms } from './openProposals';
import { NotKnownYet, sendOrFind } from './sendOrFind';
import { OtherProposal, sendProposal } from './sendProposal';

const failure = (status?: number) =>
  new HttpError(`${status}`, { method: 'POST', path: '' }, status ? { status, data: {} } : undefined);

const NO_ANSWER = failure();

type Press = { terms?: Terms; bank?: string; waits?: number };

const TERMS = { installment: 36, amount: [20_000, 21_400] };

beforeEach(async () => {
  jest.useFakeTimers();
  getMMKVInstance().remove(OPEN_PROPOSALS);
  await asyncStore.set('USER_ID', 'maria');
});
afterEach(() => void jest.useRealTimers());

/** A partner that has a proposal from last year. It makes the new one before its answer, later, or not at all. */
const openPartner = (answer: object | Error, madeAfter?: number) => {
  const list: ListedProposal[] = [{ id: 'last-year', hasEnded: true, terms: {} }];
  const partner = {
    list,
    answer,
    sent: 0,
    isDown: false,
    /** Then it only says that no proposal is active. */
    isVague: false,
    press: async ({ terms = TERMS, bank = 'Serra', waits = 10_000 }: Press = {}) => {
      const press = sendProposal({
        scope: 'loan',
        terms,
        answers: { bank },
        send: async () => {
          partner.sent += 1;
          const made = { id: `new-${partner.sent}`, hasEnded: false, terms: { ...terms, amount: 21_400 } };
          if (madeAfter !== undefined) setTimeout(() => list.push(made), madeAfter);
          await new Promise((done) => setTimeout(done, 10));
          if (partner.answer instanceof Error) throw partner.answer;
          return partner.answer;
        },
        read: (said) => ({ id: 'new-1', hasEnded: 'denied' in said }),
        list: async () => {
          if (partner.isDown) throw failure(503);
          if (partner.isVague && partner.sent === 0) return undefined;
          return [...list];
        },
      }).then(
        (value) => value ?? 'found',
        (error: unknown) => error,
      );
      await jest.advanceTimersByTimeAsync(waits);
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

it('sends again once the former can no longer turn up, which takes less time after a failure', async () => {
  const lost = openPartner(NO_ANSWER);
  await lost.press();
  await jest.advanceTimersByTimeAsync(90_000);
  await lost.press();
  expect(lost.sent).toBe(2);
  await jest.advanceTimersByTimeAsync(90_000);

  const failing = openPartner(failure(500));
  await failing.press();
  await failing.press({ waits: 30_000 });
  expect(failing.sent).toBe(2);

  const late = openPartner(failure(500), 15_000);
  await late.press();
  expect(await late.press()).toBe('found');
  expect(late.sent).toBe(1);
});

it('takes one with other terms for no answer to this press, and sends nothing beside it', async () => {
  const partner = openPartner(NO_ANSWER, 30_000);
  await partner.press();
  const inSixty = { terms: { ...TERMS, installment: 60 } };
  expect(await partner.press(inSixty)).toMatchObject(new OtherProposal(TERMS, true));
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await partner.press(inSixty)).toMatchObject({ terms: { installment: 36 }, isUnconfirmed: false });
  expect(partner.sent).toBe(1);
});

it('takes one with other answers for no answer to this press, and says which was made', async () => {
  const lost = openPartner(NO_ANSWER, 30_000);
  await lost.press();
  expect(await lost.press({ bank: 'Sertra' })).toMatchObject(new OtherProposal(TERMS, true));
  expect(await lost.press()).toBeInstanceOf(NotKnownYet);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await lost.press({ bank: 'Sertra' })).toMatchObject({ isUnconfirmed: false, isFormer: true });
  expect(lost.sent).toBe(1);
});

it('takes one that an earlier version sent for another, as nobody knows its answers', async () => {
  const partner = openPartner(failure(500), 15_000);
  await partner.press();
  const [{ answers: _, ...kept }] = JSON.parse(getMMKVInstance().getString(OPEN_PROPOSALS)!);
  getMMKVInstance().set(OPEN_PROPOSALS, JSON.stringify([kept]));
  expect(await partner.press()).toMatchObject({ isFormer: true });
});

it.each([
  ['a refusal because of it', failure(409)],
  ['no answer', NO_ANSWER],
])('knows a former one that is listed only after the next went out, with %s', async (_, answer) => {
  const partner = openPartner(failure(500));
  const madeAt = Date.now();
  await partner.press();
  await jest.advanceTimersByTimeAsync(30_000);
  partner.answer = answer;
  const terms = { ...TERMS, amount: 21_400 };
  setTimeout(() => partner.list.push({ id: 'late', hasEnded: false, terms, madeAt }), 5);
  expect(await partner.press({ bank: 'Horizonte' })).toMatchObject({ isFormer: true });
  // The person knows of it now, and nothing else is awaited.
  expect(await partner.press({ bank: 'Horizonte' })).toMatchObject({ isFormer: false, isUnconfirmed: false });
});

it('takes no older proposal for the new one where nobody could say which there were', async () => {
  const partner = openPartner(NO_ANSWER, 30_000);
  partner.isVague = true;
  partner.list[0] = { id: 'denied-just-now', hasEnded: true, terms: TERMS, madeAt: Date.now() - 60_000 };
  expect(await partner.press()).toBeInstanceOf(NotKnownYet);
  expect(await partner.press()).toBeInstanceOf(NotKnownYet);
  expect(partner.sent).toBe(1);
});

it('sends again after one that was denied, where nobody could say which there were', async () => {
  const partner = openPartner(NO_ANSWER);
  partner.isVague = true;
  expect(await partner.press()).toBeInstanceOf(NotKnownYet);
  await jest.advanceTimersByTimeAsync(90_000);
  partner.list.push({ id: 'new', hasEnded: true, terms: { ...TERMS, amount: 21_400 }, madeAt: Date.now() });
  await partner.press();
  expect(partner.sent).toBe(2);
});

it('keeps no other proposal back after one that was denied at once', async () => {
  const partner = openPartner({ denied: true });
  await partner.press();
  await partner.press({ terms: { installment: 60 } });
  expect(partner.sent).toBe(2);
});

it('takes one that was denied at once for no answer to the next, however late it is listed', async () => {
  const partner = openPartner({ denied: true });
  await partner.press();
  partner.answer = NO_ANSWER;
  setTimeout(() => partner.list.push({ id: 'new-1', hasEnded: true, terms: {} }), 2000);
  expect(await partner.press()).toBeInstanceOf(NotKnownYet);
});

it('takes a partner’s word that there is another', async () => {
  expect(await openPartner(failure(409)).press()).toBeInstanceOf(OtherProposal);
});

it('keeps nobody from sending because of what somebody else sent here', async () => {
  const partner = openPartner(NO_ANSWER);
  await partner.press();
  await asyncStore.set('USER_ID', 'joana');
  await partner.press();
  expect(partner.sent).toBe(2);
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
