import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

import { NotKnownYet, sendOrFind } from './sendOrFind';

/** What a proposal can be told from the others by. Once one has ended, the person may want another. */
type Listed = { id?: string | number; hasEnded?: boolean };

/**
 * Sends a partner a proposal, and never the same one twice: where its answer got lost, it may still turn up, and until it
 * can no longer do so, another press only looks for it. `list` gives the proposals that the person has.
 *
 * The answer is absent where only the proposal itself says that it was made.
 */
export const sendProposal = async <Answer extends object>(
  partner: string,
  send: () => Promise<Answer>,
  list: () => Promise<Listed[]>,
): Promise<Answer | undefined> => {
  const pressedAt = Date.now();
  // Without knowing those of before, nobody could tell the new one from them.
  const listed = await list().catch((error: unknown) => {
    const former = openProposals.get(partner);
    throw former && !former.madeAt ? new NotKnownYet(error) : error;
  });
  const there = listed.map(idOf);
  // Another window may have sent it meanwhile: from here on nothing comes in between.
  const former = openProposals.get(partner);
  if (former && isMade(former, listed, pressedAt)) {
    openProposals.keep(partner, { ...former, madeAt: former.madeAt ?? Date.now() });
    return undefined;
  }
  if (former && !former.madeAt && pressedAt - former.sentAt < LONGEST_WAY) throw new NotKnownYet();

  const proposal: OpenProposal = { knownIds: there, sentAt: Date.now() };
  openProposals.keep(partner, proposal);
  const findNew = async () => (await list()).map(idOf).find((id) => !there.includes(id));
  try {
    const answer = await sendOrFind<Answer | string>(send, findNew);
    openProposals.keep(partner, { ...proposal, madeAt: Date.now() });
    return typeof answer === 'string' ? undefined : answer;
  } catch (error) {
    if (!(error instanceof NotKnownYet)) openProposals.drop(partner);
    throw error;
  }
};

const idOf = ({ id }: Listed) => String(id);

/** What was made before the press is another proposal, and so is one that has turned up and ended since. */
const isMade = ({ madeAt, knownIds }: OpenProposal, listed: Listed[], pressedAt: number) =>
  madeAt === undefined ? listed.some((one) => !one.hasEnded && !knownIds.includes(idOf(one))) : madeAt >= pressedAt;

/** How long after it was sent a proposal may still be made. */
const LONGEST_WAY = 90_000;

const KEY = 'proposals.open';

type OpenProposal = { knownIds: string[]; sentAt: number; madeAt?: number };

const readAll = () => (maybeJSONParse(getMMKVInstance().getString(KEY)) ?? {}) as Record<string, OpenProposal>;

/** The last one to each partner, unless it was refused. The device keeps them: the page may be loaded anew meanwhile. */
const openProposals = {
  get: (partner: string): OpenProposal | undefined => readAll()[partner],
  keep: (partner: string, proposal: OpenProposal) =>
    getMMKVInstance().set(KEY, JSON.stringify({ ...readAll(), [partner]: proposal })),
  drop: (partner: string) => {
    const { [partner]: _, ...others } = readAll();
    getMMKVInstance().set(KEY, JSON.stringify(others));
  },
};
