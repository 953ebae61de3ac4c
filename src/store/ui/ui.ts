import { reducerOf } from '../reducer';

export type UiState = {
  isKeyboardUp: boolean;
  /** Choosing a debit also added or removed another one, and the dialog that explains it is open. */
  isDebitForcedToggleModalOn: boolean;
  /** A RENAINF fine forced the change. */
  isRenainfForce: boolean;
  /** The link that the app was opened with, until it has been followed. */
  deepLink: string | null;

  // Nothing reads these. They stay for the same reason as what `src/unused.ts` lists.
  isFramingListClosed: boolean;
  hasNotification: boolean;
  exitApp: boolean;
  modalVisible: boolean;
  shouldFetchData: boolean;
  scrollEnabled: boolean;
};

export type UiAction =
  | { type: 'KEYBOARD_UP' | 'KEYBOARD_DOWN' }
  | { type: 'OPEN_FRAMING_LIST' | 'CLOSE_FRAMING_LIST' }
  | { type: 'ADD_NOTIFICATION_BADGE' | 'REMOVE_NOTIFICATION_BADGE' }
  | { type: 'TURN_FORCED_TOGGLE_DEBIT_MODAL_ON' | 'TURN_FORCED_TOGGLE_DEBIT_MODAL_OFF'; value: boolean }
  | { type: 'SET_EXIT_BUTTON' | 'SET_MODAL_VISIBLE' | 'SET_FETCH_DATA' | 'SET_SCROLL_ENABLED'; value: boolean }
  | { type: 'SET_DEEP_LINK'; value: string | null };

const initialState: UiState = {
  isKeyboardUp: false,
  isFramingListClosed: true,
  isDebitForcedToggleModalOn: false,
  isRenainfForce: false,
  hasNotification: false,
  exitApp: false,
  modalVisible: false,
  shouldFetchData: true,
  scrollEnabled: true,
  deepLink: null,
};

const set = (fields: Partial<UiState>) => (state: UiState) => ({ ...state, ...fields });

const setTo =
  <Field extends keyof UiState>(field: Field) =>
  (state: UiState, { value }: { value: UiState[Field] }) => ({ ...state, [field]: value });

export const ui = reducerOf<UiState, UiAction>(initialState, {
  KEYBOARD_UP: set({ isKeyboardUp: true }),
  KEYBOARD_DOWN: set({ isKeyboardUp: false }),
  OPEN_FRAMING_LIST: set({ isFramingListClosed: false }),
  CLOSE_FRAMING_LIST: set({ isFramingListClosed: true }),
  ADD_NOTIFICATION_BADGE: set({ hasNotification: true }),
  REMOVE_NOTIFICATION_BADGE: set({ hasNotification: false }),
  TURN_FORCED_TOGGLE_DEBIT_MODAL_ON: (state, { value }) => ({
    ...state,
    isDebitForcedToggleModalOn: true,
    isRenainfForce: value,
  }),
  TURN_FORCED_TOGGLE_DEBIT_MODAL_OFF: (state, { value }) => ({
    ...state,
    isDebitForcedToggleModalOn: false,
    isRenainfForce: value,
  }),
  SET_EXIT_BUTTON: setTo('exitApp'),
  SET_MODAL_VISIBLE: setTo('modalVisible'),
  SET_FETCH_DATA: setTo('shouldFetchData'),
  SET_SCROLL_ENABLED: setTo('scrollEnabled'),
  SET_DEEP_LINK: setTo('deepLink'),
});

export const keyboardUp = (): UiAction => ({ type: 'KEYBOARD_UP' });
export const keyboardDown = (): UiAction => ({ type: 'KEYBOARD_DOWN' });
export const removeNotificationBadge = (): UiAction => ({ type: 'REMOVE_NOTIFICATION_BADGE' });
export const setExitButton = (value: boolean): UiAction => ({ type: 'SET_EXIT_BUTTON', value });
export const setModalVisible = (value: boolean): UiAction => ({ type: 'SET_MODAL_VISIBLE', value });
export const setFetchData = (value: boolean): UiAction => ({ type: 'SET_FETCH_DATA', value });
export const setDeepLink = (value: string | null): UiAction => ({ type: 'SET_DEEP_LINK', value });

/** The value says whether a RENAINF fine forced the other debit. */
export const turnForcedToggleDebitModalOn = (value: boolean): UiAction => ({
  type: 'TURN_FORCED_TOGGLE_DEBIT_MODAL_ON',
  value,
});
export const turnForcedToggleDebitModalOff = (value: boolean): UiAction => ({
  type: 'TURN_FORCED_TOGGLE_DEBIT_MODAL_OFF',
  value,
});
