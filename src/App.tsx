import type { InitialState } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { initEventsProviders, unmountEventProviders } from '@/analytics/analytics';
import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { takesPress } from '@/design-system/firstMoment';
import { Entrance } from '@/navigation/Entrance';
import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance, mendFastStore } from '@/platform/fastStore';
import { usePersonState } from '@/platform/personState';
import { restart } from '@/platform/restart';
import { splash } from '@/platform/splash';
import { windowMetrics } from '@/platform/windowMetrics';
import { endedSignIn } from '@/startup/expiredSignIn';
import { onReturn } from '@/startup/onReturn';

type AppProps = {
  /** Where to open; without it the start-up screen decides. */
  initialState?: InitialState;
};

export const App = ({ initialState }: AppProps) => {
  const [hasStarted, setHasStarted] = useState(false);
  const onStart = useCallback(() => setHasStarted(true), []);
  const afterwards = useAfterwards(hasStarted);
  const ending = usePersonState(endedSignIn);

  useEffect(() => {
    initEventsProviders();
    return unmountEventProviders;
  }, []);

  return (
    <ErrorBoundary place="Error boundary App" fallback={() => <Failure />}>
      <SafeAreaProvider initialMetrics={windowMetrics} onStartShouldSetResponderCapture={takesPress}>
        {/* Where nothing is said Android draws its signs in white, on white pages, too. */}
        <StatusBar barStyle="dark-content" />
        <Records />
        {ending ? <EndedSignIn how={ending} /> : <Entrance initialState={initialState} onStart={onStart} />}
        <ErrorBoundary place="Erro ao terminar a abertura" fallback={() => null}>
          {afterwards}
        </ErrorBoundary>
      </SafeAreaProvider>
    </ErrorBoundary>
  );
};

/** Without its records the app would only seem to open: somebody who is signed in would be asked to sign up. */
const Records = () => {
  useState(getMMKVInstance);
  return null;
};

const Failure = () => {
  // It may come before the first screen, which else takes the phone's own picture away.
  useEffect(() => splash.hide(), []);

  // A module that failed while it was read stays broken until then.
  const openAnew = () => mendFastStore().then(restart, restart);

  return (
    <ScreenMessage
      title="Oops encontramos uma falha na inicialização"
      text="Seus dados estão guardados. Abra de novo para continuar."
      action="Abrir de novo"
      onPress={() => void openAnew()}
    />
  );
};

const EXPIRED = {
  title: 'Seu acesso expirou',
  text: 'Para sua segurança, entre de novo com o seu celular. Seus dados continuam guardados neste aparelho.',
  action: 'Entrar de novo',
};

const ENDINGS = {
  expired: EXPIRED,
  expiredWhileCharging: {
    ...EXPIRED,
    text: `${EXPIRED.text}\n\nSeu pagamento com cartão pode ter sido feito: confira em Pedidos antes de pagar de novo.`,
  },
  deleted: { title: 'Conta apagada com sucesso!', text: 'Seus dados também saíram deste aparelho.', action: 'Ok' },
};

/** No screen of the app can do anything for the person now. */
const EndedSignIn = ({ how }: { how: keyof typeof ENDINGS }) => {
  // The start itself may find out.
  useEffect(() => splash.hide(), []);
  return <ScreenMessage {...ENDINGS[how]} onPress={() => void restart()} />;
};

/** The first screen has the phone to itself for a moment. */
const HEAD_START = 1000;

/** What comes after the first screen: nothing until then. */
const useAfterwards = (hasStarted: boolean) => {
  const [afterwards, setAfterwards] = useState<ReactNode>();

  useEffect(() => {
    if (!hasStarted) return undefined;
    let isMissing = false;
    const load = async () => {
      isMissing = false;
      try {
        const { Afterwards } = await import('@/startup/Afterwards');
        setAfterwards(<Afterwards />);
      } catch (error) {
        isMissing = true;
        reportError('Erro ao terminar a abertura', error);
      }
    };
    const timer = setTimeout(load, HEAD_START);
    const ignoreReturn = onReturn(() => isMissing && void load());
    return () => {
      clearTimeout(timer);
      ignoreReturn();
    };
  }, [hasStarted]);

  return afterwards;
};
