import { useNavigation, useRoute } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useLayoutEffect, useState } from 'react';

import { LaunchPicture } from '@/components/feedback/LaunchPicture';
import { ServicesUnreachable } from '@/components/feedback/ServicesUnreachable';
import { splash } from '@/platform/splash';
import { askForTracking } from '@/startup/askForTracking';
import { takeDecision } from '@/startup/decideRoute';
import type { StartRoute } from '@/startup/startRoute';

const loadKept = () => import('./KeptAtHand');
const KeptAtHand = lazy(async () => ({ default: (await loadKept()).KeptAtHand }));
const KeptDocumentsLink = lazy(async () => ({ default: (await loadKept()).KeptDocumentsLink }));

/** A connection that is only slow mostly answers before that. */
export const PATIENCE = { lasts: 4000 };

type InitialScreenProps = {
  /** What to open for the route decided on; a page's address may name a screen of its own. */
  openingState: (decided: StartRoute, address?: string) => Promise<{ index: number; routes: { name: string }[] }>;
};

/** Up while the app finds out who opened it. */
export const InitialScreen = ({ openingState }: InitialScreenProps) => {
  const navigation = useNavigation();
  const { path } = useRoute();
  const [isUnreachable, setUnreachable] = useState(false);
  const [isLate, setLate] = useState(false);

  // Before the first paint: on a slow phone that alone is a tenth of a second.
  useLayoutEffect(() => void askForTracking(), []);
  useLayoutEffect(() => {
    if (isUnreachable) return undefined;
    let isHere = true;
    void takeDecision().then(async (decided) => {
      const opening = decided && (await openingState(decided, path));
      // Who has opened their documents meanwhile stays with them.
      if (!isHere) return;
      if (opening) navigation.reset(opening as never);
      else setUnreachable(true);
      splash.hide();
    });
    return () => void (isHere = false);
  }, [isUnreachable, navigation, openingState, path]);

  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE.lasts);
    return () => clearTimeout(timer);
  }, []);

  return isUnreachable ? (
    <ServicesUnreachable onRetry={() => setUnreachable(false)}>
      <Suspense fallback={null}>
        <KeptDocumentsLink />
      </Suspense>
    </ServicesUnreachable>
  ) : (
    <>
      <LaunchPicture />
      {isLate && (
        <Suspense fallback={null}>
          <KeptAtHand />
        </Suspense>
      )}
    </>
  );
};
