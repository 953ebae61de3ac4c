/*
 * Shows a button that opens a chat with a ready question about the quotation. It draws nothing
 * unless the person gets the chat and the remote config has its address, so `open` can rely on
 * `url`. `onPress` runs before the chat opens, and each page with plans uses it to send an event
 * of its own.
 */
import { openChatWithText } from '@/components/help/openChatWithText';
import { Box, Button, Separator, Typography } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';

import { useHasInsuranceChat } from '../../routeEvents';

/** A chat that helps with the choice of a plan. Only some people get it. */
export const InsuranceChat = ({ onPress }: { onPress: () => void }) => {
  const url = useConfig('multiInsuranceWhatsappUrl');
  const hasChat = useHasInsuranceChat();
  const open = () => {
    onPress();
    openChatWithText(url!, 'Tenho dúvidas sobre minha cotação na Suhai');
  };
  return hasChat && url ? (
    <Box style={{ gap: 16 }}>
      <Separator />
      <Typography>Tem dúvidas ou precisa de ajuda para escolher seu seguro?</Typography>
      <Button outlined text="Chama o Tarvio" icon="Whatsapp" onPress={open} />
    </Box>
  ) : null;
};
