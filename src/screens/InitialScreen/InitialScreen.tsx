import { useNavigation, useRoute } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useLayoutEffect, useState } from 'react';

import { LaunchPicture } from '@/components/feedback/LaunchPicture';
import { ServicesUnreachable } from '@/components/feedback/ServicesUnreachable';
import { splash } from '@/platform/splash';
import { askForTracking } from '@/startup/askForTracking';
import { followStart } from '@/startup/decideRoute';
import type { StartRoute } from '@/startup/startRoute';

const loadKept = () => import('./KeptAtHand');
const KeptAtHand = lazy(async () => ({ default: (await loadKept()).KeptAtHand }));
const KeptDocumentsLink = lazy(async () => ({ default: (await loadKept()).KeptDocumentsLink }));

/** If the connection is only slow, the answer usually comes within this time. */
export const PATIENCE = { lasts: 4000 };

type InitialScreenProps = {
  /** The routes to open for the start's decision. The page's address may name another screen. */
  openingState: (decided: StartRoute, address?: string) => Promise<{ index: number; routes: { name: string }[] }>;
};

/** Shown while the app finds out who the person is. */
export const InitialScreen = ({ openingState }: InitialScreenProps) => {
  const navigation = useNavigation();
  const { path } = useRoute();
  /** There while no service answers. */
  const [retry, setRetry] = useState<() => void>();
  const [isLate, setLate] = useState(false);

  // This runs before the first paint. On a slow phone, the first paint alone takes a tenth of a second.
  useLayoutEffect(() => void askForTracking(), []);
  useLayoutEffect(() => {
    let isHere = true;
    const open = async (decided: StartRoute) => {
      const opening = await openingState(decided, path);
      // If the person has opened their documents meanwhile, they stay there.
      if (!isHere) return;
      navigation.reset(opening as never);
      splash.hide();
    };
    const excuse = (tryAgain: () => void) => {
      if (!isHere) return;
      setRetry(() => () => {
        setRetry(undefined);
        tryAgain();
      });
      splash.hide();
    };
    followStart(open, excuse);
    return () => void (isHere = false);
  }, [navigation, openingState, path]);

  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE.lasts);
    return () => clearTimeout(timer);
  }, []);

  return retry ? (
    <ServicesUnreachable onRetry={retry}>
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
