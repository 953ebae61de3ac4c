import { WhatsappButton } from '@/components/help/WhatsappButton';
import { Box, colors, Typography } from '@/design-system';

/** The end of the page. It shows once all that stands above it has loaded, so that it never moves away from a finger. */
export const CrlvHelp = () => (
  <Box mt="32px" p="16px" borderRadius="8px" bg={colors.neutral_white}>
    <Typography weight={700} color="neutral_dark" align="center" mb="16px">
      Dúvidas?
    </Typography>
    <WhatsappButton
      contained
      text="Tarvio, estou com dúvidas sobre o CRLV Digital que foi emitido pelo app. Pode me ajudar?"
      amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
      sourceScreen="CRLV"
      remoteConfigKey="orderUrl"
    />
  </Box>
);
