import { useEffect, useEffectEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';

import { sendEvent } from '@/analytics/analytics';
import { httpStatus } from '@/platform/http';

import { type JustosFormValues, type Told, toText, useJustosForm } from '../form';
import { useGoTo } from '../GoTo';
import { useJustosNavigation } from '../routes';

/** With this status, Justos refuses the answers. Another try would have the same result. */
const REFUSED = 422;

/** Tells the analytics which question is open. */
export const useTellStep = (name: string) => {
  const tell = useEffectEvent(() => sendEvent('VISUALIZOU_TELA_DE_INPUT_DE_DADOS_JUSTOS', { TELA: name }));
  useEffect(() => tell(), []);
};

/** The screen that asks for each group of answers. */
const BEFORE = {
  person: 'JustosPersonalInfo',
  vehicle: 'JustosVehicleInformation',
  questions: 'JustosQuizArmoured',
} as const;

/**
 * The token that Justos sent for the first answers. A browser's buttons can open this screen without these answers, or
 * after they have changed. Then the first screen with unsent answers opens, up to the group `last`.
 */
export const useToken = (last: Told = 'person') => {
  const values = useWatch<JustosFormValues>() as JustosFormValues;
  const steps = Object.keys(BEFORE) as Told[];
  const missing = steps
    .slice(0, steps.indexOf(last) + 1)
    .find((step) => !values.token || values.told[step] !== toText(step, values));
  useGoTo({ screen: missing && BEFORE[missing] });
  return (!missing && values.token) || '';
};

/**
 * Sends the answers of a step and opens the next one. A late answer is ignored if the person has left the screen or changed
 * their answers. `send` may return a new token. Justos has no answers for that token yet.
 */
export const useSendStep = (step: Told) => {
  const navigation = useJustosNavigation();
  const { getValues, setValue } = useJustosForm();
  const [isSending, setSending] = useState(false);

  const sendStep = async (send: () => Promise<string | void>, goOn: () => void) => {
    if (isSending) return;
    if (step === 'person') setValue('token', undefined);
    const { token, told } = getValues();
    const text = toText(step, getValues());
    const isLate = () => !navigation.isFocused() || getValues('token') !== token || toText(step, getValues()) !== text;

    setSending(true);
    try {
      const newToken = await send();
      if (isLate()) return;
      if (newToken) setValue('token', newToken);
      const former = { person: {}, vehicle: { person: told.person }, questions: told }[step];
      setValue('told', { ...former, [step]: text });
      goOn();
    } catch (error) {
      if (!isLate()) navigation.navigate('JustosQuizError', { type: failureType(error) });
    } finally {
      setSending(false);
    }
  };
  return { sendStep, isSending };
};

export const failureType = (error: unknown) => (httpStatus(error) === REFUSED ? 'Recusa da Justos' : 'Erro na cotação');
