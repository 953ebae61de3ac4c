import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';

import { LaunchPicture } from '@/components/feedback/LaunchPicture';
import { ServicesUnreachable } from '@/components/feedback/ServicesUnreachable';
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
  const [isUnreachable, setUnreachable] = useState(false);

  // Before the first paint: on a slow phone that alone is a tenth of a second.
  useLayoutEffect(() => void askForTracking(), []);
  useLayoutEffect(() => {
    if (isUnreachable) return;
    void takeDecision().then(async (decided) => {
      if (decided) navigation.reset((await openingState(decided, path)) as never);
      else setUnreachable(true);
      splash.hide();
    });
  }, [isUnreachable, navigation, openingState, path]);

  return isUnreachable ? <ServicesUnreachable onRetry={() => setUnreachable(false)} /> : <LaunchPicture />;
};
