import { Keyboard } from 'react-native';

import { keyboardDown, keyboardUp, type UiAction } from '@/store/ui/ui';

type Store = { dispatch: (action: UiAction) => unknown };

export const keyboardListeners = {
  /** Reports the on-screen keyboard's changes to the store. One call is enough for as long as the app runs. */
  registerListeners: ({ dispatch }: Store) => {
    Keyboard.addListener('keyboardDidShow', () => dispatch(keyboardUp()));
    Keyboard.addListener('keyboardDidHide', () => dispatch(keyboardDown()));
  },
  close: () => Keyboard.dismiss(),
};
