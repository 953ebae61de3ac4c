import { NavigationContainerRefContext } from '@react-navigation/native';
import { lazy, Suspense, use, useSyncExternalStore } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { useAppSelector } from '@/store/hooks';

const loadHosts = () => import('./Hosts');
const Hosts = lazy(async () => ({ default: (await loadHosts()).Hosts }));
const ToastHost = lazy(async () => ({ default: (await loadHosts()).ToastHost }));

/**
 * The layers over every screen. They load once the person has signed in, because nothing uses them before. There is one
 * exception: after a start without a connection, the app doesn't know the person, but shows the documents kept on the
 * device. These need messages too.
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
