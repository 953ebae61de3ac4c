/*
 * Plays random histories of one person with two windows, who opens, pays, leaves and reloads
 * Justos pages while the simulated services answer late, fail or lose a payment. `walk` schedules
 * the person's turns, runs them against `createJustos`, and then has the person come back once
 * everything works again. Both sides share `policies`: the server adds them, `act` marks them as
 * paid, and the final checks compare them with what the person was asked and told. A walk returns
 * a text for the fault it found, or undefined.
 */
import { type Actor, findFailures, type Serve, type World } from '@test/randomWalk';

import { getMMKVInstance } from '@/platform/fastStore';

import { NotKnownYet } from '../sendOrFind';
import {
  denyJustosPayments,
  findPaidJustos,
  followJustosPayments,
  type JustosPayment,
  type OpenedPlan,
  openJustosPlan,
  type PaidJustos,
  reopenJustosPage,
  tellPaidJustos,
} from './justosPayments';

jest.mock('@/platform/crashReporter', () => ({ reportError: () => undefined }));
// Both windows belong to the same user, so each finds the other's payments in the common list.
jest.mock('../auth/token', () => ({ getToken: async () => 'token', getUserId: async () => 'ana' }));

/** In seconds, if nothing else is running. */
const LONGEST = 180_000;

it(
  'has nobody pay twice who wasn’t asked, and tells whoever has paid, whatever comes in between',
  async () => {
    expect(await findFailures(1500, walk)).toEqual([]);
  },
  LONGEST,
);

/** A policy with data that only Justos and the test know. */
type Policy = { id: number; vehicleId: number; paidAt?: number; knownAt?: number; isLost?: boolean };

/** A payment page that is open. `denied` are the policies that the person had by then said they didn't pay. */
type Sight = { payment: JustosPayment; openedAt: number; denied: number[] };

/** The state of a window until it reloads. */
type Page = Actor & { isBusy?: boolean; sight?: Sight; left?: JustosPayment };

const VEHICLES = [1, 2];
const PHONE = '11987654321';

const A_DAY = 86_400_000;

/** The longest time until a page shows a payment, in milliseconds. Some requests to Justos fail. */
const SOON = 40_000;

/** This token is part of everything that leads to a payment. */
const SECRET = 'segredo';

/**
 * Keys that start with `session.` hold the token and the page addresses. The list of payments
 * without them must outlive the session.
 */
const stored = (isOfSession: boolean) =>
  getMMKVInstance()
    .getAllKeys()
    .filter((key) => key.startsWith('session.') === isOfSession);

const forget = (keys: string[]) => keys.forEach((key) => getMMKVInstance().remove(key));

