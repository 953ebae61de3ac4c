/*
 * Shows a single order and keeps it current: the order from the route is drawn at once, and the
 * one in the list of orders takes its place as soon as it is there. OrderDetail chooses between
 * the two, loads the list again on focus, and goes to the orders tab if it has neither. OrderPage
 * works out from the order which parts of the page appear, such as the payment, the document,
 * further services and the cancellation. It also keeps the step of the cancellation, because
 * CancelOrder changes its place on the page when the time to pay ends.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, lazy, type ReactNode, Suspense, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent, sendEventAndBraze } from '@/analytics/analytics';
import { awaitsPayment, CANCELLED_BOLETO, findListed, isCancelledBoleto, type Order } from '@/api/orders/order';
import { bringsDocument } from '@/api/orders/orderKind';
import { fromOrderToUnifiedOrder } from '@/api/orders/unifiedOrder';
import { lookAgain } from '@/api/queryClient';
import { PieceBoundary } from '@/components/feedback/PieceBoundary';
import { TryAgain } from '@/components/feedback/TryAgain';
import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';
import { OrderSteps } from '@/components/orders/OrderSteps';
import { matchUnifiedOrderWithShapeIconTitle } from '@/components/orders/shapeIcons';
import { matchTipWithOrder } from '@/components/orders/tips';
import { useInvitation } from '@/components/referral/useInvitation';
import { Box, colors, Disclaimer, SimpleHeader } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useParams } from '@/hooks/navigation/useParams';
import { useIsOverdue } from '@/hooks/orders/useIsOverdue';
import { useOrders } from '@/hooks/orders/useOrders';
import { useIsPatient } from '@/hooks/query/useIsPatient';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { CancelOrder, type CancelStep } from './CancelOrder';
import { NextQuotas } from './NextQuotas';
import { OrderDetailsCard } from './OrderDetailsCard';
import { OrderHelp } from './OrderHelp';
import { OrderCrlvViewer, OrderDeliverInfos, OrderStatusAndType } from './OrderStatus';
import { PaymentOptionInfos } from './PaymentOptionInfos';

/**
 * Loaded only when a finished order shows the offer. lazy needs a default export, so the named one
 * is passed on under that name.
 */
const ServiceOffer = lazy(async () => ({
  default: (await import('@/components/services/ServiceOffer')).ServiceOffer,
}));

/** One order: its progress, the missing payment, and everything that belongs to it. */
export const OrderDetail = () => {
  const navigation = useNavigation();
  const given = useParams<'OrderDetail'>().order;
  const orders = useOrders();
  // Once this is false, the loader goes away even if the list hasn't answered, and the person can
  // use the order from the route.
  const isPatient = useIsPatient();
  // The list has the services' current data.
  const order = findListed(orders.data, given?.id) ?? given;
  useRefreshOnFocus(() => lookAgain(['orders']));

  // A link opens this screen without an order.
  const isMissing = !order;
  // Navigating is a side effect and can't happen during the render. Depending on the boolean
  // instead of the order keeps the effect from running on each load.
  useEffect(() => {
    if (isMissing) navigation.navigate('TabOutlet', { screen: 'Orders' }, { pop: true });
  }, [isMissing, navigation]);

  // The key starts the page afresh for a different order, so no cancellation step is carried over
  // and the view is reported again.
  return (
    <>
      {order && (
        <OrderPage key={order.id} order={order}>
          {orders.isError && (
            <TryAgain
              text="Não conseguimos atualizar este pedido. Ele pode ter mudado."
              onPress={orders.refetch}
              isTrying={orders.isFetching}
            />
          )}
        </OrderPage>
      )}
      <AnimatedLoader
        isVisible={orders.isLoading && !orders.isFetched && isPatient}
        success={orders.isSuccess}
        stepsString={LOADING}
      />
    </>
  );
};

const LOADING = [
  'Buscando dados do seu veículo',
  'Analisando as informações da placa',
  'Licencie seu veículo sem sair de casa',
  'Pague seus débitos em até 12x',
];

type OrderPageProps = {
  order: Order;
  /** Shown above everything else. */
  children: ReactNode;
};

