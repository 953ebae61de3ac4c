import { sendEvent } from '@/analytics/analytics';
import { openChatWithText } from '@/components/help/openChatWithText';
import { justosChatUrl } from '@/config/outsideLinks';

/** Opens Justos's chat, for questions about an insurance that is paid or may be paid. */
export const openJustosChat = () => {
  sendEvent('CLICOU_PARA_FALAR_COM_A_JUSTOS', { LOCAL_DO_CARD: 'Pós pagamento' });
  openChatWithText(justosChatUrl, 'Justos, quero tirar uma dúvida sobre o seguro que contratei através do Tarvio.');
};
