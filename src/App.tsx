import type { InitialState } from '@react-navigation/native';
import { lazy, Suspense, useCallback, useEffect, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { initEventsProviders, unmountEventProviders } from '@/analytics/analytics';
import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Entrance } from '@/navigation/Entrance';

type AppProps = {
  /** Where to open; without it the start-up screen decides. */
  initialState?: InitialState;
};

export const App = ({ initialState }: AppProps) => {
  const [hasStarted, setHasStarted] = useState(false);
  const onStart = useCallback(() => setHasStarted(true), []);

  useEffect(() => {
    initEventsProviders();
    return unmountEventProviders;
  }, []);

  return (
    <ErrorBoundary
      place="Error boundary App"
      fallback={(retry) => (
        <ScreenMessage
          title="Oops encontramos uma falha na inicialização"
          text="Seus dados estão guardados. Abra de novo para continuar."
          action="Abrir de novo"
          onPress={retry}
        />
      )}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <Entrance initialState={initialState} onStart={onStart} />
        {hasStarted && (
          <ErrorBoundary place="Erro ao terminar a abertura" fallback={() => null}>
            <Suspense>
              <Afterwards />
            </Suspense>
          </ErrorBoundary>
        )}
      </SafeAreaProvider>
    </ErrorBoundary>
  );
};

/** The first screen has the phone to itself for a moment. */
const HEAD_START = 1000;

const Afterwards = lazy(async () => {
  await new Promise((done) => setTimeout(done, HEAD_START));
  return { default: (await import('@/startup/Afterwards')).Afterwards };
});