const walk = async (world: World) => {
  // The store outlasts a walk, so payments of the previous one would otherwise raise questions in
  // this one.
  forget([...stored(true), ...stored(false)]);
  const { now, note, after, upTo, chance, pick } = world;
  const policies: Policy[] = [];
  const pages: Page[] = [{}, {}];
  const paidIn: { id: number; vehicleId: number; sight: Sight }[] = [];
  const denied: number[] = [];
  const told: number[] = [];
  // Callbacks can't end the walk themselves, so they collect what went wrong here.
  const faults: string[] = [];

  // Ids start at 1 and follow the order of creation, so policy 3 is at index 2.
  const policyOf = ({ vehiclePolicyId }: JustosPayment) => policies[Number(vehiclePolicyId) - 1]!;

  const hear = async ({ vehicleId }: PaidJustos) => {
    if (!policies.some((one) => one.vehicleId === vehicleId && one.paidAt)) faults.push('told of a payment never made');
    note(`vehicle ${vehicleId} is insured, as the person hears`);
    told.push(vehicleId);
    // This sets `madeAt`, without which `findPaidJustos` would find the same payment again and the
    // loop in `comeBack` wouldn't end.
    await tellPaidJustos({ vehicleId });
  };

  /** The person answers the question truthfully. */
  const open = async (page: Page, name: string, ask: () => OpenedPlan | Promise<OpenedPlan>): Promise<string> => {
    const opened = await ask();
    if ('paid' in opened) {
      await hear(opened.paid);
      return 'paid';
    }
    if ('doubted' in opened) {
      const ids = opened.doubted.map((one) => Number(one.vehiclePolicyId));
      note(`${name}: did they pay ${ids}?`);
      // Somebody who did pay doesn't deny it, so no second page opens.
      if (opened.doubted.some((one) => policyOf(one).paidAt)) return 'asked';
      denied.push(...ids);
      denyJustosPayments(opened.doubted);
      // Asking again can raise a new doubt, because the other window may have opened a page
      // meanwhile.
      return open(page, name, ask);
    }
    if (!opened.payment.paymentUrl) faults.push('a page opened without its address');
    // The denials are copied, since one that comes later must not excuse a page that was already
    // open.
    const sight = (page.sight = { payment: opened.payment, openedAt: now(), denied: [...denied] });
    after(5000, () => void follow(page, sight), page);
    return `page ${opened.payment.vehiclePolicyId}`;
  };

  /** The page does this while it is open. Nobody looks at one for ever. */
  const follow = async (page: Page, sight: Sight) => {
    if (now() - sight.openedAt > 90_000 && page.sight === sight) page.sight = undefined;
    if (page.sight !== sight) return;
    const { paid } = await followJustosPayments(sight.payment.vehicleId, PHONE, sight.payment);
    // During the request the person may have left this page or opened another. An answer for the
    // old one must then do nothing.
    if (page.sight !== sight) return;
    if (paid) {
      page.sight = undefined;
      await hear(paid);
    } else after(5000, () => void follow(page, sight), page);
  };

  const press = (page: Page, name: string, ask: () => OpenedPlan | Promise<OpenedPlan>) => {
    page.isBusy = true;
    // Without its sight, the former page stops being followed at its next check.
    page.sight = undefined;
    note(name);
    after(
      0,
      async () => {
        // Failed requests are part of the walk, so an error only means that no page opened. It
        // isn't a fault.
        const end = await open(page, name, ask).catch((error: unknown) =>
          error instanceof NotKnownYet ? 'unknown' : 'nothing opened',
        );
        page.isBusy = false;
        note(`${name} ends: ${end}`);
      },
      page,
    );
  };

  const takePlan = (page: Page, name: string) => {
    const vehicleId = pick([1, 1, 2]);
    // The simulated Justos reads the vehicle from `quoteId`. The two prices make two different
    // plans for one vehicle, and an equal price should lead back to the same page.
    const plan = { quoteId: vehicleId, price: pick([100, 200]), coveragesSelected: {}, token: SECRET };
    press(page, `${name} takes the plan for ${plan.price} for vehicle ${vehicleId}`, () =>
      openJustosPlan(vehicleId, plan, PHONE),
    );
  };

  const act = () => {
    const place = upTo(1);
    const name = `window ${place}`;
    if (chance(0.1)) {
      pages[place]!.isGone = true;
      // A new object replaces the old one, so requests that are still under way can't change the
      // reloaded window.
      pages[place] = {};
      note(`${name} is loaded anew`);
    }
    // The whole browser was closed, or another window has opened the same page.
    if (chance(0.1)) {
      // The payments stay in the list but lose their token, which must then come from the
      // vehicle's quotation.
      forget(stored(true));
      note('the session is gone');
    }
    const page = pages[place]!;
    if (page.isBusy) return;
    const { sight, left } = page;
    if (sight && chance(0.5)) {
      const policy = policyOf(sight.payment);
      if (policy.paidAt) return;
      // At 100 s, a page opened at 50 s is a fault if another payment was known at 55 s, but not
      // if it was known at 70 s. An unpaid policy counts as known at Infinity, so it never
      // matches.
      const isKnown = ({ vehicleId, knownAt = Infinity, isLost }: Policy) =>
        vehicleId === policy.vehicleId && !isLost && knownAt < now() - SOON && sight.openedAt < now() - SOON;
      if (policies.some(isKnown)) faults.push('a page stayed open though another was paid');
      policy.paidAt = now();
      // Until `knownAt`, Justos reports the policy as unpaid, and only the person's answer can
      // prevent a second payment.
      policy.knownAt = now() + (chance(0.5) ? upTo(60_000) : 0);
      paidIn.push({ ...policy, sight });
      note(`${name} pays ${policy.id}, which Justos says in ${policy.knownAt - now()} ms`);
    } else if (sight) {
      note(`${name} leaves page ${sight.payment.vehiclePolicyId}`);
      page.left = sight.payment;
      page.sight = undefined;
    } else if (left && chance(0.4)) {
      press(page, `${name} goes back to page ${left.vehiclePolicyId}`, () => reopenJustosPage(left));
    } else takePlan(page, name);
  };
  let pause = 0;
  const night = upTo(30);
  for (let left = 3 + upTo(12); left > 0; left--) {
    // Pauses of at most 300 ms let actions overlap with requests. `night` can exceed the number of
    // turns, so some walks have no long pause.
    pause += left === night ? upTo(A_DAY) : upTo(chance(0.3) ? 300 : 30_000);
    after(pause, act, {});
  }
  await world.run(createJustos(world, policies));
  // The token and the payment address both contain the secret, so either one is noticed outside
  // the session.
  if (stored(false).some((key) => getMMKVInstance().getString(key)?.includes(SECRET)))
    return 'a secret lies in the open';
  if (faults.length > 0) return faults[0];

  for (const one of paidIn) {
    for (const other of paidIn.filter(({ id, vehicleId }) => vehicleId === one.vehicleId && id > one.id)) {
      // What counts is which page opened first, not which was paid first. If policy 2 opened at 10
      // s and policy 3 at 50 s, the person must have denied 2 before 3 opened.
      const [first, second] = one.sight.openedAt < other.sight.openedAt ? [one, other] : [other, one];
      if (!second.sight.denied.includes(first.id)) return `${first.id} and ${second.id} were paid without a question`;
    }
  }
  return comeBack();

  /** The next start, after all services work again. */
  async function comeBack() {
    let fault: string | undefined;
    const page: Page = {};
    const visit = async () => {
      note('the person comes back');
      for (let paid = await findPaidJustos(PHONE); paid; paid = await findPaidJustos(PHONE)) await hear(paid); // oxlint-disable-line no-await-in-loop -- one after the other
      for (const vehicleId of VEHICLES) {
        const own = policies.filter((one) => one.vehicleId === vehicleId && one.paidAt);
        // If all paid policies of a vehicle are lost, nobody has to be able to tell.
        if (own.some(({ isLost }) => !isLost) && !told.includes(vehicleId))
          fault = `nobody says that ${vehicleId} is paid`;
        if (own.length > 0) continue;
        const plan = { quoteId: vehicleId, price: 100, coveragesSelected: {}, token: SECRET };
        // oxlint-disable-next-line no-await-in-loop
        const end = await open(page, `vehicle ${vehicleId}`, () => openJustosPlan(vehicleId, plan, PHONE));
        page.sight = undefined;
        // A vehicle without a payment must still be insurable, so old unpaid pages may not block
        // it for good.
        if (!end.startsWith('page')) fault = `vehicle ${vehicleId} can't be insured: ${end}`;
      }
    };
    // A payment becomes known after at most 60 s, so by this visit Justos knows them all.
    after(120_000 + upTo(A_DAY), () => void visit().catch((error) => (fault = String(error))), page);
    // With `chance` always false, no request fails and no further policy gets lost, but those
    // already lost stay so.
    await world.run(createJustos({ ...world, chance: () => false }, policies));
    return fault;
  }
};

