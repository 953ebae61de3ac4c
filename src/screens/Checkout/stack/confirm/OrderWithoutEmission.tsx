/*
 * Shows why the vehicle is blocked and lets the person either pay the licensing without the
 * document or leave. The blocks are requested again on mount, while the total, the fee and the
 * agreed order come from the checkout hooks and decide whether payment is possible. One leave
 * function serves the screen's close action, the second button, the phone's back button and the
 * check for a missing choice, so these exits end at the same step. On unmount the chosen payment
 * methods are cleared, which makes the acceptance given here valid only while this screen exists.
 */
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

/** The vehicle is blocked. Its licensing can be paid, but doesn't include the document. */
export const OrderWithoutEmission = () => {
  // Without a description in the step's parameters, the red box still shows its bold question,
  // followed by no text.
  const { description = '' } = useStepParams<'OrderWithoutEmission'>();
  const { data: blocks, isLoading } = useVehicleBlocks();
  const { isPaying, processPayment } = usePaymentFormContext();
  const { totalWithInterests } = useCheckout();
  // isKnown and isRead both hold back the payment button, as do loading blocks and a payment in
  // progress. All four must agree before processPayment can be called from here.
  const { isKnown } = useCurrentTariffValue();
  const { hasChanged, isRead } = useAgreedOrder();
  const hasLittleRoom = useHasLittleRoom();
  const leave = useLeave();
  // If no payment method is chosen, or a DEBITS checkout has no debits left, this leaves the step
  // while it is focused.
  useDecided(leave);
  useAskAnew();
  useBlocksAnew();

  // With large texts, this part comes after the text. Otherwise it would hide most of the text.
  const end = (
    <>
      {/* The licensing without the document may have another fee. */}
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

/**
 * The bold tags in this text are markup for TypographyEnhanced, as in the red box above. Plain
 * Typography is not used for it.
 */
const ABOUT =
  'Aqui no Tarvio você tem a opção de pagar o licenciamento sem a emissão do documento do veículo ( CRLV Digital ). Mas lembre-se, para dar baixa no licenciamento é necessário resolver o Bloqueio. Para ir para o pagamento basta clicar em <b>continuar sem emissão</b>';

/** Goes back to the first step, also with the phone's own back button. */
const useLeave = () => {
  const navigation = useCheckoutNavigation();
  const { type } = useCheckout();
  // The type decides which step counts as the first: DEBITS returns to the selection of items,
  // other types to the payment choice. With pop, navigation returns to that step if it is already
  // in the stack instead of adding a second one. The callback keeps its identity between renders,
  // because the focus effect below depends on it.
  const leave = useCallback(
    () =>
      navigation.navigate(type === 'DEBITS' ? 'CheckoutItemsSelection' : 'CheckoutPayment', undefined, { pop: true }),
    [navigation, type],
  );
  // The listener exists only while this step is focused. Without useCallback, the effect would
  // unsubscribe and subscribe again on each render.
  useFocusEffect(
    useCallback(() => {
      const handler = BackHandler.addEventListener('hardwareBackPress', () => {
        leave();
        // Returning true marks the press as handled, so the default back action does not run on
        // top of leave.
        return true;
      });
      return () => handler.remove();
    }, [leave]),
  );
  return leave;
};

/**
 * If the person goes back to the earlier steps with a browser's button or a swipe, they haven't accepted the licensing
 * without the document. The payment button there must not pay for it.
 */
const useAskAnew = () => {
  const dispatch = useAppDispatch();
  // The effect does nothing on mount. It only returns a cleanup, so the dispatch happens when the
  // screen unmounts. An empty list is the state that useDecided treats as undecided.
  useEffect(() => () => dispatch(choosePaymentMethods([])), [dispatch]);
};

/** Loads the blocks again, because the service may have new ones. */
const useBlocksAnew = () => {
  const dispatch = useAppDispatch();
  const { id: vehicleId } = useVehicle().data;
  // The effect event reads the current vehicleId without making it a dependency, so a later change
  // of the vehicle does not start another request from here.
  const ask = useEffectEvent(() => {
    const tracingOptions = { useCase: 'CHECKOUT_ORDER_WITHOUT_EMISSION' } as const;
    void dispatch(requestVehicleRestrictions({ vehicleId, tracingOptions }));
  });
  useEffect(() => ask(), []);
};
