import { StyleSheet } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import { openChatWithText } from '@/components/help/openChatWithText';
import { RemotePicture } from '@/components/media/RemotePicture';
import { urlWhatsApp } from '@/config/outsideLinks';
import { Box, colors, Row, ShapeIcon, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

import { ArrowBadge } from './ArrowBadge';

/** Offers help with the vehicle's maintenance, in the support chat. */
export const TarvioHelpCard = () => (
  <TouchArea onPress={openChat} style={styles.card}>
    <RemotePicture path="tarvio-help-card/backgroundBannerBlue.png" width="100%" height="100%" style={styles.picture} />
    <Box flexShrink={1}>
      <Row alignItems="center" mb="8px">
        <Box pointerEvents="none" mr="8px">
          <ShapeIcon icon="Ferramentas" iconColor={colors.neutral_darkest} background={colors.brand_secondary_light} />
        </Box>
        <Typography type="button">Tarvio ajuda auto</Typography>
      </Row>
      <Typography type="caption" color="neutral_dark">
        {'Como podemos te ajudar com a \nmanutenção do seu veículo?'}
      </Typography>
    </Box>
    <ArrowBadge />
  </TouchArea>
);

const openChat = () => {
  sendEvent('CLICOU_NO_BOTAO_TARVIO_AJUDA_AUTO');
  openChatWithText(urlWhatsApp);
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.brand_secondary,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', top: 0, left: 0, objectFit: 'cover' },
});
