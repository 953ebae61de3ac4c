import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { useWhenOnline } from '@/hooks/appState/useWhenOnline';
import { isOffline } from '@/platform/network';

/** Says that there is no connection, and leads back to where the person was as soon as there is one. */
export const OfflineNotice = () => {
  const navigation = useNavigation();
  const [hasTried, setHasTried] = useState(false);

  const goOn = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.reset({ index: 0, routes: [{ name: 'InitialScreen' }] });
  };
  useWhenOnline(goOn);

  const tryAgain = async () => {
    if (await isOffline().catch(() => false)) setHasTried(true);
    else goOn();
  };

  return (
    <ScreenMessage
      title={hasTried ? 'Ainda sem conexão' : 'Você está sem conexão'}
      text="Confira o Wi-Fi ou os dados móveis. Quando a conexão voltar, você continua de onde parou."
      action="Tentar de novo"
      onPress={tryAgain}
    />
  );
};
