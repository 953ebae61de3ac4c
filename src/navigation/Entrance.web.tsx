import { startTransition, useLayoutEffect, useState } from 'react';

import { tagUxcamScreen } from '@/analytics/analytics';
import { getToken } from '@/api/auth/token';
import { LaunchPicture } from '@/components/feedback/LaunchPicture';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { ServicesUnreachable } from '@/components/feedback/ServicesUnreachable';
import { setRouteOpener } from '@/hooks/navigation/openRoute';
import { guardLateImports } from '@/platform/leaving';
import { loadNewVersion } from '@/platform/newVersion';
import { ValueProposition } from '@/screens/ValueProposition/ValueProposition';
import { followStart } from '@/startup/decideRoute';
import type { StartRoute } from '@/startup/startRoute';

import type { NavigationProps } from './Navigation';
import type { MainRoute } from './routes';
import { fillWindow } from './wholeWindow';

/**
 * In a browser, all code has to be fetched first. A new person gets only their first screen, and the navigation loads while
 * they read. It takes over when they go on.
 */
export const Entrance = ({ onStart }: NavigationProps) => {
  const [screen, show] = useState(() => <LaunchPicture shownFor={performance.now()} />);

  // This runs before the first paint. On a slow phone, the first paint alone takes a tenth of a second.
  useLayoutEffect(() => {
    const enter = async (decided: StartRoute, address: string, next?: MainRoute) => {
      try {
        const { openNavigation } = await fetchNavigation();
        const navigation = await openNavigation(decided, address, next);
        // There is much to draw. It is drawn in steps, so that a slow phone doesn't stand still meanwhile.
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

    /** Shows at once that the app has noticed the press. */
    const leaveFirstScreen = (decided: StartRoute, address: string) => (name: MainRoute) => {
      setRouteOpener(() => undefined);
      show(<ValueProposition isLeaving />);
      void enter(decided, address, name);
    };

    const open = async (decided: StartRoute) => {
      const address = location.pathname;
      if (decided.name === 'ValueProposition' && ['/', '/ValueProposition'].includes(address)) {
        setRouteOpener(leaveFirstScreen(decided, address));
        show(<ValueProposition />);
        tagUxcamScreen(decided.name);
      } else await enter(decided, address);
      onStart?.();
    };

    const excuse = (tryAgain: () => void) => {
      const retry = () => {
        show(<LaunchPicture />);
        tryAgain();
      };
      show(<ServicesUnreachable onRetry={retry} />);
    };

    document.title = 'Tarvio';
    fillWindow();
    followStart(open, excuse);
  }, [onStart]);

  return screen;
};

/** The code that the first screen itself needs loads first. */
const HEAD_START = 1000;

/**
 * If the server knew that somebody is signed in, the page names one file with all code that they will see. That file is
 * already loading.
 */
const runSignedInCode = () => {
  const { signedInCode: src } = globalThis as { signedInCode?: string };
  if (!src) return undefined;
  // Without this file, the code comes piece by piece.
  return new Promise((done) => {
    document.head.append(Object.assign(document.createElement('script'), { src, onload: done, onerror: done }));
  });
};

const signedInCode = runSignedInCode();

guardLateImports();

const fetchNavigation = async () => {
  await signedInCode;
  return import('./navigationBundle');
};

/** While the app decides on the first screen, it already fetches the code of the most likely one. */
const fetchLikelyScreen = async () => {
  if (await getToken().catch(() => null)) await fetchAhead('TabOutlet');
  else setTimeout(() => void fetchNextStep(), HEAD_START);
};

/**
 * Fetches the next step's code and the navigation's code at the same time. Otherwise the navigation would ask for the step
 * only after it has loaded.
 */
const fetchNextStep = () =>
  Promise.all([fetchAhead('LoginPhone'), import('@/screens/LoginPhone/LoginPhone').catch(() => undefined)]);

const fetchAhead = async (screen: MainRoute) => {
  const bundle = await fetchNavigation().catch(() => undefined);
  await bundle?.preloadScreen(screen);
};

// Starts now, not when the first picture shows. On a slow phone that saves a third of a second.
void fetchLikelyScreen();