const OrderPage = ({ order, children }: OrderPageProps) => {
  const insets = useSafeAreaInsets();
  const { status } = order;
  const { offerNewServicesToBuyers } = useTestABConfig();
  const { renainfService } = useTarvioServices().data;
  // The tip's type also steers the page: 'SUCCESS' is needed to show the document, 'INFO' to offer
  // the cancellation.
  const tip = matchTipWithOrder(order, renainfService);
  const { title } = matchUnifiedOrderWithShapeIconTitle(fromOrderToUnifiedOrder(order, renainfService));
  const hasDocument = bringsDocument(order.main_service) && tip.type === 'SUCCESS';
  // A past date alone isn't enough, since an order that no longer awaits its payment can have one
  // too.
  const isDue = useIsOverdue(order) && awaitsPayment(order);
  useTellView(order);
  useLookWhenDue(isDue);

  // A missing isCancelable counts as no.
  const canCancel = tip.type === 'INFO' && order.isCancelable === true;
  // If the order is paid during the cancellation, it can no longer be cancelled. This state still shows the result to the
  // person.
  const [step, setStep] = useState<CancelStep>();
  // Goes into exactly one of two places below. If isDue is true, the order awaits its payment, so
  // PaymentOptionInfos is there to hold it; otherwise OrderDetailsCard does. A change of place
  // mounts CancelOrder anew, and a step kept inside it would be lost.
  const cancellation = canCancel || step ? <CancelOrder {...{ order, step, setStep }} isOffered={canCancel} /> : null;

  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <OrderTopHeader order={order} />
      <ScrollView>
        <Box px="16px" pb="24px" style={{ gap: 24 }}>
          {children}
          <OrderStatusAndType tipInfos={tip} type={title} />
          <OrderDeliverInfos expectedDateString={order.expected_short_date_string} status={tip.type} order={order} />
          <Steps order={order} />
          <StateNotice order={order} />
        </Box>
        <Box p="16px" bg={colors.neutral_lightest} style={{ gap: 16 }}>
          {order.disclaimer && (
            <Disclaimer
              type="secondary"
              iconName="Info"
              color={order.disclaimer.type as ComponentProps<typeof Disclaimer>['color']}
              text={order.disclaimer.text}
            />
          )}
          {isCancelledBoleto(order) && <Disclaimer color="YELLOW" iconName="Info" text={CANCELLED_BOLETO} />}
          {/* Once nobody can pay any more, to cancel the order is the way on. */}
          {awaitsPayment(order) && <PaymentOptionInfos order={order}>{isDue && cancellation}</PaymentOptionInfos>}
          {hasDocument && <OrderCrlvViewer licensePlate={order.license_plate} />}
          {status === 'CONCLUIDO' && offerNewServicesToBuyers && (
            <PieceBoundary place="Erro ao oferecer outros serviços no pedido">
              <Suspense>
                <ServiceOffer buyerType={hasDocument ? 'CRLV' : 'Débitos'} />
              </Suspense>
            </PieceBoundary>
          )}
          <NextQuotas order={order} />
          <OrderDetailsCard order={order} tipInfos={tip}>
            {!isDue && cancellation}
          </OrderDetailsCard>
        </Box>
        <OrderHelp order={order} />
        <Box h={insets.bottom} />
      </ScrollView>
    </Box>
  );
};

/** When the person leaves a finished order, the app may first ask them to recommend it. */
const OrderTopHeader = ({ order: { status, main_service } }: { order: Order }) => {
  // leave takes over the back button and learns whether the order is finished. Its drawer has to
  // be rendered here for the invitation to appear.
  const { leave, drawer } = useInvitation('Detalhes do pedido', main_service);
  return (
    <>
      <SimpleHeader title="Pedidos" leftIconPress={() => leave(status === 'CONCLUIDO')} />
      {drawer}
    </>
  );
};

/**
 * The value type includes undefined because other states have no text. StateNotice then shows
 * nothing.
 */
const NOTICES: Record<string, string | undefined> = {
  SC: 'O pagamento do seu licenciamento será feito, porém, não realizaremos a emissão do CRLV.',
  RJ: 'A emissão do CRLV para veículos GNV será feita no Detran após a inspeção veícular.',
};

/** Explains what a licensing includes in the vehicle's state. The app only knows the current vehicle's state. */
const StateNotice = ({ order }: { order: Order }) => {
  const { uf, licensePlate } = useVehicle().data;
  // Without the comparison of plates, the text for SC could appear on the order of a vehicle from
  // another state.
  const isOwn = order.main_service === 'LICENCIAMENTO_SEM_ECRLV' && licensePlate === order.license_plate;
  const text = isOwn && NOTICES[uf];
  return text ? <Disclaimer color="YELLOW" noIcon text={text} /> : null;
};

/**
 * If the payment's time ends while the person is looking, they can no longer pay. Then the order loads again, to show its
 * new status.
 */
const useLookWhenDue = (isDue: boolean) => {
  // With isDue as the only dependency, one look follows each change to true, and also the opening
  // of a page that is already overdue. If the order is still due after that look, no second one
  // starts.
  useEffect(() => {
    if (!isDue) return undefined;
    // The services' clock may be a little late.
    const timer = setTimeout(() => void lookAgain(['orders']), 1000);
    // Drops the look if the page closes or the order stops being due within that second.
    return () => clearTimeout(timer);
  }, [isDue]);
};

const useTellView = ({ id, isRenainfWithFee }: Order) => {
  // Reads the order's values without making them dependencies of the effect. The view is thus
  // reported once when the page mounts, and not again when the order is reloaded.
  const tell = useEffectEvent(() =>
    sendEventAndBraze('VISUALIZOU_ORDER_DETAIL', { PEDIDO: id, HAS_RENAINF_FEE: isRenainfWithFee }),
  );
  useEffect(() => tell(), []);
};

const Steps = ({ order }: { order: Order }) => {
  const navigation = useNavigation();
  // The order travels as licOrder here, while the other routes opened from this screen call it
  // order.
  const solve = () => {
    sendEvent('CLICOU_BOTAO_COMO_RESOLVER_RENAINF', { SOURCE: 'Tela do pedido' });
    navigation.navigate('RenainfDebits', { licOrder: order });
  };
  return (
    <OrderSteps
      timeline={order.timeline}
      onExplain={() => navigation.navigate('OrderDeadlineHelp', { order })}
      onSolve={solve}
    />
  );
};
