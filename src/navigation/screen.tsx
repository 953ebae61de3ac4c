import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, type ReactNode, startTransition, Suspense, use, useEffect, useState } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Loading } from '@/components/feedback/Loading';
import { RoadsideHelp } from '@/components/feedback/RoadsideHelp';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { loadNewVersion } from '@/platform/newVersion';

/** Shown to people who aren't known yet: they do without server data, whose code would only make them wait. */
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
 * A screen whose code is fetched when it first opens: the module's component of that name. Where it can't be fetched, or
 * fails while it draws, the person can try again.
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
  // Made inside a function, it may hold no function of its own: the React Compiler would lift that out of here.
  const Screen = (props: object) => <LazyScreen name={name} code={code} props={props} />;

  /** Fetches the code ahead, and tells what kept it from coming. It is fetched again when the screen opens. */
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

/** A tab stays as it was left. Who comes back to it wants to see it. */
const SeenAgain = ({ run }: { run: () => void }) => {
  const navigation = use(NavigationContext);
  useEffect(() => navigation?.addListener('focus', run), [navigation, run]);
  return null;
};

/** Not by React's own way to wait for code: after the loader that one holds back for 300 ms what has come sooner. */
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
      // Who comes back to the screen has it fetched anew.
      loading = undefined;
      return { error: new CodeMissing(error instanceof Error ? error.message : undefined, { cause: error }) };
    }
  };

  return {
    /** What has come so far. */
    get: () => fetched,
    fetch: () => (loading ??= begin()),
  };
};
