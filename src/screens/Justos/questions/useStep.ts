import { useEffect, useEffectEvent } from 'react';
import { useWatch } from 'react-hook-form';

import { sendEvent } from '@/analytics/analytics';
import { httpStatus } from '@/platform/http';

import type { JustosFormValues } from '../form';
import { useGoTo } from '../GoTo';
import { useJustosNavigation } from '../routes';

/** Justos has read the answers, and says no to them. Another try brings the same. */
const REFUSED = 422;

/** Tells the analytics which question shows. */
export const useTellStep = (name: string) => {
  const tell = useEffectEvent(() => sendEvent('VISUALIZOU_TELA_DE_INPUT_DE_DADOS_JUSTOS', { TELA: name }));
  useEffect(() => tell(), []);
};

/** The token that Justos gave for the first answers. A browser's buttons may lead here without them: they come first. */
export const useToken = () => {
  const token = useWatch<JustosFormValues, 'token'>({ name: 'token' });
  useGoTo({ screen: token ? undefined : 'JustosPersonalInfo' });
  return token ?? '';
};

/** Sends what a step has asked, and leads on, unless the person has gone elsewhere meanwhile. */
export const useSendStep = () => {
  const navigation = useJustosNavigation();
  return async (send: () => Promise<unknown>, goOn: () => void) => {
    try {
      await send();
      if (navigation.isFocused()) goOn();
    } catch (error) {
      if (navigation.isFocused()) navigation.navigate('JustosQuizError', { type: failureType(error) });
    }
  };
};

export const failureType = (error: unknown) => (httpStatus(error) === REFUSED ? 'Recusa da Justos' : 'Erro na cotação');
