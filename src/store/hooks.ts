import { useSyncExternalStore } from 'react';

import { type Dispatch, type RootState, store } from './store';

export const useAppDispatch = (): Dispatch => store.dispatch;

/** The value that a selector takes from the state. For the same state it must be the same value, not a new record. */
export const useAppSelector = <Selected>(select: (state: RootState) => Selected) => {
  const getSelected = () => select(store.getState());
  return useSyncExternalStore(store.subscribe, getSelected, getSelected);
};
