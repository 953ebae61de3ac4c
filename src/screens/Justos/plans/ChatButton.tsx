import type { ReactNode } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { openChatWithText } from '@/components/help/openChatWithText';
import { justosChatUrl } from '@/config/outsideLinks';
import { Box, colors, ShapeIcon } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

/** Opens Justos's own chat. */
const ChatButton = () => {
  const openChat = () => {
    sendEvent('CLICOU_PARA_FALAR_COM_A_JUSTOS', { LOCAL_DO_CARD: 'Cotação' });
    openChatWithText(justosChatUrl, 'Justos, quero tirar uma dúvida sobre a cotação de seguro que realizei no Tarvio.');
  };
  return (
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
  );
};

/**
 * Shows the chat button over a page. With large texts, there is no room for it. Then `ChatBelow` shows it at the end of the
 * page.
 */
export const ChatOver = ({ bottom, children }: { bottom: number; children: ReactNode }) => (
  <Box flex={1}>
    {children}
    {!useHasLittleRoom() && (
      <Box position="absolute" right={24} bottom={bottom}>
        <ChatButton />
      </Box>
    )}
  </Box>
);

export const ChatBelow = () => (useHasLittleRoom() ? <ChatButton /> : <Box h={52} />);
