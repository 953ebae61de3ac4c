/*
 * Draws the offer of the digital document and decides where a press on it leads. CrlvBuyCard
 * settles whether the offer appears by itself, and CrlvOffer does the rest, so another card can
 * hold the offer too. The status of the face check picks both the look and the target of a press:
 * the fallback screen, or the drawer with the price. CrlvOffer holds the drawer's open state and
 * hands it down, together with the way to close it.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { ArrowBadge } from '@/components/cards/ArrowBadge';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Alert, Box, colors, type IconName, Row, Separator, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useCrlvPermission } from '@/hooks/crlv/useCrlvPermission';
import { useIsCrlvAvailableToBuy } from '@/hooks/crlv/useIsCrlvAvailableToBuy';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';

import { CrlvCardFrame, CrlvCardTitle } from './CrlvCardPieces';
import { CrlvDrawer } from './CrlvDrawer';

/** Offers the current vehicle's digital document, if it can be bought. */
export const CrlvBuyCard = () => {
  const isAvailable = useIsCrlvAvailableToBuy();
  const { testABNewCrlvCard } = useTestABConfig();
  // People in the group 'test' get nothing here, even if the document can be bought. VehicleCrlv
  // puts the same CrlvOffer inside its own card, without looking at the group itself.
  return isAvailable && testABNewCrlvCard !== 'test' ? (
    <Box mb="24px">
      <CrlvOffer />
    </Box>
  ) : null;
};

/** The offer without its frame. Inside another card, it looks plainer. */
export const CrlvOffer = ({ isInCard }: { isInCard?: boolean }) => {
  const navigation = useNavigation();
  const [isOpen, setOpen] = useState(false);
  const { lastLicensePaid } = useVehicleLicensingInfos().data;
  const { status } = useCrlvPermission();
  // Object.hasOwn keeps out a status without an entry of its own, such as DENIED, as well as names
  // that every object inherits. In those cases, and without a status, check stays undefined and
  // the ordinary offer is drawn.
  const check = status && Object.hasOwn(CHECKS, status) ? CHECKS[status as keyof typeof CHECKS] : undefined;

  const press = () => {
    sendEventAndBraze('CLICOU_BANNER_COMPRAR_CRLV_DIGITAL');
    // These two statuses have something to explain before a purchase, so the fallback screen gets
    // the status as a parameter. GRANTED and a missing status, among others, go straight to the
    // drawer.
    if (status === 'CREATED' || status === 'ERROR') navigation.navigate('CRLVPermissionFallback', { status });
    else setOpen(true);
  };

  // A known check wins over isInCard, which then changes no more than the icon. The drawer stands
  // beside the touch area, not inside it, so its buttons aren't part of the card's link.
  return (
    <>
      <TouchArea role="link" onPress={press}>
        {check ? (
          <CheckedCard {...check} icon={isInCard ? 'CRLV' : 'Documento'} />
        ) : isInCard ? (
          <PlainCard year={lastLicensePaid} />
        ) : (
          <View style={styles.card}>
            <View style={styles.picture}>
              <RemotePicture path="img/crlv-card.png" width="100%" height="100%" style={styles.cover} />
            </View>
            <Box flex={1} pr="16px">
              <CrlvCardTitle icon="Documento" title={TITLE} />
              <Wish year={lastLicensePaid} />
            </Box>
            <ArrowBadge />
          </View>
        )}
      </TouchArea>
      <CrlvDrawer isVisible={isOpen} handleCloseDrawer={() => setOpen(false)} />
    </>
  );
};

const TITLE = 'Documento do Veículo';

/**
 * The line break has to be written as a string, because JSX drops the breaks of the source text.
 */
const Wish = ({ year }: { year: number }) => (
  <Typography type="caption">
    Tarvio, quero meu CRLV Digital {year}
    {'\n'}aqui no app!
  </Typography>
);

const PlainCard = ({ year }: { year: number }) => (
  <CrlvCardFrame>
    <Row alignItems="center">
      <Box flex={1} pr="16px">
        <CrlvCardTitle title="Documento" />
        <Wish year={year} />
      </Box>
      <ArrowBadge />
    </Row>
  </CrlvCardFrame>
);

/**
 * The keys are the statuses that CrlvOffer looks up. "as const" keeps each type as a literal, such
 * as 'ALERT', instead of widening it to string.
 */
const CHECKS = {
  CREATED: {
    type: 'ALERT',
    tip: 'Autenticação em processamento',
    title: 'Por favor, aguarde',
    message: 'Pode levar até 30 minutos para a autenticação ser processada.Vamos te avisar quando ficar disponível',
  },
  ERROR: {
    type: 'ERROR',
    tip: 'Falha na autenticação',
    title: 'Tente novamente',
    message: 'Não foi possível realizar a autenticação dos seus dados',
  },
  GRANTED: {
    type: 'SUCCESS',
    tip: 'Autenticação realizada',
    title: 'Tudo certo',
    message: 'Agora você pode continuar com a compra do CRLV digital para o seu veículo',
  },
} as const;

type CheckedCardProps = (typeof CHECKS)[keyof typeof CHECKS] & { icon: IconName };

/** The offer after a face check has started, or has ended. */
const CheckedCard = ({ icon, type, tip, title, message }: CheckedCardProps) => (
  <CrlvCardFrame y="12px">
    <CrlvCardTitle icon={icon} title={TITLE} leadsOn />
    <Separator />
    <Tip type={type} text={tip} />
    <Alert isOpen type={type} title={title} message={message} />
  </CrlvCardFrame>
);

/**
 * The picture is taken out of the layout and fills the card, so the row holds just the text and
 * the arrow. It comes first in the JSX and therefore lies behind them. The hidden overflow cuts it
 * to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.brand_secondary,
  },
  picture: { ...StyleSheet.absoluteFill },
  cover: { resizeMode: 'cover' },
});
