import { type Actor, findFailures, type Serve, type World } from '@test/randomWalk';

import { asyncStore } from '@/platform/asyncStore';
import { getMMKVInstance } from '@/platform/fastStore';
import { createHttpClient, httpStatus } from '@/platform/http';
import { forgetLeftData, OPEN_PROPOSALS } from '@/platform/personState';

import { confirmProposals, hasSentProposal, type ListedProposal, type Terms } from './openProposals';
import { NotKnownYet } from './sendOrFind';
import { OtherProposal, sendProposal } from './sendProposal';

jest.mock('@/platform/crashReporter', () => ({ reportError: () => undefined }));

const http = createHttpClient('https://parceiro.exemplo');

/** Seconds where nothing else runs. */
const LONGEST = 180_000;

it(
  'sends nothing twice, and tells nothing untrue, whatever comes in between',
  async () => {
    expect(await findFailures(3000, walk)).toEqual([]);
  },
  LONGEST,
);

/** A window as it stands until it is loaded anew. */
type Page = Actor & { press?: Press };

type Press = {
  terms: Terms;
  at: number;
  sentAt?: number;
  /** When the partner last said to this window what there is. */
  lookedAt?: number;
  end?: 'made' | 'refused' | 'failed' | 'unknown' | 'other' | 'otherUnknown';
  shown?: Terms;
};

type Proposal = ListedProposal & { press?: Press; listedAt: number };

/** What somebody gets, and what they owe. */
const AMOUNTS = [20_000, 21_400];

/** Two lenders, two ways to pay back, two vehicles. */
const OFFERS = [
  { partner: 'CREDITAS', installment: 36, vehicleId: 7, amount: AMOUNTS },
  { partner: 'CREDITAS', installment: 60, vehicleId: 7, amount: AMOUNTS },
  { partner: 'CREDITAS', installment: 60, vehicleId: 8, amount: AMOUNTS },
  { partner: 'SIM', installment: 36, vehicleId: 7, amount: AMOUNTS },
];

const nameOf = ({ partner, installment, vehicleId }: Terms) => [partner, installment, vehicleId].join(' ');

const walk = async (world: World) => {
  getMMKVInstance().remove(OPEN_PROPOSALS);
  await asyncStore.set('USER_ID', 'maria');
  const { now, note, after, chance, pick, upTo } = world;
  const pages: Page[] = [{}, {}];
  const presses: Press[] = [];
  const proposals: Proposal[] = [];
  if (chance(0.3)) proposals.push({ id: 'old', hasEnded: chance(0.6), terms: pick(OFFERS), listedAt: 0 });
  const hasGuard = chance(0.5);
  let untruth: string | undefined;

  const list = async () => {
    try {
      return (await http.get<ListedProposal[]>('/proposals', { needs: [{ id: 'string' }] })).data;
    } catch (error) {
      // Where nothing went out, the service may say so by a failure.
      if (httpStatus(error) === 500 && !(await hasSentProposal('loan'))) return [];
      throw error;
    }
  };

  const send = async (own: Press) =>
    sendProposal({
      scope: 'loan',
      terms: own.terms,
      send: async () => {
        own.sentAt = now();
        return (await http.post<object>('/proposal')).data;
      },
      list,
    });

  /** Somebody looks at their orders. */
  const look = async () => {
    const listed = await list().catch(() => undefined);
    if (listed) await confirmProposals('loan', listed);
  };

  const press = async (page: Page, own: Press, name: string) => {
    own.end = await send(own).then(
      () => 'made',
      (error: unknown) => {
        if (error instanceof OtherProposal) own.shown = error.terms;
        if (error instanceof OtherProposal) return error.isUnconfirmed ? 'otherUnknown' : 'other';
        return error instanceof NotKnownYet ? 'unknown' : httpStatus(error) === 422 ? 'refused' : 'failed';
      },
    );
    page.press = undefined;
    note(`${name} ends: ${own.end}`);
    const shown = own.end === 'other' ? own.shown! : own.terms;
    const isThere = proposals.some(({ terms }) => !shown.partner || nameOf(terms) === nameOf(shown));
    if (['made', 'other'].includes(own.end) && !isThere) untruth ??= `${name} was told of what isn’t there`;
    if (own.shown?.partner && proposals.some((one) => one.press === own)) {
      untruth ??= `${name} was told that it wasn’t sent`;
    }
    const isOpen = presses.some(
      ({ sentAt, end }) => sentAt && sentAt > own.at - 91_000 && !['failed', 'refused', 'made'].includes(end ?? ''),
    );
    if (['unknown', 'otherUnknown'].includes(own.end) && !isOpen) untruth ??= `${name} waits for nothing`;
    if (
      ['refused', 'failed'].includes(own.end) &&
      proposals.some((one) => one.press === own && one.listedAt < (own.lookedAt ?? 0))
    ) {
      untruth ??= `${name} was told that it failed`;
    }
  };

  const begin = (page: Page, terms: Terms) => {
    if (page.press) return undefined;
    const own: Press = (page.press = { terms, at: now() });
    const name = `press ${presses.push(own)} in window ${pages.indexOf(page)}, ${nameOf(terms)}`;
    note(name);
    after(0, () => void press(page, own, name), page);
    return own;
  };

  const act = () => {
    const window = upTo(1);
    if (chance(0.2)) after(0, () => void look(), {});
    if (hasGuard && chance(0.1) && !proposals.some(({ hasEnded }) => !hasEnded)) {
      proposals.push({
        id: `device-${proposals.length}`,
        hasEnded: false,
        terms: pick(OFFERS),
        listedAt: now() + upTo(20_000),
      });
      note(`another device sends ${nameOf(proposals.at(-1)!.terms)}`);
    }
    if (chance(0.2)) {
      const areAllClosed = chance(0.4);
      for (const index of areAllClosed ? [0, 1] : [window]) {
        pages[index]!.isGone = true;
        pages[index] = {};
      }
      note(areAllClosed ? 'the browser is closed and opened' : `window ${window} is loaded anew`);
      if (areAllClosed) after(0, () => void forgetLeftData().then(() => asyncStore.set('USER_ID', 'maria')), {});
    }
    after(1, () => begin(pages[window]!, pick(OFFERS)), {});
  };
  let pause = 0;
  for (let left = 2 + upTo(6); left > 0; left--) {
    pause += upTo(chance(0.3) ? 300 : 40_000);
    after(pause, act, {});
  }
  let last: Press | undefined;
  after(pause + 300_000, () => (last = begin((pages[0] = {}), OFFERS[0]!)), {});

  await world.run(createPartner(world, proposals, hasGuard, () => Boolean(last)));
  if (!['made', 'other'].includes(last?.end ?? '')) untruth ??= `who came back later was told: ${last?.end}`;
  return proposals.filter(({ hasEnded }) => !hasEnded).length > 1 ? 'two proposals go on' : untruth;
};

