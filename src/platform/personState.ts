import { useSyncExternalStore } from 'react';

import { maybeJSONParse } from '@/utils/json';

import { asyncStore } from './asyncStore';
import { reportError, setCrashReporterUser } from './crashReporter';
import { deviceKeys } from './deviceKeys';
import { getMMKVInstance } from './fastStore';
import { isValid, type Kept } from './kept';
import { forgetWaitingRecords } from './outsideService';
import { pdfFiles } from './pdf/pdfFiles';

/** Payments whose result isn't known yet. */
export const OPEN_PAYMENTS = 'checkout.openAttempts';

/** Proposals that were sent to partners, each with the person it belongs to. */
export const OPEN_PROPOSALS = 'proposals.open';

/** Pages of Justos where the person may have paid for an insurance. */
export const JUSTOS_PAYMENTS = 'justos.openPayments';

const holders = new Set<() => void>();

/** State that screens share outside the store. It is about the person, so it starts anew when they leave. */
export const personState = <State>(initial: () => State) => {
  let state = initial();
  const listeners = new Set<() => void>();

  const set = (next: State) => {
    state = next;
    for (const listener of listeners) listener();
  };
  whenUserLeaves(() => set(initial()));

  return {
    get: () => state,
    set,
    /** Changes some fields of a record. */
    change: (changes: Partial<State>) => set({ ...state, ...changes }),
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
};

type Shared<State> = { get: () => State; subscribe: (listener: () => void) => () => void };

export const usePersonState = <State>({ get, subscribe }: Shared<State>) => useSyncExternalStore(subscribe, get, get);

/** For code that holds more than a value, such as a subscription. `drop` runs when the person leaves. */
export const whenUserLeaves = (drop: () => void) => void holders.add(drop);

/** Clears what the device holds of the person who was signed in: documents, typed forms, fetched data. */
export const forgetUserData = async () => {
  await runAll([() => clearAsyncStore(), () => clearFastStore(), pdfFiles.clear, forgetWaitingRecords, ...holders]);
  setCrashReporterUser(undefined);
};

const absences = new Set<() => void>();

/** `run` runs when the app finds that the person left without signing out. */
export const whenUserHasLeft = (run: () => void) => void absences.add(run);

/** Lists of what was sent. Each entry says whose it is. */
const SENT = [OPEN_PAYMENTS, JUSTOS_PAYMENTS, OPEN_PROPOSALS];

/**
 * Clears what is stored of a person who left without signing out. They may come back, and must not pay or order anything
 * twice. So what they sent stays as long as that could happen.
 */
export const forgetLeftData = () => {
  const isLeft = (key: string) => isOfPerson(key) && !SENT.includes(key);
  return runAll([
    () => clearAsyncStore(isLeft),
    () => clearFastStore(isLeft),
    forgetOutdated,
    pdfFiles.clear,
    forgetWaitingRecords,
    ...absences,
  ]);
};

/** Deletes what was sent so long ago that nobody needs it any more. */
export const forgetOutdated = () => {
  SENT.forEach(dropOutdated);
  // Answers about a driver, which only an earlier version reads.
  getMMKVInstance().remove('session.justos.questions');
};

const dropOutdated = (key: string) => {
  const store = getMMKVInstance();
  const stored = maybeJSONParse(store.getString(key));
  // An entry from an earlier version doesn't say until when it counts. Its list knows.
  const isLeft = ({ until = Infinity }: Partial<Kept>) => isValid({ until });
  const left = Array.isArray(stored) ? (stored as Partial<Kept>[]).filter(isLeft) : [];
  if (left.length > 0) store.set(key, JSON.stringify(left));
  else store.remove(key);
};

/** If one step fails, the others still run. */
const runAll = async (steps: (() => unknown)[]) => {
  const results = await Promise.allSettled(steps.map(async (step) => step()));
  for (const result of results) {
    if (result.status === 'rejected') reportError('Erro ao apagar os dados do usuário', result.reason);
  }
};

const OF_DEVICE = new Set<string>(Object.values(deviceKeys));

const isOfPerson = (key: string) => !OF_DEVICE.has(key);

const clearAsyncStore = async (isGone = isOfPerson) => {
  const keys = await asyncStore.getKeys();
  await Promise.all(keys.filter(isGone).map(asyncStore.remove));
};

const clearFastStore = (isGone = isOfPerson) => {
  const store = getMMKVInstance();
  for (const key of store.getAllKeys().filter(isGone)) store.remove(key);
};
