import {
  findFocusedRoute,
  type InitialState,
  NavigationContainer,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { useEffect } from 'react';

import { tagUxcamScreen } from '@/analytics/analytics';
import { Overlays } from '@/components/overlays/Overlays';
import { beginMoment } from '@/design-system/firstMoment';
import { setRouteOpener } from '@/hooks/navigation/openRoute';

import { fetchNext } from './fetchNext';
import { linking } from './linking';
import { MainStack } from './MainStack';
import type { MainRoute, MainStackParams } from './routes';
import { useStayInApp } from './useStayInApp';

export type NavigationProps = {
  /** Where the app opens. Without it, the start-up screen decides. */
  initialState?: InitialState;
  /** A screen that opens over that one at once. */
  next?: MainRoute;
  /** Called when the start-up screen has led on to another screen. */
  onStart?: () => void;
};

export const Navigation = ({ initialState, next, onStart }: NavigationProps) => {
  const container = useNavigationContainerRef<MainStackParams>();
  useStayInApp(container);

  // Not earlier: the stack can't be steered before its own effects have run.
  useEffect(() => {
    const open = (name: MainRoute) => container.navigate(name as never);
    setRouteOpener(open);
    if (next) open(next);
  }, [container, next]);

  const onReady = () => {
    const route = container.getCurrentRoute();
    // If the app opens directly on a screen, `onStateChange` isn't called for it. With `next`, the first screen has been
    // reported already.
    if (route && initialState && !next) tagUxcamScreen(route.name);
    fetchNext(route?.name);
  };

  const onStateChange = (state?: InitialState) => {
    const route = state && findFocusedRoute(state);
    beginMoment();
    if (route) tagUxcamScreen(route.name);
    fetchNext(route?.name);
    if (!initialState) onStart?.();
  };

  return (
    <NavigationContainer
      ref={container}
      initialState={initialState}
      onReady={onReady}
      onStateChange={onStateChange}
      linking={linking}
      // Each screen sets the title from its heading.
      documentTitle={NO_TITLE}
    >
      <MainStack />
      <Overlays />
    </NavigationContainer>
  );
};

const NO_TITLE = { enabled: false };
