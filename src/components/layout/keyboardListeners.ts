import { Keyboard } from 'react-native';

import { keyboardDown, keyboardUp, type UiAction } from '@/store/ui/ui';

type Store = { dispatch: (action: UiAction) => unknown };

export const keyboardListeners = {
  /** Has the store follow the on-screen keyboard. Once is enough: it lasts as long as the app runs. */
  registerListeners: ({ dispatch }: Store) => {
    Keyboard.addListener('keyboardDidShow', () => dispatch(keyboardUp()));
    Keyboard.addListener('keyboardDidHide', () => dispatch(keyboardDown()));
  },
  close: () => Keyboard.dismiss(),
};
