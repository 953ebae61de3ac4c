import { sendEvent } from '@/analytics/analytics';
import { openChatWithText } from '@/components/help/openChatWithText';
import { justosChatUrl } from '@/config/outsideLinks';
import { Box, colors, ShapeIcon } from '@/design-system';

/** Floats over the plans: asks Justos itself. */
export const ChatButton = ({ bottom = 24 }: { bottom?: number }) => {
  const openChat = () => {
    sendEvent('CLICOU_PARA_FALAR_COM_A_JUSTOS', { LOCAL_DO_CARD: 'Cotação' });
    openChatWithText(justosChatUrl, 'Justos, quero tirar uma dúvida sobre a cotação de seguro que realizei no Tarvio.');
  };
  return (
    <Box position="absolute" right={24} bottom={bottom}>
      <ShapeIcon
        icon="Whatsapp"
        aria-label="Falar com a Justos"
        width={52}
        height={52}
        iconSize={28}
        background={colors.status_success}
        iconColor={colors.neutral_white}
        onPress={openChat}
      />
    </Box>
  );
};
