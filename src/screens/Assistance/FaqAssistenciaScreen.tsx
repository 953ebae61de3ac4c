import { useEffect } from 'react';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { openChatWithText } from '@/components/help/openChatWithText';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { getVehicleAssistConfig } from '@/config/vehicleAssist';
import { Box, Typography } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

import { getAssistChat } from './getAssistChat';

/** Frequent questions about the assistance plans. */
export const FaqAssistenciaScreen = () => {
  const { faqAssistenciaContentList } = getVehicleAssistConfig(useTestABConfig()).screens.FaqAssistScreen;

  useEffect(() => {
    sendEvent('VISUALIZOU_TELA_DE_FAQ_ASSISTENCIA');
    sendEventFirebase('app_assistance_screenView', { screen: 'faq' });
  }, []);

  return (
    <ServicesLayout
      headerTitle="Perguntas Frequentes"
      fixedButton
      buttonTitle="Ainda tem dúvida? Chama o Tarvio"
      callToActionProps={{ variant: 'outlined' }}
      onPressFixedButton={openChat}
    >
      <Box py="16px" style={{ gap: 24 }}>
        <Typography>Fique tranquilo motorista, estamos aqui para te ajudar a tomar a melhor decisão</Typography>
        {faqAssistenciaContentList.map(({ title, body }, index) => (
          <Box key={index} style={{ gap: 8 }}>
            <Typography weight={700} role="heading">
              {title}
            </Typography>
            <Typography color="neutral_dark">{body}</Typography>
          </Box>
        ))}
      </Box>
    </ServicesLayout>
  );
};

const openChat = () => {
  sendEvent('CLICOU_NO_BOTAO_CHAMA_O_TARVIO', { TELA_DE_DISPARO_DO_CHAMA_O_TARVIO: 'FAQ Assistencia' });
  sendEventFirebase('app_assistance_click', { identifier: 'chamaOTarvio', target: 'button' });
  openChatWithText(getAssistChat(), 'Olá Tarvio, tenho algumas dúvidas sobre assistência veicular, pode me ajudar?');
};
