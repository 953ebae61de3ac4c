import { asyncStore } from '@/platform/asyncStore';
import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance } from '@/platform/fastStore';

/** Lets whoever holds a person's data in memory drop it when that person leaves. */
export const whenUserLeaves = (drop: () => void) => void holders.add(drop);

/** Clears what the device holds of the person who was signed in: documents, typed forms, fetched data. */
export const forgetUserData = async () => {
  const steps = [...PERSONAL_ENTRIES.map((key) => () => asyncStore.remove(key)), clearFastStore, ...holders];
  // One that fails must not keep the others from being cleared.
  const results = await Promise.allSettled(steps.map(async (step) => step()));
  for (const result of results) {
    if (result.status === 'rejected') reportError('Erro ao apagar os dados do usuário', result.reason);
  }
};

const holders = new Set<() => void>();

const PERSONAL_ENTRIES = ['USER_CARS', 'CHECKOUT_STATE', 'keepMeInformedCNH', 'keepMeInformedCnhBuyer'];

/** When somebody was last asked to rate the app. The phone's one answer, whoever is signed in. */
export const LAST_REVIEW_REQUESTED = 'LAST_REVIEW_REQUESTED';

/** All else that features keep there is about the person. */
const clearFastStore = () => {
  const store = getMMKVInstance();
  const lastReview = store.getString(LAST_REVIEW_REQUESTED);
  store.clearAll();
  if (lastReview) store.set(LAST_REVIEW_REQUESTED, lastReview);
};
