import { useEffect } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';

/** Tells the analytics services which words of a service's own a person gets to read about a failure. */
export const useTellCustomError = (message?: string) => {
  useEffect(() => {
    if (!message) return;
    sendEventAndBraze('VISUALIZOU_MENSAGEM_DE_ERRO_CUSTOMIZADA_NO_APP', { MENSAGEM_DE_ERRO_CUSTOMIZADA: message });
  }, [message]);
};
