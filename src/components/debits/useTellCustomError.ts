import { useEffect } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';

/** Reports to the analytics services which error text of a service the person reads. */
export const useTellCustomError = (message?: string) => {
  useEffect(() => {
    if (!message) return;
    sendEventAndBraze('VISUALIZOU_MENSAGEM_DE_ERRO_CUSTOMIZADA_NO_APP', { MENSAGEM_DE_ERRO_CUSTOMIZADA: message });
  }, [message]);
};
