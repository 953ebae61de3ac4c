import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

import { PictureHeading } from '@/components/media/PictureHeading';
import { Accordion, Box, Button, colors, Disclaimer, Icons, Row, SpaceY, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';
import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { useAppDispatch } from '@/store/hooks';
import { formatAmount } from '@/utils/money';

import { FeeGate } from '../../form/FeeGate';
import { OrderChanged } from '../../form/OrderChanged';
import { SummaryLine } from '../../form/SummaryLine';
import { usePaymentFormContext } from '../../order/PaymentContext';
import { choosePaymentMethods } from '../../state/choices';
import { useCurrentTariffValue } from '../../state/rates';
import { useAgreedOrder } from '../../state/useAgreedOrder';
import { useDecided } from '../payment/usePaymentNavigation';
import { useCheckoutNavigation, useStepParams } from '../routes';
import { StepScreen } from '../StepScreen';

/** The vehicle is blocked: its licensing can be paid, but brings no document. */
export const OrderWithoutEmission = () => {
  const { description = '' } = useStepParams<'OrderWithoutEmission'>();
  const { data: blocks, isLoading } = useVehicleBlocks();
  const { isPaying, processPayment } = usePaymentFormContext();
  const { totalWithInterests } = useCheckout();
  const { isKnown } = useCurrentTariffValue();
  const { hasChanged, isRead } = useAgreedOrder();
  const hasLittleRoom = useHasLittleRoom();
  const leave = useLeave();
  useDecided(leave);
  useAskAnew();
  useBlocksAnew();

  // With large texts it comes after all that is to be read, else it would hide most of that.
  const end = (
    <>
      {/* A licensing without the document may have another fee. */}
      <FeeGate>
        {hasChanged && <OrderChanged mb="8px" />}
        <SummaryLine name="Valor total do pedido" value={formatAmount(totalWithInterests)} />
      </FeeGate>
      <Button
        contained
        text="Continuar sem emissão"
        isLoading={isLoading}
        disabled={isLoading || isPaying || !isKnown || !isRead}
        onPress={() => void processPayment()}
      />
      <Button text="Sair" mt="8px" disabled={isPaying} onPress={leave} />
    </>
  );

  return (
    <StepScreen title="" close={leave} footer={hasLittleRoom ? undefined : end}>
      <PictureHeading path="img/hand-phone-lock.png" width={89} height={102} mb="24px">
        Foi encontrado um bloqueio em seu veículo
      </PictureHeading>
      <SpaceY y="16px">
        <Disclaimer
          color="RED"
          noIcon
          text={
            <TypographyEnhanced color="neutral_darkest">{`<b>O que aconteceu?</b>\n${description}`}</TypographyEnhanced>
          }
        />
        {blocks.map((block) => (
          <Accordion
            key={`${block.description}-${block.title}-${block.type}`}
            type="ERROR"
            title={block.title}
            description={block.description}
          />
        ))}
        <Box>
          <Row alignItems="center" mb="8px" style={{ gap: 8 }}>
            <Icons icon="Ajuda" fill={colors.brand_primary_darkest} />
            <Typography weight={700}>Licenciamento sem emissão</Typography>
          </Row>
          <TypographyEnhanced type="body2">{ABOUT}</TypographyEnhanced>
        </Box>
      </SpaceY>
      {hasLittleRoom && <Box mt="24px">{end}</Box>}
    </StepScreen>
  );
};

const ABOUT =
  'Aqui no Tarvio você tem a opção de pagar o licenciamento sem a emissão do documento do veículo ( CRLV Digital ). Mas lembre-se, para dar baixa no licenciamento é necessário resolver o Bloqueio. Para ir para o pagamento basta clicar em <b>continuar sem emissão</b>';

/** Back to the first step, also by the phone's own button. */
const useLeave = () => {
  const navigation = useCheckoutNavigation();
  const { type } = useCheckout();
  const leave = useCallback(
    () =>
      navigation.navigate(type === 'DEBITS' ? 'CheckoutItemsSelection' : 'CheckoutPayment', undefined, { pop: true }),
    [navigation, type],
  );
  useFocusEffect(
    useCallback(() => {
      const handler = BackHandler.addEventListener('hardwareBackPress', () => {
        leave();
        return true;
      });
      return () => handler.remove();
    }, [leave]),
  );
  return leave;
};

/**
 * Who goes back to the steps before, by a browser's button or a swipe, hasn't agreed to a licensing without the document:
 * the button there must not pay it unasked.
 */
const useAskAnew = () => {
  const dispatch = useAppDispatch();
  useEffect(() => () => dispatch(choosePaymentMethods([])), [dispatch]);
};

/** Asks for the blocks again: the service may know of more than the app does. */
const useBlocksAnew = () => {
  const dispatch = useAppDispatch();
  const { id: vehicleId } = useVehicle().data;
  const ask = useEffectEvent(() => {
    const tracingOptions = { useCase: 'CHECKOUT_ORDER_WITHOUT_EMISSION' } as const;
    void dispatch(requestVehicleRestrictions({ vehicleId, tracingOptions }));
  });
  useEffect(() => ask(), []);
};
