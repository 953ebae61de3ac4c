import { OPEN_PROPOSALS } from '@/platform/personState';
import { toServicesTime } from '@/platform/servicesClock';

import { getUserId } from './auth/token';
import { type Sent, sentList } from './sentList';
import { KEPT, WAITS } from './waits';

type Term = string | number;

/** The data that distinguish a proposal from others. If several values are given, any of them may match. */
export type Terms = Record<string, Term | Term[] | undefined>;

/** A proposal that went out to a partner, unless it was refused. */
export type SentProposal = Sent & {
  /** The id of the press that sent it. */
  id: string;
  userId: string;
  /** In one scope, nobody gets two active proposals. */
  scope: string;
  terms: Terms;
  /** A short mark of the answers that it was sent with. Earlier versions kept none. */
  answers?: number;
  knownIds: string[];
  sentAt: number;
  /** Its id at the partner, as soon as an answer or a list has told it. A list may still lack it then. */
  listedId?: string;
  /** It had already ended when the app learned that it was made. Usually it was denied at once. */
  hasEnded?: boolean;
  /** The person finds it among their orders, because its partner's list or answer has it. */
  isShown?: boolean;
  /** Its service answered with an error and didn't list it. The person knows that. */
  hasFailed?: boolean;
  /** It never arrived, and the person hasn't answered that yet. */
  isLost?: boolean;
};

const all = sentList<SentProposal>(
  OPEN_PROPOSALS,
  (one) => {
    const time = one.madeAt || one.hasFailed ? KEPT.proposal : KEPT.openProposal;
    // Somebody may have put the phone's clock back since then.
    return ageOf(one) < time ? Date.now() + time - ageOf(one) : 0;
  },
  // Earlier versions sent nothing without that list.
  (one) => ({ hasReadList: true, ...one }),
);

/** The proposals that this person has sent. */
export const sentProposals = {
  of: (userId: string, scope?: string) =>
    all.get().filter((one) => one.userId === userId && (!scope || one.scope === scope)),
  add: (proposal: SentProposal) => all.set([...all.get(), proposal]),
  /** Changes only this proposal. If it was deleted when the person signed out, it stays deleted. */
  change: (id: string, changes: Partial<SentProposal>) =>
    all.set(all.get().map((one) => Object.assign(one, one.id === id && changes))),
  drop: (id: string) => all.set(all.get().filter((one) => one.id !== id)),
};

/** Notes that a proposal was made. `made` is what the partner says about it, in its list or in its answer. */
export const noteMade = (
  { id, madeAt }: Pick<SentProposal, 'id' | 'madeAt'>,
  made?: Pick<ListedProposal, 'id' | 'hasEnded'>,
  isShown = true,
) =>
  sentProposals.change(id, {
    madeAt: madeAt ?? Date.now(),
    listedId: made?.id,
    hasEnded: made?.hasEnded,
    isLost: false,
    ...(isShown && { isShown }),
  });

const ageOf = ({ sentAt }: SentProposal) => Math.abs(Date.now() - sentAt);

/**
 * Nothing shows it to the person. Either nobody knows yet whether it was made, or it is lost, or its partner is about to
 * list it.
 */
const isUntold = (one: SentProposal) => (one.madeAt ? isFresh(one) && !one.isShown : !one.hasFailed);

/** After this time, a proposal without an answer can no longer appear in its partner's list. */
export const endOfWay = ({ sentAt, hasFailed }: SentProposal) =>
  sentAt + (hasFailed ? WAITS.afterFailure : WAITS.underWay);

/** True if the proposal may still appear in the list. */
export const isOnItsWay = (one: SentProposal) => !one.madeAt && !one.isLost && ageOf(one) < endOfWay(one) - one.sentAt;

/** True if the proposal was just made and is still active. The list may show it a little later. */
export const isFresh = ({ madeAt, hasEnded }: SentProposal) =>
  Boolean(madeAt && !hasEnded && Math.abs(Date.now() - madeAt) < WAITS.underWay);

const ownProposals = async (scope?: string) => sentProposals.of((await getUserId()) ?? '', scope);

/** The signed-in person's proposals that nothing else shows: not confirmed yet, lost, or just made. */
export const fetchUntoldProposals = async () => (await ownProposals()).filter(isUntold);

/** True if a proposal was sent lately. Then an error of the service doesn't mean that there is no proposal. */
export const hasSentProposal = async (scope: string) => (await ownProposals(scope)).length > 0;

/** True if the partner may still be about to list it. */
export const isAwaited = (one: SentProposal) => isOnItsWay(one) || isFresh(one);

/** True if a sent proposal may still appear in the partner's list. */
export const mayTurnUp = async (scope: string) => (await ownProposals(scope)).some(isAwaited);

/**
 * Compares the sent proposals with a partner's list, which was requested at `askedAt`. Proposals in the list were made. If
 * a proposal's time is over and it isn't in the list, it never arrived.
 */
export const confirmProposals = async (
  kind: string,
  listedIn: (scope: string) => ListedProposal[],
  askedAt: number,
) => {
  const untold = (await ownProposals()).filter(
    (one) => isUntold(one) && one.scope.startsWith(kind) && one.sentAt <= askedAt,
  );
  let hasNews = false;
  for (const one of untold) {
    const made = findListed(one, listedIn(one.scope));
    // A partner may list one after all that counted as lost.
    if (made) noteMade(one, made);
    else if (!one.madeAt && !one.isLost && askedAt > endOfWay(one)) sentProposals.change(one.id, { isLost: true });
    else continue;
    hasNews = true;
  }
  return hasNews;
};

/** A proposal from the partner's list. */
export type ListedProposal = {
  id: string;
  hasEnded: boolean;
  terms: Terms;
  /** The time by the partner's clock, if the partner sends it. */
  madeAt?: number;
};

/** True if the listed proposal has the same terms. Missing values are ignored. */
export const holdsTerms = (terms: Terms, { terms: listed }: Pick<ListedProposal, 'terms'>) =>
  Object.entries(listed).every(([name, value]) => {
    const wanted = [terms[name]].flat().filter((one) => one !== undefined);
    return value === undefined || wanted.length === 0 || wanted.some((one) => isSame(one!, value as Term));
  });

const isSame = (one: Term, other: Term) =>
  typeof one === 'number' ? Math.abs(one - Number(other)) < A_CENTAVO : one.trim() === String(other).trim();

const A_CENTAVO = 0.01;

/** The sent proposal in the partner's list, or `false` if it isn't there. `undefined` if nobody can tell yet. */
export const findListed = (
  { listedId, knownIds, hasReadList, terms, sentAt, madeAt }: Omit<SentProposal, 'id' | 'userId' | 'scope'>,
  listed: ListedProposal[],
) => {
  if (listedId) return listed.find(({ id }) => id === listedId) ?? false;
  const alike = listed.filter((one) => !knownIds.includes(one.id) && holdsTerms(terms, one));
  // If the list from before the sending is missing, the app only knows that no other proposal was active then.
  const own = alike.find(({ hasEnded }) => hasReadList || !hasEnded);
  if (own) return own;
  // An ended proposal may be an older one. The sent one may still appear in the list until its time is over.
  const [since, time] = madeAt ? [madeAt, WAITS.afterFailure] : [sentAt, WAITS.underWay];
  const ended = alike.find((one) => (one.madeAt ?? 0) > toServicesTime(sentAt) - WAITS.clocksDiffer);
  if (!ended) return false;
  return Math.abs(Date.now() - since) > time ? ended : undefined;
};
