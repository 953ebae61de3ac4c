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

/** Follows the link that opened the app, and then each link that comes while the person is in the app. */
export const useDeepLink = () => {
  const navigation = useNavigation();

  useEffect(() => {
    const follow = (link: string) => {
      store.dispatch(setDeepLink(null));
      // A person who is paying stays there and learns the result.
      if (isPaying()) return true;
      const deeplinkPath = sanitizeDeepLink(link);
      const place = reloadedPlace(deeplinkPath, 'inApp');
      if (!place) return false;
      closeLayers();
      const { name, params } = routesInApp(place, { deeplinkPath }).at(-1)!;
      // The tabs are already there, below the other screens.
      navigation.dispatch(CommonActions.navigate(name, params, { pop: name === 'TabOutlet' }));
      return true;
    };

    const { deepLink } = store.getState().ui;
    if (deepLink) follow(deepLink);
    return onLink((link, isOwn) => {
      // A person who pressed a button expects a page. A link from outside may only want to open the app.
      if (!follow(link) && isOwn) showToast('error', 'Esta página não existe nesta versão do app.');
    });
  }, [navigation]);
};
