import { useSyncExternalStore } from 'react';

import { asyncStore } from './asyncStore';
import { reportError, setCrashReporterUser } from './crashReporter';
import { getMMKVInstance } from './fastStore';
import { forgetWaitingRecords } from './outsideService';
import { pdfFiles } from './pdf/pdfFiles';

/** When somebody was last asked to rate the app. The phone's one answer, whoever is signed in. */
export const LAST_REVIEW_REQUESTED = 'LAST_REVIEW_REQUESTED';

/** What has opened by itself here, and doesn't again, whoever is signed in. */
export const LOAN_APPROVAL_SHOWN = 'didAlreadyShowCreditasFullDialog';
export const SHOWN_DOCUMENT_ORDERS = 'crlv.navigatedOrders';
export const NEW_INITIATIVES_SHOWN = 'should-show-tour-guide-novas-iniciativas';

/** The word on motorcycles beside the insurance that is offered. */
export const MOTORCYCLE_ALERT_CLOSED = 'insurance.hasMotorcycle.showAlertCard';

/** Payments of which nobody has said yet how they ended. */
export const OPEN_PAYMENTS = 'checkout.openAttempts';

/** When a browser's windows were last looked at. */
export const LAST_IN_SIGHT = 'LAST_IN_SIGHT';

/** Proposals that went out to partners, each with whose it is. */
export const OPEN_PROPOSALS = 'proposals.open';

/** Pages of Justos's where an insurance may have been paid. */
export const JUSTOS_PAYMENTS = 'justos.openPayments';

/** What is stored of the device and of this installation. All else is about a person, and goes when they leave. */
const OF_DEVICE = new Set([
  LAST_REVIEW_REQUESTED,
  LOAN_APPROVAL_SHOWN,
  SHOWN_DOCUMENT_ORDERS,
  NEW_INITIATIVES_SHOWN,
  MOTORCYCLE_ALERT_CLOSED,
  'USER_DEVICE',
  'DEVICE_TOKEN',
  'TAKEN_DEVICE_TOKEN',
  'USER_GUID',
  'CREDENTIALS_CHANGE',
  LAST_IN_SIGHT,
  'ANALYTICS_DEVICE_ID',
  'ATTRIBUTION_DEVICE_ID',
  // Events of what has already happened: each knows whose it is.
  'ANALYTICS_CALLS',
  'TarvioEventBatch',
]);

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

/** Lets whoever holds more than a value, a subscription for one, drop it when the person leaves. */
export const whenUserLeaves = (drop: () => void) => void holders.add(drop);

/** Clears what the device holds of the person who was signed in: documents, typed forms, fetched data. */
export const forgetUserData = async () => {
  await runAll([() => clearAsyncStore(), () => clearFastStore(), pdfFiles.clear, forgetWaitingRecords, ...holders]);
  setCrashReporterUser(undefined);
};

const absences = new Set<() => void>();

/** Runs where the person turns out to have left without signing out. */
export const whenUserHasLeft = (run: () => void) => void absences.add(run);

/**
 * Clears what is stored of a person who left without signing out. They may come back, and must not pay or order anything
 * twice.
 */
export const forgetLeftData = () => {
  const isLeft = (key: string) => isOfPerson(key) && ![OPEN_PAYMENTS, JUSTOS_PAYMENTS, OPEN_PROPOSALS].includes(key);
  return runAll([
    () => clearAsyncStore(isLeft),
    () => clearFastStore(isLeft),
    pdfFiles.clear,
    forgetWaitingRecords,
    ...absences,
  ]);
};

/** One that fails must not keep the others from being cleared. */
const runAll = async (steps: (() => unknown)[]) => {
  const results = await Promise.allSettled(steps.map(async (step) => step()));
  for (const result of results) {
    if (result.status === 'rejected') reportError('Erro ao apagar os dados do usuário', result.reason);
  }
};

const isOfPerson = (key: string) => !OF_DEVICE.has(key);

const clearAsyncStore = async (isGone = isOfPerson) => {
  const keys = await asyncStore.getKeys();
  await Promise.all(keys.filter(isGone).map(asyncStore.remove));
};

const clearFastStore = (isGone = isOfPerson) => {
  const store = getMMKVInstance();
  for (const key of store.getAllKeys().filter(isGone)) store.remove(key);
};
