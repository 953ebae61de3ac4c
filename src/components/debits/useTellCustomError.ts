import { useEffect } from 'react';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import type { useDebits } from '@/hooks/debits/useDebits';

/** Tells the analytics services which words of the debits service a person gets to read. */
export const useTellCustomError = ({ isError, error }: Pick<ReturnType<typeof useDebits>, 'isError' | 'error'>) => {
  const message = isError ? error?.user_error?.msg : undefined;
  useEffect(() => {
    if (!message) return;
    sendEvent('VISUALIZOU_MENSAGEM_DE_ERRO_CUSTOMIZADA_NO_APP', { MENSAGEM_DE_ERRO_CUSTOMIZADA: message });
    sendEventBraze('VISUALIZOU_MENSAGEM_DE_ERRO_CUSTOMIZADA_NO_APP', { MENSAGEM_DE_ERRO_CUSTOMIZADA: message });
  }, [message]);
};
