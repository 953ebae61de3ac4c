import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { showToast } from '@/components/toast/showToast';
import { closeLayers } from '@/design-system/openLayers';
import { isPaying } from '@/hooks/checkout/runningPayment';
import { onLink } from '@/platform/links';
import { store } from '@/store/store';
import { setDeepLink } from '@/store/ui/ui';

import { sanitizeDeepLink } from './deepLinks';
import { reloadedPlace, routesInApp } from './places';

/** Follows the link that the app was opened with, then each that comes while somebody is in the app. */
export const useDeepLink = () => {
  const navigation = useNavigation();

  useEffect(() => {
    const follow = (link: string) => {
      store.dispatch(setDeepLink(null));
      // Who is paying stays there, and learns how it went.
      if (isPaying()) return true;
      const deeplinkPath = sanitizeDeepLink(link);
      const place = reloadedPlace(deeplinkPath, 'inApp');
      if (!place) return false;
      closeLayers();
      const { name, params } = routesInApp(place, { deeplinkPath }).at(-1)!;
      // The tabs are there already, below whatever lies over them.
      navigation.dispatch(CommonActions.navigate(name, params, { pop: name === 'TabOutlet' }));
      return true;
    };

    const { deepLink } = store.getState().ui;
    if (deepLink) follow(deepLink);
    return onLink((link, isOwn) => {
      // Whoever pressed a button waits for a page. A link from outside may only mean the app.
      if (!follow(link) && isOwn) showToast('error', 'Esta página não existe nesta versão do app.');
    });
  }, [navigation]);
};
