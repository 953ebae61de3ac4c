import { sendEvent, sendEventBraze, sendEventFirebase } from '@/analytics/analytics';

import { openChatWithText } from './openChatWithText';

type AmplitudeEvent = Parameters<typeof sendEvent>;

export type ChatRequest = {
  url: string;
  /** The message that is already typed when the chat opens. */
  text: string;
  /** The screen on which the person asks for help, for the analytics. */
  sourceScreen?: string;
  amplitudeEventName?: AmplitudeEvent[0];
  amplitudeEventProperties?: AmplitudeEvent[1];
};

/** Opens the help chat, and tells the analytics services from which screen. */
export const handleWhatsAppClick = ({
  url,
  text,
  sourceScreen,
  amplitudeEventName,
  amplitudeEventProperties,
}: ChatRequest) => {
  const screen = { TELA_DE_DISPARO_DO_CHAMA_O_TARVIO: sourceScreen };
  if (amplitudeEventName) sendEvent(amplitudeEventName, { ...amplitudeEventProperties, ...screen });
  sendEventBraze('CLICOU_NO_BOTAO_CHAMA_O_TARVIO', screen);
  sendEventFirebase('app_event_chamaOTarvio');
  openChatWithText(url, text);
};
