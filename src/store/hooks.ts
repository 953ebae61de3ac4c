import { useSyncExternalStore } from 'react';

import { type Dispatch, type RootState, store } from './store';

export const useAppDispatch = (): Dispatch => store.dispatch;

/** What a selector takes out of the state. It must give the same value for the same state, not a new record. */
export const useAppSelector = <Selected>(select: (state: RootState) => Selected) => {
  const getSelected = () => select(store.getState());
  return useSyncExternalStore(store.subscribe, getSelected, getSelected);
};
