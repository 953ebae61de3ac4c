import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { useEffect } from 'react';
import { Platform } from 'react-native';

import { store } from '@/store/store';

import type { MainStackParams } from './routes';

/** In a browser, "back" also leads to the steps of a finished sign-up. A person who is in the app stays there. */
export const useStayInApp = (container: NavigationContainerRefWithCurrent<MainStackParams>) => {
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    let wasInApp = false;
    return container.addListener('state', () => {
      const first = container.getRootState()?.routes[0]?.name;
      const isSignedIn = Boolean(store.getState().user.user.phone);
      if (wasInApp && isSignedIn && first !== 'TabOutlet' && first !== 'InitialScreen') {
        container.resetRoot({ routes: [{ name: 'TabOutlet' }] });
      } else {
        wasInApp = first === 'TabOutlet';
      }
    });
  }, [container]);
};
