import { type Actor, findFailures, type Serve, type World } from '@test/randomWalk';

import { asyncStore } from '@/platform/asyncStore';
import { getMMKVInstance } from '@/platform/fastStore';
import { createHttpClient, httpStatus } from '@/platform/http';
import { forgetLeftData, OPEN_PROPOSALS } from '@/platform/personState';

import { askForLoans, toListedLoan } from './loans/listedLoan';
import type { RefiDTO } from './loans/refi';
import { confirmProposals, fetchUntoldProposals, type ListedProposal, type Terms } from './openProposals';
import { NotKnownYet } from './sendOrFind';
import { OtherProposal, sendProposal } from './sendProposal';

jest.mock('@/platform/crashReporter', () => ({ reportError: () => undefined }));

const http = createHttpClient('https://parceiro.exemplo');
const PHONE = '11987654321';

/** In seconds, if nothing else is running. */
const LONGEST = 180_000;

it.each<[string, Kind]>([
  ['lenders', 'loan'],
  ['an insurer', 'insurance'],
])(
  'sends %s nothing twice, and tells nothing untrue, whatever comes in between',
  async (_, kind) => {
    expect(await findFailures(2000, (world) => walk(world, kind))).toEqual([]);
  },
  LONGEST,
);

/** The loan service knows only a person's last loan. It also answers 500 if there is none. */
type Kind = 'loan' | 'insurance';

/** The state of a window until it reloads. */
type Page = Actor & { press?: Press };

type Press = {
  terms: Terms;
  /** The account for the money. */
  bank: string;
  at: number;
  sentAt?: number;
  /** When this window last got the partner's list. */
  lookedAt?: number;
  end?: 'made' | 'refused' | 'failed' | 'unknown' | 'other' | 'otherUnknown';
  shown?: Terms;
};

type Proposal = ListedProposal & { press?: Press; madeAt: number; listedAt: number; endKnownAt?: number };

/** The amount that the person gets, and the amount that they owe. */
const AMOUNTS = [20_000, 21_400];

/** All lenders, two terms and two vehicles. */
const OFFERS = [
  { partner: 'CREDITAS', installment: 36, vehicleId: 7, amount: AMOUNTS },
  { partner: 'CREDITAS', installment: 60, vehicleId: 7, amount: AMOUNTS },
  { partner: 'CREDITAS', installment: 60, vehicleId: 8, amount: AMOUNTS },
  { partner: 'SIM', installment: 36, vehicleId: 7, amount: AMOUNTS },
  { partner: 'BV', installment: 36, vehicleId: 7, amount: AMOUNTS },
];

const nameOf = ({ partner, installment, vehicleId }: Terms) => [partner, installment, vehicleId].join(' ');

/** Who presses again may have corrected their account since. */
const BANKS = ['Serra', 'Serra', 'Sertão'];