/**
 * A partner that makes each proposal that reaches it and isn't refused, whatever there is already. It may take a while to list
 * it. In the end all goes well.
 */
const createPartner = (
  { now, note, after, upTo, chance, pick }: World,
  proposals: Proposal[],
  hasGuard: boolean,
  isWell: () => boolean,
): Serve => {
  const make = (press: Press, listedIn: number) => {
    const proposal = {
      id: `new-${proposals.length}`,
      hasEnded: chance(0.1),
      terms: press.terms,
      press,
      listedAt: now() + listedIn,
    };
    proposals.push(proposal);
    note(`${proposal.id} is made, and listed in ${listedIn} ms`);
    if (chance(0.2)) after(listedIn + upTo(100_000), () => (proposal.hasEnded = true), {});
  };

  return (path, _, answer, from) => {
    const { press } = from as Page;
    if (!press || path === '/proposals') {
      after(upTo(300), () => {
        if (press) press.lookedAt = now();
        const listed = proposals.filter(({ listedAt }) => listedAt <= now()).map(({ press: by, ...one }) => one);
        // Where nobody has sent anything from here, a failure that says "none" is believed.
        const failures = listed.some(({ id }) => id === 'old') ? [0] : [0, 500];
        const status = !isWell() && chance(0.15) ? pick(failures) : 200;
        const isSlow = !isWell() && chance(0.1);
        after(upTo(isSlow ? 50_000 : 300), () => answer(status, listed.map(listedTerms)));
      });
      return;
    }
    const fate = isWell()
      ? 'made'
      : pick(['made', 'made', 'lost', 'lost', 'never arrives', 'refused', 'fails', 'fails late', 'twice']);
    if (fate === 'never arrives') {
      after(upTo(5000), () => answer(0));
      return;
    }
    const time = chance(0.3) && !fate.startsWith('fails') && !isWell() ? upTo(60_000) : upTo(3000);
    if (fate === 'lost' && chance(0.7)) after(upTo(time), () => answer(pick([0, 502, 504])));
    after(time, () => {
      if (fate === 'refused') answer(422);
      else if (fate === 'fails') answer(500);
      else if (hasGuard && proposals.some(({ hasEnded }) => !hasEnded)) answer(409);
      else {
        make(press, chance(0.5) && fate !== 'twice' ? upTo(fate === 'fails late' ? 15_000 : 20_000) : 0);
        if (fate === 'fails late') answer(500);
        if (fate === 'twice' && hasGuard && !proposals.at(-1)!.hasEnded) answer(409);
        else if (fate === 'made' || fate === 'twice') answer(200, {});
      }
    });
  };
};

/** A record says one amount, whichever that is. */
const listedTerms = ({ terms, ...one }: ListedProposal) => ({ ...one, terms: { ...terms, amount: 21_400 } });
