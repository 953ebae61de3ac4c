import { type InitialState, NavigationContainer } from '@react-navigation/native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { linking } from '@/navigation/linking';
import { MainStack } from '@/navigation/MainStack';

type AppProps = {
  /** Where to open; without it the start-up screen decides. */
  initialState?: InitialState;
};

export const App = ({ initialState }: AppProps) => (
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
      <NavigationContainer initialState={initialState} linking={linking} documentTitle={{ formatter: () => 'Tarvio' }}>
        <MainStack />
      </NavigationContainer>
    </SafeAreaProvider>
  </ErrorBoundary>
);
