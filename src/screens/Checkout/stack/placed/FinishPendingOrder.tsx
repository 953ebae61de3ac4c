import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { logEvent, sendEvent, sendEventBraze, sendEventFirebase } from '@/analytics/analytics';
import type { PlacedOrderMethod } from '@/api/checkout/checkoutRecords';
import type { Order } from '@/api/orders/order';
import { getAmplitudeOrderDTO, getFirebaseOrderDTO } from '@/api/orders/orderProperties';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, colors, Disclaimer, SpaceY, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';
import { useParams } from '@/hooks/navigation/useParams';
import { useIsOverdue } from '@/hooks/orders/useIsOverdue';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { formatAmount } from '@/utils/money';

import { StepScreen } from '../StepScreen';
import { BilletCodeSection, OverdueSection, PartnerPage, PixSection } from './sections';
import { useLeaveOncePaid } from './useLeaveOncePaid';

/** The order has been placed. The payment method decides what the person still has to do. */
export const FinishPendingOrder = () => {
  const navigation = useNavigation();
  const returnToHome = useReturnToHome();
  const hasLittleRoom = useHasLittleRoom();
  const { order, paymentMethod, partnerPage } = useParams<'FinishPendingOrder'>();
  const stay = useWayToNextInstalments(order);
  const overdue = useIsOverdue(order) && paymentMethod !== 'CARD' ? paymentMethod : undefined;
  const method = overdue ? undefined : paymentMethod;
  useTellVisit();
  useLeaveOncePaid(order);

  const close = () => {
    sendEvent('CLICOU_SAIR_PEDIDO_GERADO');
    returnToHome();
  };
  const follow = () => {
    sendEvent('CLICOU_ACOMPANHAR_MEU_PEDIDO');
    if (!order) return returnToHome();
    sendEvent('VISUALIZOU_A_TELA_DE_PEDIDO_GERADO', getAmplitudeOrderDTO(order));
    sendEventFirebase('app_payment_screenView', { screen: 'orderGenerated', ...getFirebaseOrderDTO(order) });
    return navigation.navigate('OrderDetail', { order });
  };

  return (
    <StepScreen
      title="Recebemos o seu pedido"
      close={close}
      footer={<Button outlined text="Acompanhar meu pedido" onPress={follow} />}
    >
      <Box alignItems="center" mb="24px">
        {!hasLittleRoom && <RemotePicture path="img/ProcessingOrder.png" width={140} height={120} />}
        <Headline order={order} method={method} />
      </Box>
      <SpaceY y="16px">
        {order && overdue && <OverdueSection order={order} method={overdue} />}
        {method === 'PIX' && order && <PixSection order={order} onUse={stay} />}
        {method === 'BILLET' && order && <BilletCodeSection order={order} onUse={stay} />}
        {method === 'INSTALLMENT_BILLET' && partnerPage && <PartnerPage address={partnerPage} />}
        {order && method && CAPTIONS[method] && (
          <Typography type="caption" align="center">
            {CAPTIONS[method]}
          </Typography>
        )}
        {order?.disclaimer && <Disclaimer color={order.disclaimer.type as 'INFO'} text={order.disclaimer.text} />}
      </SpaceY>
    </StepScreen>
  );
};

/** Without a method, the time to pay is over. */
const Headline = ({ order, method }: { order?: Order; method?: PlacedOrderMethod }) => {
  const isPaidLater = method === 'PIX' || method === 'BILLET';
  return (
    <Typography type="subtitle2" align="center" role="heading" mt="16px">
      {isPaidLater && (order?.total_price ? `Pague os ${formatAmount(order.total_price)} via` : 'Pague via')}
      {isPaidLater && (
        <Typography type="subtitle2" bg={colors.status_alert_light}>
          {method === 'PIX' ? ' PIX ' : ' Boleto '}
        </Typography>
      )}
      {isPaidLater && 'para finalizar seu pedido'}
      {!method && 'O prazo para pagar este pedido acabou.'}
      {method === 'CARD' && 'Seu cartão foi autorizado pelo banco. Agora vamos analisar seu pedido.'}
      {method === 'INSTALLMENT_BILLET' && 'Estamos aguardando a aprovação da sua solicitação de boleto parcelado.'}
    </Typography>
  );
};

const CAPTIONS: Partial<Record<PlacedOrderMethod, string>> = {
  PIX: 'Seu pagamento será instantâneo. Não precisa nos mandar o comprovante.',
  BILLET:
    'Após o pagamento, basta esperar. Devido ao tempo de processamento de boletos, podemos levar até 5 dias úteis para reconhecer o pagamento.',
};

/** The purchase itself was already reported when the order was made. */
const useTellVisit = () => {
  const dispatch = useAppDispatch();
  const tell = useEffectEvent(() => {
    if (store.getState().checkout.deeplinkInfos) dispatch(updateCheckoutState({ deeplinkInfos: null }));
    sendEvent('VISUALIZOU_TELA_DE_CHECKOUT');
    sendEventBraze('VISUALIZOU_A_TELA_DE_STATUS');
  });
  useEffect(() => tell(), []);
  useFocusEffect(useCallback(() => logEvent('CHECKOUT_INICIADO'), []));
};

const TIME_TO_READ = 3000;

/** If there are more IPVA instalments, opens their page. It doesn't if the person has left or is doing something here. */
const useWayToNextInstalments = (order?: Order) => {
  const navigation = useNavigation();
  const [stays, setStays] = useState(!order?.nextOrderItems);
  const stay = () => setStays(true);

  useFocusEffect(
    useCallback(() => {
      if (stays) return undefined;
      const timer = setTimeout(
        () => navigation.navigate('ProgramedPayment', { order, stepsVisible: true }),
        TIME_TO_READ,
      );
      return () => {
        clearTimeout(timer);
        setStays(true);
      };
    }, [navigation, order, stays]),
  );
  return stay;
};
