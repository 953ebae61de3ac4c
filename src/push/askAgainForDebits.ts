import type { DebitsDTO } from '@/api/debits/debits';
import { lookAgain, queryClient } from '@/api/queryClient';
import { getConfig } from '@/config/remoteValues';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';
import { store } from '@/store/store';

const SHORTEST_INTERVAL = 5000;
const USUAL_INTERVAL = 40_000;

let next: ReturnType<typeof setTimeout> | undefined;

/** Fetches late debits again and again while a screen waits for them, in case their message doesn't come. */
export const askAgainForDebits = () => {
  clearTimeout(next);
  next = setTimeout(() => {
    if (!isSomebodyWaiting()) return;
    store.dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: true }));
    void lookAgain(['vehicleDebits']);
    askAgainForDebits();
  }, getInterval());
};

/** Their message may have come before anything listened. */
export const lookForLateDebits = async () => {
  const queryKey = ['vehicleDebits'] as const;
  // The running request may have been answered before the debits were ready.
  if (queryClient.isFetching({ queryKey })) await lookAgain(queryKey);
  const known = queryClient.getQueriesData<DebitsDTO>({ queryKey, type: 'active' });
  if (known.some(([, debits]) => debits?.isLoadingDebits)) await lookAgain(queryKey);
};

/** A screen that already has debits waits too, if a message said that they are late. */
const isSomebodyWaiting = () => {
  const { debitsHasDelayedResponse: areLate } = store.getState().lateData.delayedMessageResponses;
  return queryClient
    .getQueryCache()
    .findAll({ queryKey: ['vehicleDebits'], type: 'active' })
    .some(({ state }) => areLate || ((state.data as DebitsDTO | undefined)?.isLoadingDebits ?? true));
};

const getInterval = () => {
  const wanted = Number(getConfig('async_pooling_interval_in_millis'));
  return wanted > SHORTEST_INTERVAL ? wanted : USUAL_INTERVAL;
};
