import { WhatsappButton } from '@/components/help/WhatsappButton';
import { Box, spacings, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';

/** Offers the help chat. The question is already typed. */
export const LicenseHelp = ({ text, sourceScreen }: { text: string; sourceScreen: string }) => (
  <Box mt={spacings.vertical.spacing_ver_md} mx={spacings.horizontal.spacing_hor_md}>
    <Typography align="center" weight={500} size="18px" customColor={color.greySeven} mb="15px">
      Mais dúvidas?
    </Typography>
    <WhatsappButton
      contained
      text={text}
      sourceScreen={sourceScreen}
      amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
      remoteConfigKey="orderUrl"
    />
  </Box>
);
