import { type ComponentType, Suspense, use } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';

type Screen = ComponentType<object>;

/** A screen whose code is fetched when it first opens. Where that fails, the person can ask again. */
export const plainScreen = (name: string, load: () => Promise<Screen>) => {
  let loading: Promise<Screen> | undefined;
  const fetchCode = () => (loading ??= readable(load()));

  const Loaded = (props: object) => {
    const Component = use(fetchCode());
    return <Component {...props} />;
  };

  const LazyScreen = (props: object) => (
    <ErrorBoundary
      place={`Erro ao abrir a tela ${name}`}
      fallback={(retry) => (
        <ScreenMessage
          title="Não conseguimos abrir esta tela"
          text="Confira sua conexão e tente de novo."
          action="Tentar de novo"
          onPress={() => {
            loading = undefined;
            retry();
          }}
        />
      )}
    >
      <Suspense fallback={<Loading />}>
        <Loaded {...props} />
      </Suspense>
    </ErrorBoundary>
  );

  /** Fetches the code ahead. Where that fails, it is fetched again when the screen opens. */
  const preload = async () => {
    try {
      await fetchCode();
    } catch {
      loading = undefined;
    }
  };

  return Object.assign(LazyScreen, { preload });
};

/** The same for a screen that shows server data. */
export const lazyScreen = (name: string, load: () => Promise<Screen>) =>
  plainScreen(name, async () => {
    const [Component, { ServerData }] = await Promise.all([load(), import('./ServerData')]);
    return (props: object) => (
      <ServerData>
        <Component {...props} />
      </ServerData>
    );
  });

/** Lets React read a promise that has ended at once: what suspends, however briefly, is held back for 300 ms. */
const readable = <Value,>(promise: Promise<Value>) => {
  void promise.then(
    (value) => Object.assign(promise, { status: 'fulfilled', value }),
    () => undefined,
  );
  return promise;
};
