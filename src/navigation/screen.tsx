import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, type ReactNode, startTransition, Suspense, use, useEffect, useState } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Loading } from '@/components/feedback/Loading';
import { RoadsideHelp } from '@/components/feedback/RoadsideHelp';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { loadNewVersion } from '@/platform/newVersion';

/** Screens for people who aren't signed in yet. They need no server data, and its code would only make them slower. */
const FIRST_STEPS = [
  'ValueProposition',
  'UseCaseSelector',
  'LoginPhone',
  'LoginSMSCode',
  'NameSubscription',
  'EmailSubscription',
  'NameAndEmailInsert',
  'OnboardingStackNavigator',
];

/**
 * A screen whose code is fetched when it first opens. `name` is the component's name in the module. If the code can't be
 * fetched, or the screen fails while it draws, the person can try again.
 */
export const screen = <Name extends string>(name: Name, load: () => Promise<Record<Name, ComponentType>>) => {
  const code = fetchedOnce(async () => {
    const [module, Frame] = await Promise.all([load(), FIRST_STEPS.includes(name) ? Bare : fetchServerData()]);
    const Component: ComponentType = module[name];
    return (props: object) => (
      <Frame>
        <Component {...props} />
      </Frame>
    );
  });
  // This component is made inside a function, so it may hold no function of its own. The React Compiler would move that
  // function out of here.
  const Screen = (props: object) => <LazyScreen name={name} code={code} props={props} />;

  /** Fetches the code ahead, and returns the error if that fails. The screen then fetches it again when it opens. */
  const preload = async () => (await code.fetch()).error?.cause;

  return Object.assign(Screen, { preload });
};

type Fetched = { Component?: ComponentType<object>; error?: CodeMissing };
type Code = ReturnType<typeof fetchedOnce>;
type LazyScreenProps = { name: string; code: Code; props: object };

const LazyScreen = ({ name, code, props }: LazyScreenProps) => (
  <ErrorBoundary
    place={`Erro ao abrir a tela ${name}`}
    fallback={(retry, error) => (
      <ScreenMessage
        title="Não conseguimos abrir esta tela"
        text={
          error instanceof CodeMissing
            ? 'Confira sua conexão e tente de novo.'
            : 'Algo deu errado por aqui, e já fomos avisados. Seus dados estão guardados.'
        }
        action="Tentar de novo"
        onPress={retry}
      >
        <RoadsideHelp />
        {error instanceof CodeMissing && <SeenAgain run={retry} />}
      </ScreenMessage>
    )}
  >
    <Suspense fallback={<Loading />}>
      <Loaded code={code} props={props} />
    </Suspense>
  </ErrorBoundary>
);

/** A tab stays as the person left it. When they come back to it, it tries again. */
const SeenAgain = ({ run }: { run: () => void }) => {
  const navigation = use(NavigationContext);
  useEffect(() => navigation?.addListener('focus', run), [navigation, run]);
  return null;
};

/**
 * React has its own way to wait for code. But after showing a loader, it holds back code that came sooner for 300 ms. So
 * this component waits itself.
 */
const Loaded = ({ code, props }: Omit<LazyScreenProps, 'name'>) => {
  const [{ Component, error }, setFetched] = useState(code.get);

  useEffect(() => {
    if (Component) return;
    void code.fetch().then(async (fetched) => {
      if (fetched.error && (await loadNewVersion(fetched.error.cause))) return;
      startTransition(() => setFetched(fetched));
    });
  }, [code, Component]);

  if (error) throw error;
  return Component ? <Component {...props} /> : <Loading />;
};

class CodeMissing extends Error {}

const Bare = ({ children }: { children: ReactNode }) => children;

const fetchServerData = async () => (await import('./ServerData')).ServerData;

const fetchedOnce = (load: () => Promise<ComponentType<object>>) => {
  let loading: Promise<Fetched> | undefined;
  let fetched: Fetched = {};

  const begin = async () => {
    try {
      fetched = { Component: await load() };
      return fetched;
    } catch (error) {
      // When the person comes back to the screen, the code is fetched again.
      loading = undefined;
      return { error: new CodeMissing(error instanceof Error ? error.message : undefined, { cause: error }) };
    }
  };

  return {
    /** The result so far. */
    get: () => fetched,
    fetch: () => (loading ??= begin()),
  };
};
