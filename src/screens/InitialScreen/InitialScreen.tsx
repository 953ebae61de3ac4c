import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { LaunchPicture } from '@/components/feedback/LaunchPicture';
import { splash } from '@/platform/splash';
import { askForTracking } from '@/startup/askForTracking';
import { takeDecision } from '@/startup/decideRoute';
import type { StartRoute } from '@/startup/startRoute';

type InitialScreenProps = {
  /** What to open for the route decided on; a page's address may name a screen of its own. */
  openingState: (decided: StartRoute, address?: string) => Promise<{ index: number; routes: { name: string }[] }>;
};

/** Up while the app finds out who opened it. */
export const InitialScreen = ({ openingState }: InitialScreenProps) => {
  const navigation = useNavigation();
  const { path } = useRoute();

  // Before the first paint: on a slow phone that alone is a tenth of a second.
  useLayoutEffect(() => {
    void askForTracking();
    void takeDecision()
      .then((decided) => openingState(decided, path))
      .then((state) => {
        navigation.reset(state as never);
        splash.hide();
      });
  }, [navigation, openingState, path]);

  return <LaunchPicture />;
};
