import { HttpError, httpStatus } from '@/platform/http';
import { randomUUID } from '@/platform/randomId';

import { getUserId } from './auth/token';
import {
  holdsTerms,
  isFresh,
  isListed,
  isOpen,
  LONGEST_WAY,
  type ListedProposal,
  type SentProposal,
  sentProposals,
  type Terms,
} from './openProposals';
import { isAnswerLost, NotKnownYet, PAUSES_BEFORE_LOOKS, sendOrFind } from './sendOrFind';

/** Nothing went out: another proposal goes on already, or may. */
export class OtherProposal extends Error {
  constructor(
    readonly terms: Terms,
    /** Nobody knows yet whether it was made. */
    readonly isUnconfirmed = false,
  ) {
    super('Há outra proposta em andamento');
    this.name = 'OtherProposal';
  }
}

type Sending<Answer> = {
  /** Within it nobody gets two that go on, as with one insurer for one vehicle. */
  scope: string;
  /** What the person has confirmed. A proposal that is found is this one only if it holds them. */
  terms: Terms;
  send: () => Promise<Answer>;
  /** The proposals that the person has within the scope. `hasSentProposal` tells what a failure of it may mean. */
  list: () => Promise<ListedProposal[]>;
};

/**
 * Sends a partner a proposal, and never a second one while another goes on. Where its answer got lost it may still turn up, and
 * until it can no longer do so another press only looks for it.
 *
 * The answer is absent where the partner lists the proposal instead.
 */
export const sendProposal = async <Answer extends object>({
  scope,
  terms,
  send,
  list,
}: Sending<Answer>): Promise<Answer | undefined> => {
  const pressedAt = Date.now();
  const userId = (await getUserId()) ?? '';
  const last = () => sentProposals.of(userId, scope).at(-1);

  const listed = await lookBefore(list, last, terms);
  // Another window may have sent one meanwhile: from here on nothing comes in between.
  const former = last();
  const goingOn = listed.find(({ hasEnded }) => !hasEnded);
  if (goingOn) {
    const isOwn = former && isListed(former, [goingOn]) && holdsTerms(terms, goingOn);
    if (!isOwn || (former.madeAt ?? pressedAt) < pressedAt) throw new OtherProposal(goingOn.terms);
    sentProposals.change(former.id, { madeAt: Date.now() });
    return undefined;
  }
  if (former && !isListed(former, listed)) {
    if (isOpen(former)) throw notKnown(former, terms);
    if (isFresh(former)) throw new OtherProposal(former.terms);
  }

  const own = { id: randomUUID(), userId, scope, terms, knownIds: listed.map(({ id }) => id), sentAt: Date.now() };
  sentProposals.add(own);
  const findOwn = async () => (isListed(own, await list()) ? FOUND : undefined);
  try {
    const answer = await sendOrFind<Answer | typeof FOUND>(send, findOwn, PAUSES_BEFORE_LOOKS);
    sentProposals.change(own.id, { madeAt: Date.now() });
    return answer === FOUND ? undefined : answer;
  } catch (error) {
    const isConflict = httpStatus(error) === CONFLICT;
    const other = isConflict ? (await list().catch(() => [])).find(({ hasEnded }) => !hasEnded) : undefined;
    // A phone sends a request again whose connection broke, and hears of the second one alone.
    if (other && isListed(own, [other])) {
      sentProposals.change(own.id, { madeAt: Date.now() });
      return undefined;
    }
    if (isAnswerLost(error)) sentProposals.change(own.id, { hasFailed: true });
    else if (error instanceof HttpError) sentProposals.drop(own.id);
    throw isConflict ? new OtherProposal(other?.terms ?? {}) : error;
  }
};

const FOUND = 'found';

const CONFLICT = 409;

/** A service that failed over a proposal may still have made it, for so long. */
const AFTERMATH = 20_000;

const BETWEEN_LOOKS = 4000;

/**
 * The proposals that there are. Who tries again right after a failure waits until the former can no longer turn up: a list that
 * was asked for before doesn't tell.
 */
const lookBefore = async (
  list: () => Promise<ListedProposal[]>,
  last: () => SentProposal | undefined,
  terms: Terms,
) => {
  for (;;) {
    const askedAt = Date.now();
    // oxlint-disable-next-line no-await-in-loop -- one look after another is the point
    const listed = await list().catch((error: unknown) => {
      const former = last();
      throw former && isOpen(former) ? notKnown(former, terms) : error;
    });
    const former = last();
    if (!former || former.madeAt || isOpen(former) || isListed(former, listed)) return listed;
    const end = former.sentAt + (former.hasFailed ? AFTERMATH : LONGEST_WAY);
    if (askedAt >= end) return listed;
    // oxlint-disable-next-line no-await-in-loop
    await new Promise((resolve) => setTimeout(resolve, Math.min(end - Date.now(), BETWEEN_LOOKS)));
  }
};

/** Nobody can tell what became of the former. Who wanted something else now has to know that. */
const notKnown = ({ terms: former }: SentProposal, terms: Terms) =>
  JSON.stringify(former) === JSON.stringify(terms) ? new NotKnownYet() : new OtherProposal(former, true);
