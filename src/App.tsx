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
  /** Where the app opens. Without it, the start-up screen decides. */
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
    <ErrorBoundary place="Error boundary App" fallback={(_, error) => <Failure error={error} />}>
      <SafeAreaProvider initialMetrics={windowMetrics} onStartShouldSetResponderCapture={takesPress}>
        {/* By default, Android draws its status icons in white, even on white pages. */}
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

/** Without its records, the app would only seem to open. A person who is signed in would be asked to sign up. */
const Records = () => {
  useState(getMMKVInstance);
  return null;
};

const FAILURE = {
  title: 'Oops encontramos uma falha na inicialização',
  text: 'Seus dados estão guardados. Abra de novo para continuar.',
  action: 'Abrir de novo',
};

/** A browser that may keep nothing can't even keep the person signed in. */
const COOKIES_BLOCKED = {
  title: 'Permita os cookies para usar o Tarvio',
  text: 'Este navegador não deixa o Tarvio guardar nada. Permita os cookies nos ajustes, ou abra o Tarvio em outro navegador.',
  action: 'Tentar de novo',
};

const Failure = ({ error }: { error: unknown }) => {
  // The failure may come before the first screen, which normally removes the phone's launch picture.
  useEffect(() => splash.hide(), []);

  // If a module failed while it was read, it stays broken until the app restarts.
  const openAnew = () => mendFastStore().then(restart, restart);

  return (
    <ScreenMessage
      {...(error instanceof Error && error.name === 'SecurityError' ? COOKIES_BLOCKED : FAILURE)}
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

/** The sign-in has ended, so no screen of the app can do anything for the person now. */
const EndedSignIn = ({ how }: { how: keyof typeof ENDINGS }) => {
  // This may happen during the start, while the launch picture still shows.
  useEffect(() => splash.hide(), []);
  return <ScreenMessage {...ENDINGS[how]} onPress={() => void restart()} />;
};

/** For this time, nothing else takes the phone's power from the first screen. */
const HEAD_START = 1000;

/** The parts that come after the first screen. Until then there are none. */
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
