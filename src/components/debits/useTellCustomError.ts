import { useEffect } from 'react';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';

/** Tells the analytics services which words of a service's own a person gets to read about a failure. */
export const useTellCustomError = (message?: string) => {
  useEffect(() => {
    if (!message) return;
    sendEvent('VISUALIZOU_MENSAGEM_DE_ERRO_CUSTOMIZADA_NO_APP', { MENSAGEM_DE_ERRO_CUSTOMIZADA: message });
    sendEventBraze('VISUALIZOU_MENSAGEM_DE_ERRO_CUSTOMIZADA_NO_APP', { MENSAGEM_DE_ERRO_CUSTOMIZADA: message });
  }, [message]);
};