/** Makes every proposal that arrives. It may report a payment late, or lose one. */
const createJustos = ({ now, note, after, upTo, chance, pick }: World, policies: Policy[]): Serve => {
  const isKnown = ({ knownAt = Infinity }: Policy) => knownAt <= now();
  const statusOf = (id: number) => {
    const policy = policies[id - 1]!;
    // Once lost, a policy stays lost.
    policy.isLost ||= chance(0.01);
    return { isLost: policy.isLost, paid: isKnown(policy) };
  };

  return (path, body, answer, _, query) => {
    if (path.endsWith('/quotation')) {
      // After a plan is paid, its quotation is gone.
      const isGone = policies.some((one) => isKnown(one) && one.vehicleId === Number(query.get('vehicleId')));
      // A 404 counts as a refusal, after which the person's orders decide. A 500 leaves the
      // payment's state unknown.
      const status = chance(0.2) ? pick([0, 404, 500]) : isGone ? 404 : 200;
      after(upTo(300), () => answer(status, { token: SECRET, createdAt: '', plans: [] }));
      return;
    }
    if (path.includes('/insurance/phone/')) {
      const status = chance(0.2) ? pick([0, 500]) : 200;
      // Lost policies are listed too, so a payment that Justos no longer knows can still be found
      // here.
      const orders = policies.filter(isKnown).map(({ vehicleId, paidAt }) => {
        return { partner: 'JUSTOS', status: 'CONCLUIDO', vehicleId, createdAt: new Date(paidAt!).toISOString() };
      });
      after(upTo(300), () => answer(status, orders));
      return;
    }
    if (path.endsWith('/payment')) {
      if (query.get('token') !== SECRET) throw new Error('Whoever asks needs the token');
      // The status is read between two delays, so a payment made during the second one is missing
      // from the answer.
      after(upTo(300), () => {
        const { isLost, paid } = statusOf(Number(query.get('vehiclePolicyId')));
        const status = chance(0.1) ? pick([0, 500]) : isLost ? 404 : 200;
        after(upTo(300), () => answer(status, { paid }));
      });
      return;
    }
    after(upTo(chance(0.3) ? 20_000 : 1000), () => {
      // The policy exists before the answer's status is drawn, so a failed answer leaves one that
      // no window knows. `push` returns the new length, which equals the id.
      const id = policies.push({
        id: policies.length + 1,
        vehicleId: (JSON.parse(body) as { quoteId: number }).quoteId,
      });
      note(`policy ${id} of ${body}`);
      answer(chance(0.2) ? pick([0, 400, 500]) : 200, {
        vehiclePolicyId: id,
        paymentUrl: `https://justos.exemplo/${SECRET}`,
      });
    });
  };
};
