import { useNavigation } from '@react-navigation/native';
import { lazy, Suspense, useState } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { RoadsideHelp } from '@/components/feedback/RoadsideHelp';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { onceInSight } from '@/design-system/openLayers';
import { useWhenOnline } from '@/hooks/appState/useWhenOnline';
import { useKeptCars } from '@/hooks/crlv/useKeptCars';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';
import { isOffline } from '@/platform/network';

/** In a browser, this code may fail to load without a connection. The message works without it. */
const KeptDocuments = lazy(async () => ({ default: (await import('./KeptDocuments')).KeptDocuments }));

/**
 * Says that there is no connection, and shows the vehicle documents on the device. When the connection returns, it goes
 * back to the former screen.
 */
export const CrlvOffline = () => {
  const navigation = useNavigation();
  const [hasTried, setHasTried] = useState(false);
  const cars = useKeptCars();

  const goOn = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.reset({ index: 0, routes: [{ name: 'InitialScreen' }] });
  };
  const tryAgain = async () => {
    if (await isOffline().catch(() => false)) setHasTried(true);
    else goOn();
  };
  // If the person is showing a document, or reading a message over the screen, it waits until they close that.
  useWhenOnline(() => onceInSight(() => navigation.isFocused() && goOn()));
  useRefreshOnFocus(tryAgain);

  const notice = (
    <ScreenMessage
      title={hasTried ? 'Ainda sem conexão' : 'Você está sem conexão'}
      text={`${cars?.length === 0 ? 'Você não possui nenhum documento.\n\n' : ''}Confira o Wi-Fi ou os dados móveis. Quando a conexão voltar, você continua de onde parou.`}
      action="Tentar de novo"
      onPress={tryAgain}
    >
      <RoadsideHelp />
    </ScreenMessage>
  );
  if (!cars?.length) return notice;
  return (
    <ErrorBoundary place="Erro ao mostrar os documentos guardados" fallback={() => notice}>
      <Suspense fallback={null}>
        <KeptDocuments cars={cars} hasTried={hasTried} onTryAgain={tryAgain} />
      </Suspense>
    </ErrorBoundary>
  );
};
