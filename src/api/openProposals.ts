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
  /** The proposals that were there before. */
  knownIds: string[];
  sentAt: number;
  /** When somebody heard that it was made. */
  madeAt?: number;
  /** Its service failed, and didn't list it. */
  hasFailed?: boolean;
};

/** How long after it was sent a proposal may still be made. */
export const LONGEST_WAY = 90_000;

const AN_HOUR = 3_600_000;

/**
 * What this person, and nobody else, has sent within the last hour. All windows see it, and the device keeps it, for the app may
 * be closed, or the page loaded anew, before an answer comes.
 */
export const sentProposals = {
  of: (userId: string, scope?: string) =>
    readAll().filter((one) => one.userId === userId && (!scope || one.scope === scope) && ageOf(one) < AN_HOUR),
  add: (proposal: SentProposal) => writeAll([...readAll().filter((one) => ageOf(one) < AN_HOUR), proposal]),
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
  return Array.isArray(stored) ? (stored as SentProposal[]) : [];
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

/** Nobody knows yet whether it was made, and it may still be. */
export const isOpen = (proposal: SentProposal) =>
  !proposal.madeAt && !proposal.hasFailed && ageOf(proposal) < LONGEST_WAY;

/** It was made a moment ago: where it isn't listed, that will come. */
export const isFresh = ({ madeAt }: SentProposal) => Boolean(madeAt && Math.abs(Date.now() - madeAt) < LONGEST_WAY);

const ownProposals = async (scope?: string) => sentProposals.of((await getUserId()) ?? '', scope);

/** Those of the person who is signed in that are still being confirmed. */
export const fetchOpenProposals = async () => (await ownProposals()).filter(isOpen);

/** Whether one went out within the last hour. Then a service that fails doesn't say that there is none. */
export const hasSentProposal = async (scope: string) => (await ownProposals(scope)).length > 0;

/** Whoever sees the partner's list knows what has been made. */
export const confirmProposals = async (scope: string, listed: ListedProposal[]) => {
  const made = (await ownProposals(scope)).filter((one) => isOpen(one) && isListed(one, listed));
  for (const { id } of made) sentProposals.change(id, { madeAt: Date.now() });
  return made.length > 0;
};

/** A proposal as its partner lists it. */
export type ListedProposal = { id: string; hasEnded: boolean; terms: Terms };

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
export const isListed = ({ knownIds, terms }: Pick<SentProposal, 'knownIds' | 'terms'>, listed: ListedProposal[]) =>
  listed.some((one) => !knownIds.includes(one.id) && holdsTerms(terms, one));
