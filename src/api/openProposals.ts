import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance } from '@/platform/fastStore';
import { OPEN_PROPOSALS } from '@/platform/personState';
import { maybeJSONParse } from '@/utils/json';

import { getUserId } from './auth/token';

type Term = string | number;

/** What a proposal can be told from others by. Where several say the same thing, it may be any of them. */
export type Terms = Record<string, Term | Term[] | undefined>;

/** A proposal that went out to a partner, unless it was refused. */
export type SentProposal = {
  /** Of the press that sent it. */
  id: string;
  userId: string;
  /** Within it nobody gets two that go on. */
  scope: string;
  terms: Terms;
  /** The proposals that were there before. Absent where nobody could say. */
  knownIds?: string[];
  sentAt: number;
  /** When somebody heard that it was made. */
  madeAt?: number;
  /** It was denied at once. */
  hasEnded?: boolean;
  /** Its service failed, and didn't list it. The person knows. */
  hasFailed?: boolean;
  /** It never arrived, and the person hasn't seen that yet. */
  isLost?: boolean;
};

/** How long after it was sent a proposal may still be made. */
const LONGEST_WAY = 90_000;

/** The same where its service said that it failed. */
const AFTERMATH = 20_000;

const AN_HOUR = 3_600_000;
const A_WEEK = 7 * 24 * AN_HOUR;

/**
 * What this person, and nobody else, has sent. All windows see it, and the device keeps it, for the app may be closed, or the
 * page loaded anew, before an answer comes. What nobody has told them yet is kept longer.
 */
export const sentProposals = {
  of: (userId: string, scope?: string) =>
    readAll().filter((one) => one.userId === userId && (!scope || one.scope === scope)),
  add: (proposal: SentProposal) => writeAll([...readAll(), proposal]),
  /** Changes nothing of the others, and brings none back that has gone with its person. */
  change: (id: string, changes: Partial<SentProposal>) => {
    const all = readAll();
    Object.assign(all.find((one) => one.id === id) ?? {}, changes);
    writeAll(all);
  },
  drop: (id: string) => writeAll(readAll().filter((one) => one.id !== id)),
};

const readAll = () => {
  const stored = maybeJSONParse(getMMKVInstance().getString(OPEN_PROPOSALS));
  const all = Array.isArray(stored) ? (stored as SentProposal[]) : [];
  return all.filter((one) => ageOf(one) < (one.madeAt || one.hasFailed ? AN_HOUR : A_WEEK));
};

const writeAll = (proposals: SentProposal[]) => {
  try {
    getMMKVInstance().set(OPEN_PROPOSALS, JSON.stringify(proposals));
  } catch (error) {
    // A full device says nothing about the proposal.
    reportError('Erro ao guardar uma proposta em andamento', error);
  }
};

const ageOf = ({ sentAt }: SentProposal) => Math.abs(Date.now() - sentAt);

/** Nobody knows yet whether it was made. */
const isOpen = ({ madeAt, hasFailed, isLost }: SentProposal) => !madeAt && !hasFailed && !isLost;

/** When one of which nobody has heard can no longer turn up. */
export const endOfWay = ({ sentAt, hasFailed }: SentProposal) => sentAt + (hasFailed ? AFTERMATH : LONGEST_WAY);

/** It may still turn up. */
export const isOnItsWay = (one: SentProposal) => !one.madeAt && !one.isLost && ageOf(one) < endOfWay(one) - one.sentAt;

/** It was made a moment ago, and goes on: where it isn't listed, that will come. */
export const isFresh = ({ madeAt, hasEnded }: SentProposal) =>
  Boolean(madeAt && !hasEnded && Math.abs(Date.now() - madeAt) < LONGEST_WAY);

const ownProposals = async (scope?: string) => sentProposals.of((await getUserId()) ?? '', scope);

/** Those of the person who is signed in of which they haven't heard yet whether they were made. */
export const fetchUntoldProposals = async () => (await ownProposals()).filter((one) => isOpen(one) || one.isLost);

/** The person has seen that these never arrived. */
export const forgetLostProposals = (lost: SentProposal[]) => {
  for (const { id } of lost) sentProposals.drop(id);
};

/** Whether one went out within the last hour. Then a service that fails doesn't say that there is none. */
export const hasSentProposal = async (scope: string) => (await ownProposals(scope)).length > 0;

/** Whether a proposal that was sent may still get into the partner's list. */
export const mayTurnUp = async (scope: string) =>
  (await ownProposals(scope)).some((one) => isOnItsWay(one) || isFresh(one));

/**
 * Whoever sees the partner's list knows what has been made. What it lacked when it was asked for, and by then could no longer
 * turn up, never arrived.
 */
export const confirmProposals = async (
  kind: string,
  listedIn: (scope: string) => ListedProposal[],
  askedAt: number,
) => {
  const open = (await ownProposals()).filter(
    (one) => isOpen(one) && one.scope.startsWith(kind) && one.sentAt <= askedAt,
  );
  const made = open.filter((one) => isListed(one, listedIn(one.scope)));
  const lost = open.filter((one) => !made.includes(one) && askedAt > endOfWay(one));
  for (const { id } of made) sentProposals.change(id, { madeAt: Date.now() });
  for (const { id } of lost) sentProposals.change(id, { isLost: true });
  return made.length + lost.length > 0;
};

/** A proposal as its partner lists it. */
export type ListedProposal = {
  id: string;
  hasEnded: boolean;
  terms: Terms;
  /** By the partner's clock, where it says so. */
  madeAt?: number;
};

/** What a record lacks says nothing against it. */
export const holdsTerms = (terms: Terms, { terms: listed }: Pick<ListedProposal, 'terms'>) =>
  Object.entries(listed).every(([name, value]) => {
    const wanted = [terms[name]].flat().filter((one) => one !== undefined);
    return value === undefined || wanted.length === 0 || wanted.some((one) => isSame(one!, value as Term));
  });

const isSame = (one: Term, other: Term) =>
  typeof one === 'number' ? Math.abs(one - Number(other)) < A_CENTAVO : one.trim() === String(other).trim();

const A_CENTAVO = 0.01;

/** Whether the partner lists what was sent by then. */
export const isListed = (
  { knownIds, terms, sentAt }: Pick<SentProposal, 'knownIds' | 'terms' | 'sentAt'>,
  listed: ListedProposal[],
) => {
  const isNew = ({ id, hasEnded, madeAt = 0 }: ListedProposal) =>
    // None went on before.
    knownIds ? !knownIds.includes(id) : !hasEnded || madeAt > sentAt - CLOCKS_DIFFER;
  return listed.some((one) => isNew(one) && holdsTerms(terms, one));
};

/** Many a phone's clock was set by hand, in another time zone. */
const CLOCKS_DIFFER = 3 * AN_HOUR;
