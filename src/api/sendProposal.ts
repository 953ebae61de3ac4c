import { HttpError, httpStatus } from '@/platform/http';
import { randomUUID } from '@/platform/randomId';
import { toServicesTime } from '@/platform/servicesClock';
import { shortMark } from '@/utils/shortMark';

import { getUserId } from './auth/token';
import {
  endOfWay,
  findListed,
  holdsTerms,
  isFresh,
  isOnItsWay,
  type ListedProposal,
  noteMade,
  type SentProposal,
  sentProposals,
  type Terms,
} from './openProposals';
import { isAnswerLost, NotKnownYet, PAUSES_BEFORE_LOOKS, sendOrFind } from './sendOrFind';

/** Nothing was sent, because there is another active proposal, or there may be one. */
export class OtherProposal extends Error {
  constructor(
    readonly terms: Terms,
    /** Nobody knows yet whether the other proposal was made. */
    readonly isUnconfirmed = false,
    /** The person sent it before, and learns only now that it was made. It has the answers of that time. */
    readonly isFormer = false,
  ) {
    super('Há outra proposta em andamento');
    this.name = 'OtherProposal';
  }
}

/** Without an answer, the proposal was found in the list. */
type Ending<Answer> = { answer: Answer } | { found: ListedProposal };

export type Proposal<Answer> = {
  /** The terms that the person has confirmed. A proposal in the list must have the same ones to count as this one. */
  terms: Terms;
  /** What the person has answered about themselves and the vehicle. With other answers, it is another proposal. */
  answers: object;
  send: () => Promise<Answer>;
};

type Sending<Answer> = Proposal<Answer> & {
  /** In one scope, nobody gets two active proposals. An example is one insurer for one vehicle. */
  scope: string;
  /**
   * The proposal in the partner's answer, if it has one. Then the caller shows it until the list has it. A proposal that was
   * denied at once doesn't block another one.
   */
  read?: (answer: Answer) => Pick<ListedProposal, 'id' | 'hasEnded'>;
  /**
   * The person's proposals in this scope. `undefined` means that none is active now, but the ended ones are unknown. If
   * even that is unknown, it throws.
   */
  list: () => Promise<ListedProposal[] | undefined>;
};

/**
 * Sends a proposal to a partner, but never a second one while another is active. If an answer gets lost, the proposal may
 * still appear in the partner's list. While that is possible, another press sends nothing and only checks the list.
 *
 * Returns the partner's answer, or `undefined` if the answer got lost but the list has the proposal.
 */
export const sendProposal = async <Answer extends object>({
  scope,
  terms,
  answers,
  send,
  read,
  list,
}: Sending<Answer>): Promise<Answer | undefined> => {
  const pressedAt = Date.now();
  const userId = (await getUserId()) ?? '';
  const last = () => sentProposals.of(userId, scope).at(-1);
  const asked = { terms, answers: shortMark(JSON.stringify(answers)) };

  const listed = await lookBefore(list, last, asked);
  // Another window may have sent a proposal meanwhile. From here on, nothing can happen in between.
  if (isAnsweredBy(last(), listed, asked, pressedAt)) return undefined;

  // The person is told about proposals that never arrived, unless they send the same one again.
  const formers = sentProposals.of(userId, scope);
  for (const { id, isLost } of formers.filter(hasTerms(terms))) if (isLost) sentProposals.drop(id);

  const own = {
    ...asked,
    id: randomUUID(),
    userId,
    scope,
    // The list may still lack a proposal that was denied a moment ago.
    knownIds: [...(listed ?? []).map(({ id }) => id), ...formers.flatMap(({ listedId }) => listedId || [])],
    hasReadList: Boolean(listed),
    sentAt: Date.now(),
  };
  sentProposals.add(own);
  /** Takes a listed proposal for this one, unless it is a former one that its partner lists only now. */
  const take = (found: ListedProposal) => {
    const former = formers.find((one) => isLateFormer(one, own, found));
    noteMade(former ?? own, found);
    if (!former) return undefined;
    sentProposals.drop(own.id);
    throw new OtherProposal(found.terms, false, true);
  };
  const findOwn = async () => {
    const found = findListed(own, (await list()) ?? []);
    if (found === undefined) throw new NotKnownYet();
    return found ? { found } : undefined;
  };
  try {
    const end = await sendOrFind<Ending<Answer>>(async () => ({ answer: await send() }), findOwn, PAUSES_BEFORE_LOOKS);
    if ('found' in end) return take(end.found);
    noteMade(own, read?.(end.answer), Boolean(read));
    return end.answer;
  } catch (error) {
    const isConflict = httpStatus(error) === CONFLICT;
    const other = isConflict ? (await list().catch(() => []))?.find(({ hasEnded }) => !hasEnded) : undefined;
    // After a broken connection, a phone sends a request again by itself. The app only gets the answer to the second
    // request.
    if (other && findListed(own, [other])) return take(other);
    if (isAnswerLost(error)) sentProposals.change(own.id, { hasFailed: true });
    else if (error instanceof HttpError) sentProposals.drop(own.id);
    throw isConflict ? new OtherProposal(other?.terms ?? {}) : error;
  }
};

