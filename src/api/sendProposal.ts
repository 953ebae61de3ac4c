import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

import { NotKnownYet, sendOrFind } from './sendOrFind';

/** What a proposal can be told from the others by. */
type Listed = { id?: string | number };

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
  const idsThere = async () => (await list()).map(({ id }) => String(id));
  const former = openProposals.get(partner);
  // Without knowing those of before, nobody could tell the new one from them.
  const knownIds = former?.knownIds ?? (await idsThere());
  const findNew = async () => (await idsThere()).find((id) => !knownIds.includes(id));

  if (former && (await findNew())) {
    openProposals.close(partner);
    return undefined;
  }
  if (former && Date.now() - former.sentAt < LONGEST_WAY) throw new NotKnownYet();

  openProposals.open(partner, { knownIds, sentAt: Date.now() });
  try {
    const answer = await sendOrFind<Answer | string>(send, findNew);
    openProposals.close(partner);
    return typeof answer === 'string' ? undefined : answer;
  } catch (error) {
    if (!(error instanceof NotKnownYet)) openProposals.close(partner);
    throw error;
  }
};

/** How long after it was sent a proposal may still be made. */
const LONGEST_WAY = 90_000;

const KEY = 'proposals.open';

type OpenProposal = { knownIds: string[]; sentAt: number };

const readAll = () => (maybeJSONParse(getMMKVInstance().getString(KEY)) ?? {}) as Record<string, OpenProposal>;

/** Those of which nobody has said yet how they ended. The device keeps them: the page may be loaded anew meanwhile. */
const openProposals = {
  get: (partner: string): OpenProposal | undefined => readAll()[partner],
  open: (partner: string, proposal: OpenProposal) =>
    getMMKVInstance().set(KEY, JSON.stringify({ ...readAll(), [partner]: proposal })),
  close: (partner: string) => {
    const { [partner]: _, ...others } = readAll();
    getMMKVInstance().set(KEY, JSON.stringify(others));
  },
};
