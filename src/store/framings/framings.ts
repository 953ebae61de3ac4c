import type { Debit } from '@/api/debits/debits';

import { reducerOf } from '../reducer';

export type FramingsState = {
  /** The debit or fine whose details are open. */
  selected: Debit | null;
};

export type FramingsAction = { type: 'SET_SELECTED_FRAMING'; item: Debit };

export const framings = reducerOf<FramingsState, FramingsAction>(
  { selected: null },
  { SET_SELECTED_FRAMING: (state, { item }) => ({ ...state, selected: item }) },
);

export const setSelectedFraming = (item: Debit): FramingsAction => ({ type: 'SET_SELECTED_FRAMING', item });