/** What a press asks for, as the device remembers it. */
type Asked = Pick<SentProposal, 'terms' | 'answers'>;

/**
 * True if the last proposal was made and is the one that this press asks for. It throws if a different proposal is active,
 * or may be. Then nothing is sent.
 */
const isAnsweredBy = (
  former: SentProposal | undefined,
  listed: ListedProposal[] | undefined,
  asked: Asked,
  pressedAt: number,
) => {
  const goingOn = listed?.find(({ hasEnded }) => !hasEnded);
  const listedFormer = former && findListed(former, goingOn ? [goingOn] : (listed ?? []));
  // If the person knew about the former proposal before this press, they want another one.
  const isNews = Boolean(listedFormer && !(former.madeAt && former.madeAt < pressedAt));
  if (listedFormer && isNews) noteMade(former, listedFormer);
  if (goingOn) {
    if (isNews && holdsTerms(asked.terms, goingOn) && former?.answers === asked.answers) return true;
    throw new OtherProposal(goingOn.terms, false, isNews);
  }
  if (!former || listedFormer) return false;

  if (!former.madeAt && isOnItsWay(former)) throw notKnown(former, asked);
  if (isFresh(former)) throw new OtherProposal(former.terms);
  if (listed && !former.madeAt && !former.hasFailed) sentProposals.change(former.id, { isLost: true });
  return false;
};

/**
 * True if a partner lists a former proposal with other answers so late that it looks like `own`. The listed one belongs to
 * the one that was sent at about that time.
 */
const isLateFormer = (former: SentProposal, own: SentProposal, { madeAt = Number.NaN }: ListedProposal) =>
  !former.madeAt &&
  former.answers !== own.answers &&
  hasTerms(own.terms)(former) &&
  Math.abs(madeAt - toServicesTime(former.sentAt)) < Math.abs(madeAt - toServicesTime(own.sentAt));

const CONFLICT = 409;

const BETWEEN_LOOKS = 4000;

/**
 * The current proposals. After a failure, the last proposal may still appear in the list for some seconds. If the person
 * presses again meanwhile, the press waits here, because an earlier list says nothing about it.
 */
const lookBefore = async (
  list: Sending<object>['list'],
  last: () => SentProposal | undefined,
  asked: Asked,
): Promise<ListedProposal[] | undefined> => {
  const askedAt = Date.now();
  const look = await list().then(
    (listed) => ({ listed }),
    (error: unknown) => ({ error }),
  );
  const former = last();
  const isAwaited = former && !former.hasFailed && isOnItsWay(former);
  if (isAwaited && 'error' in look) throw notKnown(former, asked);
  const isSettled =
    !former || former.madeAt || former.isLost || ('listed' in look && findListed(former, look.listed ?? []));
  if (!isAwaited && !isSettled && askedAt < endOfWay(former)) {
    await new Promise((resolve) => setTimeout(resolve, Math.min(endOfWay(former) - Date.now(), BETWEEN_LOOKS)));
    return lookBefore(list, last, asked);
  }
  if ('error' in look) throw withoutRefusal(look.error);
  return look.listed;
};

/** Nothing was sent yet. So whatever the list's service answers, the partner hasn't refused the proposal. */
const withoutRefusal = (error: unknown) =>
  error instanceof HttpError && error.response
    ? new HttpError(error.message, error.request, { ...error.response, status: 503 })
    : error;

/** Nobody knows whether the last proposal was made. If the person now sends a different one, they must be told about it. */
const notKnown = (former: SentProposal, { terms, answers }: Asked) =>
  hasTerms(terms)(former) && former.answers === answers ? new NotKnownYet() : new OtherProposal(former.terms, true);

const hasTerms = (terms: Terms) => (one: SentProposal) => JSON.stringify(one.terms) === JSON.stringify(terms);