const walk = async (world: World, kind: Kind) => {
  getMMKVInstance().remove(OPEN_PROPOSALS);
  await asyncStore.set('USER_ID', 'maria');
  const { now, note, after, chance, pick, upTo } = world;
  const pages: Page[] = [{}, {}];
  const presses: Press[] = [];
  const proposals: Proposal[] = [];
  if (chance(0.3)) proposals.push({ id: 'old', hasEnded: chance(0.6), terms: pick(OFFERS), madeAt: 0, listedAt: 0 });
  const hasGuard = chance(0.5);
  let untruth: string | undefined;

  /** A new loan replaces a denied one in the list. */
  const isInSight = (one: Proposal) => kind === 'insurance' || one === proposals.at(-1);

  const list = async () =>
    kind === 'loan'
      ? (await askForLoans(PHONE, 7))?.map(toListedLoan)
      : (await http.get<ListedProposal[]>('/proposals', { needs: [{ id: 'string' }] })).data;

  const send = async (own: Press) =>
    sendProposal({
      scope: kind,
      terms: own.terms,
      answers: { bank: own.bank },
      send: async () => {
        own.sentAt = now();
        return (await http.post<Partial<RefiDTO>>('/proposal')).data;
      },
      read: (answer) => toListedLoan(answer as RefiDTO),
      list,
    });

  /** The person looks at their orders. */
  const look = async () => {
    const askedAt = now();
    const listed = await list().catch(() => null);
    if (listed !== null) await confirmProposals(kind, () => listed ?? [], askedAt);
    for (const { sentAt } of await findLost()) {
      const made = proposals.find(({ press: by }) => by?.sentAt === sentAt);
      if (made && isInSight(made)) untruth ??= 'what was made is told as lost';
    }
  };
  const findLost = async () => (await fetchUntoldProposals()).filter(({ isLost }) => isLost);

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
    const isThere = proposals.some(
      ({ terms, madeAt, endKnownAt = Infinity }) =>
        (!shown.partner || nameOf(terms) === nameOf(shown)) && (own.end === 'made' ? madeAt : endKnownAt > own.at),
    );
    if (['made', 'other'].includes(own.end) && !isThere) untruth ??= `${name} was told of what isn’t there`;
    // What another device has sent may look the same.
    const isFromHere = proposals.every(({ press: by, madeAt }) => by || madeAt === 0);
    if (
      own.end === 'made' &&
      isFromHere &&
      !proposals.some(({ press: by }) => by?.bank === own.bank && by.terms === own.terms)
    ) {
      untruth ??= `${name} was told that other answers were sent`;
    }
    if (own.shown?.partner && proposals.some((one) => one.press === own)) {
      untruth ??= `${name} was told that it wasn’t sent`;
    }
    const isOpen = presses.some(
      ({ sentAt, end }) => sentAt && sentAt > own.at - 91_000 && !['failed', 'refused', 'made'].includes(end ?? ''),
    );
    if (['unknown', 'otherUnknown'].includes(own.end) && !isOpen) untruth ??= `${name} waits for nothing`;
    if (
      ['refused', 'failed'].includes(own.end) &&
      proposals.some((one) => one.press === own && one.listedAt < (own.lookedAt ?? 0) && isInSight(one))
    ) {
      untruth ??= `${name} was told that it failed`;
    }
  };

  const begin = (page: Page, terms: Terms) => {
    if (page.press) return undefined;
    const own: Press = (page.press = { terms, bank: pick(BANKS), at: now() });
    const name = `press ${presses.push(own)} in window ${pages.indexOf(page)}, ${nameOf(terms)} to ${own.bank}`;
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
        madeAt: now(),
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
    after(1, () => begin(pages[window]!, chance(0.5) ? (presses.at(-1)?.terms ?? OFFERS[0]!) : pick(OFFERS)), {});
  };
  let pause = 0;
  for (let left = 2 + upTo(6); left > 0; left--) {
    pause += upTo(chance(0.3) ? 300 : 40_000);
    after(pause, act, {});
  }
  const isForgotten = async () => {
    await look();
    const lost = await findLost();
    const sent = presses.filter(({ sentAt }) => sentAt);
    return sent.some(
      (one, index) =>
        one.end === 'unknown' &&
        // A proposal with the same terms may be this one, whoever sent it.
        !proposals.some(({ terms, listedAt }) => listedAt >= one.at && nameOf(terms) === nameOf(one.terms)) &&
        !lost.some(({ sentAt }) => sentAt === one.sentAt) &&
        !sent.slice(index + 1).some(({ terms }) => terms === one.terms),
    );
  };
  after(
    pause + 250_000,
    () => void isForgotten().then((is) => is && (untruth ??= 'nobody says that a proposal never arrived')),
    {},
  );
  const end = now() + pause + 200_000;
  let last: Press | undefined;
  after(pause + 300_000, () => (last = begin((pages[0] = {}), OFFERS[0]!)), {});

  await world.run(createPartner(world, proposals, hasGuard, () => now() > end));
  if (!['made', 'other'].includes(last?.end ?? '')) untruth ??= `who came back later was told: ${last?.end}`;
  return proposals.filter(({ hasEnded }) => !hasEnded).length > 1 ? 'two proposals go on' : untruth;
};

/**
 * A partner that makes each proposal that arrives and isn't refused, even if there are others. It may list a proposal late.
 * At the end, all its answers are right.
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
      madeAt: now(),
      listedAt: now() + listedIn,
    };
    proposals.push(proposal);
    note(`${proposal.id} is made, and listed in ${listedIn} ms`);
    if (chance(0.2)) after(listedIn + upTo(100_000), () => (proposal.hasEnded = true), {});
  };

  const answerList = (path: string, answer: Parameters<Serve>[2]) => {
    const listed = proposals.filter(({ listedAt }) => listedAt <= now());
    const last = listed.at(-1);
    const status = !isWell() && chance(0.15) ? pick([0, 500]) : 200;
    if (path === '/proposals') answer(status, listed.map(listedTerms));
    else if (path.endsWith('/available')) {
      const partners = last?.hasEnded === false ? {} : { SIM: { eligible: true, visible: true } };
      answer(status, { isCustomer: Boolean(last), partners });
    } else if (last) answer(status, toLoan(last));
    else answer(status && pick([404, 500]));
    if (status === 200) for (const one of listed) if (one.hasEnded) one.endKnownAt ??= now();
  };

  return (path, _, answer, from) => {
    const { press } = from as Page;
    if (!press || path !== '/proposal') {
      after(upTo(300), () => {
        if (press) press.lookedAt = now();
        const isSlow = !isWell() && chance(0.1);
        answerList(path, (...said) => after(upTo(isSlow ? 50_000 : 300), () => answer(...said)));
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
        else if (fate === 'made' || fate === 'twice') {
          const { terms, ...made } = proposals.at(-1)!;
          answer(200, terms.partner === 'BV' ? {} : toLoan({ terms, ...made }));
        }
      }
    });
  };
};

/** The record has only one of the amounts. */
const listedTerms = ({ id, hasEnded, terms }: Proposal) => ({ id, hasEnded, terms: { ...terms, amount: 21_400 } });

const toLoan = ({ id, hasEnded, terms, madeAt }: Proposal) => ({
  ...terms,
  id,
  amount: 21_400,
  status: hasEnded ? 'NEGADO' : 'NOVO',
  createdAt: new Date(madeAt).toISOString(),
});
