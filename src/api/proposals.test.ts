import { type Actor, findFailures, type Serve, type World } from '@test/randomWalk';

import { getMMKVInstance } from '@/platform/fastStore';
import { createHttpClient } from '@/platform/http';

import { NotKnownYet } from './sendOrFind';
import { sendProposal } from './sendProposal';

jest.mock('@/platform/crashReporter', () => ({ reportError: () => undefined }));

const http = createHttpClient('https://parceiro.exemplo');

/** Seconds where nothing else runs. */
const LONGEST = 180_000;

it(
  'sends no proposal twice, and tells nothing untrue, whatever comes in between',
  async () => {
    expect(await findFailures(3000, walk)).toEqual([]);
  },
  LONGEST,
);

/** A window as it stands until it is loaded anew. */
type Page = Actor & { press?: Press };

type Press = { end?: 'made' | 'refused' | 'failed' | 'unknown' };

type Proposal = { id: number; press: Press; listedAt: number };

const walk = async (world: World) => {
  getMMKVInstance().remove('proposals.open');
  const pages: Page[] = [{}, {}];
  const presses: Press[] = [];
  const proposals: Proposal[] = [];

  const press = async (page: Page, own: Press, name: string) => {
    own.end = await sendProposal(
      'SIM',
      async () => (await http.post<object>('/proposal')).data,
      async () => (await http.get<{ id: number }[]>('/proposals', { needs: [{ id: 'number' }] })).data,
    ).then(
      () => 'made',
      (error: unknown) => (error instanceof NotKnownYet ? 'unknown' : /422/.test(String(error)) ? 'refused' : 'failed'),
    );
    page.press = undefined;
    world.note(`${name} ends: ${own.end}`);
  };

  const act = () => {
    // Who has been told that it was made is done.
    if (presses.some(({ end }) => end === 'made')) return;
    const window = world.upTo(1);
    if (world.chance(0.2)) {
      pages[window]!.isGone = true;
      pages[window] = {};
      world.note(`window ${window} is loaded anew`);
    }
    const page = pages[window]!;
    if (page.press) return;
    const own: Press = (page.press = {});
    const name = `press ${presses.push(own)} in window ${window}`;
    world.note(name);
    world.after(0, () => void press(page, own, name), page);
  };
  let pause = 0;
  for (let left = 2 + world.upTo(6); left > 0; left--) {
    pause += world.upTo(world.chance(0.3) ? 300 : 40_000);
    world.after(pause, act, {});
  }

  await world.run(createPartner(world, proposals));
  if (proposals.length > 1) return `${proposals.length} proposals were made`;
  const isUntrue = presses.some(
    (one) =>
      (one.end === 'made' && proposals.length === 0) ||
      (['refused', 'failed'].includes(one.end ?? '') && proposals.some((proposal) => proposal.press === one)),
  );
  return isUntrue ? 'somebody was told something untrue' : undefined;
};

/** A partner that makes each proposal that reaches it and isn't refused. It may take a while to list it. */
const createPartner = ({ now, note, after, upTo, chance, pick }: World, proposals: Proposal[]): Serve => {
  const list = () => proposals.filter(({ listedAt }) => listedAt <= now()).map(({ id }) => ({ id }));

  return (path, _, answer, from) => {
    const { press } = from as Page;
    if (!press || path === '/proposals') {
      after(upTo(300), () => {
        const listed = list();
        const status = chance(0.1) ? pick([0, 500]) : 200;
        after(upTo(300), () => answer(status, listed));
      });
      return;
    }
    const fate = pick(['made', 'made', 'lost', 'lost', 'never arrives', 'refused', 'fails']);
    if (fate === 'never arrives') {
      after(upTo(5000), () => answer(0));
      return;
    }
    const time = chance(0.3) ? upTo(60_000) : upTo(3000);
    if (fate === 'lost' && chance(0.7)) after(upTo(time), () => answer(pick([0, 502, 504])));
    after(time, () => {
      if (fate === 'refused' || fate === 'fails') {
        answer(fate === 'refused' ? 422 : 500);
        return;
      }
      const proposal = { id: proposals.length + 1, press, listedAt: now() + (chance(0.5) ? upTo(20_000) : 0) };
      proposals.push(proposal);
      note(`proposal ${proposal.id}, listed in ${proposal.listedAt - now()} ms`);
      if (fate === 'made') answer(200, {});
    });
  };
};
