import { HttpError, httpStatus } from '@/platform/http';
import { randomUUID } from '@/platform/randomId';

import { getUserId } from './auth/token';
import {
  endOfWay,
  holdsTerms,
  isFresh,
  isListed,
  isOnItsWay,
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
  /** Whether the partner's answer says that it has denied the proposal. Such a one keeps no other back. */
  isDenial?: (answer: Answer) => boolean;
  /**
   * The proposals that the person has within the scope. Nothing where none goes on, but nobody can say which ones there were. It
   * fails where not even that is known.
   */
  list: () => Promise<ListedProposal[] | undefined>;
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
  isDenial,
  list,
}: Sending<Answer>): Promise<Answer | undefined> => {
  const pressedAt = Date.now();
  const userId = (await getUserId()) ?? '';
  const last = () => sentProposals.of(userId, scope).at(-1);

  const listed = await lookBefore(list, last, terms);
  // Another window may have sent one meanwhile: from here on nothing comes in between.
  const former = last();
  const goingOn = listed?.find(({ hasEnded }) => !hasEnded);
  if (goingOn) {
    const isFormer = former && isListed(former, [goingOn]);
    // Who knew of it before they pressed wants another one.
    const wasKnown = former?.madeAt !== undefined && former.madeAt < pressedAt;
    if (isFormer && !wasKnown) sentProposals.change(former.id, { madeAt: Date.now() });
    if (!isFormer || wasKnown || !holdsTerms(terms, goingOn)) throw new OtherProposal(goingOn.terms);
    return undefined;
  }
  const isFormerListed = former && isListed(former, listed ?? []);
  if (former && !isFormerListed) {
    // Another window may have sent it while this one looked.
    if (!former.madeAt && isOnItsWay(former)) throw notKnown(former, terms);
    if (isFresh(former)) throw new OtherProposal(former.terms);
  }
  // Later the partner may list the new one alone.
  if (listed && former && !former.madeAt && !former.hasFailed) {
    sentProposals.change(former.id, isFormerListed ? { madeAt: Date.now() } : { isLost: true });
  }
  // What never arrived is told, unless the same goes out now.
  const same = sentProposals.of(userId, scope).filter(hasTerms(terms));
  for (const { id, isLost } of same) if (isLost) sentProposals.drop(id);

  const own = { id: randomUUID(), userId, scope, terms, knownIds: listed?.map(({ id }) => id), sentAt: Date.now() };
  sentProposals.add(own);
  const findOwn = async () => (isListed(own, (await list()) ?? []) ? FOUND : undefined);
  try {
    const answer = await sendOrFind<Answer | typeof FOUND>(send, findOwn, PAUSES_BEFORE_LOOKS);
    const hasEnded = answer !== FOUND && isDenial?.(answer);
    sentProposals.change(own.id, { madeAt: Date.now(), hasEnded });
    return answer === FOUND ? undefined : answer;
  } catch (error) {
    const isConflict = httpStatus(error) === CONFLICT;
    const other = isConflict ? (await list().catch(() => []))?.find(({ hasEnded }) => !hasEnded) : undefined;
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

const BETWEEN_LOOKS = 4000;

/**
 * The proposals that there are. Who tries again right after a failure waits until the former can no longer turn up: a list that
 * was asked for before doesn't tell.
 */
const lookBefore = async (
  list: Sending<object>['list'],
  last: () => SentProposal | undefined,
  terms: Terms,
): Promise<ListedProposal[] | undefined> => {
  const askedAt = Date.now();
  const look = await list().then(
    (listed) => ({ listed }),
    (error: unknown) => ({ error }),
  );
  const former = last();
  const isAwaited = former && !former.hasFailed && isOnItsWay(former);
  if (isAwaited && 'error' in look) throw notKnown(former, terms);
  const isSettled =
    !former || former.madeAt || former.isLost || ('listed' in look && isListed(former, look.listed ?? []));
  if (!isAwaited && !isSettled && askedAt < endOfWay(former)) {
    await new Promise((resolve) => setTimeout(resolve, Math.min(endOfWay(former) - Date.now(), BETWEEN_LOOKS)));
    return lookBefore(list, last, terms);
  }
  if ('error' in look) throw look.error;
  return look.listed;
};

/** Nobody can tell what became of the former. Who wanted something else now has to know that. */
const notKnown = (former: SentProposal, terms: Terms) =>
  hasTerms(terms)(former) ? new NotKnownYet() : new OtherProposal(former.terms, true);

const hasTerms = (terms: Terms) => (one: SentProposal) => JSON.stringify(one.terms) === JSON.stringify(terms);
