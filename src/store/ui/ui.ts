import { reducerOf } from '../reducer';

export type UiState = {
  /** The link that the app was opened with, until it has been followed. */
  deepLink: string | null;
};

export type UiAction = { type: 'SET_DEEP_LINK'; value: string | null };

export const setDeepLink = (value: string | null): UiAction => ({ type: 'SET_DEEP_LINK', value });

export const ui = reducerOf<UiState, UiAction>(
  { deepLink: null },
  { SET_DEEP_LINK: (state, { value }) => ({ ...state, deepLink: value }) },
);
