import { NavigationContainerRefContext } from '@react-navigation/native';
import { lazy, Suspense, use, useSyncExternalStore } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { useAppSelector } from '@/store/hooks';

const loadHosts = () => import('./Hosts');
const Hosts = lazy(async () => ({ default: (await loadHosts()).Hosts }));
const ToastHost = lazy(async () => ({ default: (await loadHosts()).ToastHost }));

/**
 * What lies over every screen. It comes once somebody is signed in: nothing before that uses it, but for the messages about
 * what the device keeps for those whom a start without a connection can't know.
 */
export const Overlays = () => {
  const isSignedIn = useAppSelector(({ user }) => Boolean(user.user.phone));
  const showsKept = useShowsKept();
  if (!isSignedIn && !showsKept) return null;
  return (
    <ErrorBoundary place="Erro nas gavetas e avisos" fallback={() => null}>
      <Suspense>{isSignedIn ? <Hosts /> : <ToastHost />}</Suspense>
    </ErrorBoundary>
  );
};

const KEPT = ['CrlvOffline', 'CrlvPdfViewer'];

const useShowsKept = () => {
  const container = use(NavigationContainerRefContext)!;
  return useSyncExternalStore(
    (hear) => container.addListener('state', hear),
    () => KEPT.includes(container.getCurrentRoute()?.name ?? ''),
  );
};
