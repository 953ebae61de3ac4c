import { getMMKVInstance } from '@/platform/fastStore';
import { person } from '@/platform/kept';
import { forgetLeftData, forgetOutdated, JUSTOS_PAYMENTS, OPEN_PAYMENTS, OPEN_PROPOSALS } from '@/platform/personState';

import { type Attempt, sentAttempts } from './checkout/sentPayments';
import { openJustosPlan } from './insurance/justosPayments';
import { findListed, sentProposals } from './openProposals';

jest.mock('./auth/token', () => ({ getToken: async () => 'token', getUserId: async () => 'maria' }));
jest.mock('@/platform/crashReporter', () => ({
  reportError: () => undefined,
  setCrashReporterUser: () => undefined,
}));
jest.mock('./insurance/justos', () => ({
  ...jest.requireActual('./insurance/justos'),
  justosClient: { getJustosProposal: async () => ({ paid: false }) },
}));

beforeEach(() => Object.assign(person, { id: 'maria' }));

it('reads what an earlier version kept', async () => {
  const now = Date.now();
  const keep = (key: string, one: object) => getMMKVInstance().set(key, JSON.stringify([one]));
  keep(OPEN_PAYMENTS, { startedAt: now, knownIds: [], orderId: '1', placedAt: now });
  forgetOutdated();
  expect(sentAttempts.get()).toMatchObject([{ madeAt: now }]);

  keep(OPEN_PROPOSALS, { id: 'a', userId: 'maria', scope: 'loan', terms: {}, knownIds: [], sentAt: now });
  expect(findListed(sentProposals.of('maria')[0]!, [{ id: '1', hasEnded: true, terms: {} }])).toBeTruthy();

  const page = { userId: 'maria', vehicleId: 7, vehiclePolicyId: '1', quoteId: 1, price: 100, token: 'x' };
  keep(JUSTOS_PAYMENTS, { ...page, openedAt: now });
  const plan = { quoteId: 1, price: 200, coveragesSelected: {}, token: 'x' };
  expect(await openJustosPlan(7, plan, '11987654321')).toMatchObject({ doubted: [{ sentAt: now }] });
});

it('keeps nothing that only an earlier version reads', () => {
  getMMKVInstance().set('session.justos.questions', '{}');
  forgetOutdated();
  expect(getMMKVInstance().getAllKeys()).not.toContain('session.justos.questions');
});

it('shows nobody what somebody else has sent, and keeps it for them as long as it counts', async () => {
  const attempt: Attempt = {
    userId: 'maria',
    plate: 'ABC1D23',
    items: [],
    method: 'PIX',
    total: 100,
    openedAt: 0,
    startedAt: Date.now(),
    knownIds: [],
  };
  sentAttempts.set([attempt]);
  person.id = 'joana';
  expect(sentAttempts.get()).toEqual([]);
  sentAttempts.set([{ ...attempt, userId: 'joana', startedAt: Date.now() - 86_000_000 }]);
  // Maria's answer comes late.
  sentAttempts.set([attempt, ...sentAttempts.get()]);
  expect(sentAttempts.get()).toMatchObject([{ userId: 'joana' }]);
  person.id = 'maria';
  expect(sentAttempts.get()).toMatchObject([attempt]);

  const kept = () => getMMKVInstance().getString(OPEN_PAYMENTS);
  const tomorrow = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1_000_000);
  await forgetLeftData();
  expect(kept()).toContain('maria');
  expect(kept()).not.toContain('joana');
  tomorrow.mockReturnValue(Date.now() + 86_400_000);
  await forgetLeftData();
  expect(kept()).toBeUndefined();
});

it('forgets rather than fails where the device is full', () => {
  jest.spyOn(getMMKVInstance(), 'set').mockImplementation(() => {
    throw new Error('No space left');
  });
  expect(() => sentAttempts.set([])).not.toThrow();
});
