import { startTransition, useLayoutEffect, useState } from 'react';

import { tagUxcamScreen } from '@/analytics/analytics';
import { getToken } from '@/api/auth/token';
import { LaunchPicture } from '@/components/feedback/LaunchPicture';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { ServicesUnreachable } from '@/components/feedback/ServicesUnreachable';
import { setRouteOpener } from '@/hooks/navigation/openRoute';
import { loadNewVersion } from '@/platform/newVersion';
import { ValueProposition } from '@/screens/ValueProposition/ValueProposition';
import { takeDecision } from '@/startup/decideRoute';
import type { StartRoute } from '@/startup/startRoute';

import type { NavigationProps } from './Navigation';
import type { MainRoute } from './routes';
import { fillWindow } from './wholeWindow';

/**
 * In a browser everything has to be fetched first. Somebody new gets their first screen alone, and the navigation with all
 * that hangs on it while they read; it takes over when they go on.
 */
export const Entrance = ({ onStart }: NavigationProps) => {
  const [screen, show] = useState(() => <LaunchPicture shownFor={performance.now()} />);

  // Before the first paint: on a slow phone that alone is a tenth of a second.
  useLayoutEffect(() => {
    const enter = async (decided: StartRoute, address: string, next?: MainRoute) => {
      try {
        const { openNavigation } = await fetchNavigation();
        const navigation = await openNavigation(decided, address, next);
        // There is much to draw: in steps, or a slow phone would stand still for as long.
        startTransition(() => show(navigation));
      } catch (error) {
        if (await loadNewVersion(error)) return;
        show(
          <ScreenMessage
            title="Não conseguimos abrir o Tarvio"
            text="Confira sua conexão e tente de novo."
            action="Tentar de novo"
            onPress={() => enter(decided, address, next)}
          />,
        );
      }
    };

    /** Says at once that the press was heard. */
    const leaveFirstScreen = (decided: StartRoute, address: string) => (name: MainRoute) => {
      setRouteOpener(() => undefined);
      show(<ValueProposition isLeaving />);
      void enter(decided, address, name);
    };

    const begin = async () => {
      const decided = await takeDecision();
      const address = location.pathname;
      if (!decided) return show(<ServicesUnreachable onRetry={tryAgain} />);
      if (decided.name === 'ValueProposition' && ['/', '/ValueProposition'].includes(address)) {
        setRouteOpener(leaveFirstScreen(decided, address));
        show(<ValueProposition />);
        tagUxcamScreen(decided.name);
      } else await enter(decided, address);
      onStart?.();
    };

    const tryAgain = () => {
      show(<LaunchPicture />);
      void begin();
    };

    document.title = 'Tarvio';
    fillWindow();
    void begin();
  }, [onStart]);

  return screen;
};

/** What the first screen itself needs comes first. */
const HEAD_START = 1000;

/** Where the page was served with somebody signed in, one file has all that they will see, and is already under way. */
const runSignedInCode = () => {
  const { signedInCode: src } = globalThis as { signedInCode?: string };
  if (!src) return undefined;
  // Without it the code comes piece by piece.
  return new Promise((done) => {
    document.head.append(Object.assign(document.createElement('script'), { src, onload: done, onerror: done }));
  });
};

const signedInCode = runSignedInCode();

const fetchNavigation = async () => {
  await signedInCode;
  return import('./navigationBundle');
};

/** While the start is being decided, the code that it will most likely end on is already under way. */
const fetchLikelyScreen = async () => {
  if (await getToken().catch(() => null)) await fetchAhead('TabOutlet');
  else setTimeout(() => void fetchNextStep(), HEAD_START);
};

/** The step's own code comes beside that of the navigation, which only then asks for it. */
const fetchNextStep = () =>
  Promise.all([fetchAhead('LoginPhone'), import('@/screens/LoginPhone/LoginPhone').catch(() => undefined)]);

const fetchAhead = async (screen: MainRoute) => {
  const bundle = await fetchNavigation().catch(() => undefined);
  await bundle?.preloadScreen(screen);
};

// Not when the first picture shows, but at once: that is a third of a second on a slow phone.
void fetchLikelyScreen();
