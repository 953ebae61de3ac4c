import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { queryClient, renew } from '@/api/queryClient';
import { Loader } from '@/components/loaders/Loader';
import { WarningHeader } from '@/components/modals/WarningHeader';
import { Box, Button, Disclaimer, Drawer, Typography } from '@/design-system';
import { reportError } from '@/platform/crashReporter';
import { withinTime } from '@/utils/withinTime';

const LABELS: Partial<Record<NonNullable<Order['payment_method']>, { label: string; word: string }>> = {
  PIX: { label: 'Pix', word: 'PIX' },
  BOLETO: { label: 'Boleto', word: 'boleto' },
};

/** Lets an order go that was not paid yet. */
export const CancelOrder = ({ order }: { order: Order }) => {
  const navigation = useNavigation();
  const [step, setStep] = useState<'confirming' | 'cancelling' | 'failed'>();
  const method = LABELS[order.payment_method!];
  if (!method) return null;
  const close = () => setStep(undefined);

  const cancel = async () => {
    setStep('cancelling');
    try {
      await ordersClient.cancelOrder(order.id, { useCase: 'CANCEL_ORDER' });
    } catch (error) {
      reportError(`Error canceling order ${order.id}`, error);
      if (!(await isCancelled(order))) return setStep('failed');
    }
    close();
    // Its debits can be paid again.
    for (const key of ['orders', 'vehicleDebits'] as const) void renew([key]);
    tellCancellation(order);
    navigation.navigate('TabOutlet', { screen: 'Orders' }, { pop: true });
  };

  return (
    <Box style={{ gap: 16 }}>
      <Disclaimer
        color="YELLOW"
        text={`Se você não pagar o ${method.label} dentro do prazo, o pedido é cancelado automaticamente.`}
      />
      <Button
        outlined
        testID="cancel-order-button"
        text={`Cancelar ${method.label.toLowerCase()}`}
        onPress={() => setStep('confirming')}
      />
      <CancelOrderDrawer
        isVisible={step === 'confirming'}
        handleCloseDrawer={close}
        handleCancelOrder={cancel}
        word={method.word}
      />
      <ErrorCancelingDrawer isVisible={step === 'failed'} handleCloseDrawer={close} />
      <Loader visible={step === 'cancelling'} />
    </Box>
  );
};

const LONGEST_LOOK = 5000;

/** An answer that got lost may have been a yes. Only the order itself says so. */
const isCancelled = async ({ id }: Order) => {
  await withinTime(renew(['orders']), LONGEST_LOOK).catch(() => undefined);
  const orders = queryClient.getQueryData<Order[]>(['orders']);
  return orders?.find((order) => order.id === id)?.status === 'CANCELADO';
};

const tellCancellation = ({ id, main_service, payment_method, total_price = 0 }: Order) => {
  sendEvent('CLICOU_NO_BOTAO_CANCELAR_PEDIDO', { TIPO_DE_PEDIDO: payment_method });
  sendEventBraze('CLICOU_NO_BOTAO_CANCELAR_PEDIDO', {
    TIPO_DE_PEDIDO: payment_method,
    MAIN_SERVICE: main_service,
    NUMERO_DO_PEDIDO: id,
    VALOR_TOTAL_DA_TRANSACAO: total_price / 100,
  });
};

type DrawerProps = { isVisible: boolean; handleCloseDrawer: () => void };

const CancelOrderDrawer = ({
  word,
  handleCancelOrder,
  ...drawer
}: DrawerProps & { word: string; handleCancelOrder: () => void }) => (
  <Drawer {...drawer} aria-label={`Cancelar ${word}`}>
    <WarningHeader title={`Cancelar ${word}`} />
    <Typography align="center" mb="16px">
      {`Tem certeza de que deseja cancelar o ${word} do seu pedido?`}
    </Typography>
    <Typography type="body2" align="center" mb="16px">
      Se cancelar agora, vai ser preciso fazer um novo pedido caso você ainda queira pagar estes débitos. O cancelamento
      não irá gerar nenhum tipo de cobrança
    </Typography>
    <Disclaimer
      color="YELLOW"
      iconName="Info"
      text={`Caso já tenha realizado o pagamento do ${word}, é necessário solicitar o estorno através do 'Chama o Tarvio'`}
    />
    <Button
      contained
      testID="cancel-order-submit-button"
      text="Confirmar"
      onPress={handleCancelOrder}
      mt="16px"
      mb="8px"
    />
    <Button text="Fechar" onPress={drawer.handleCloseDrawer} />
  </Drawer>
);

const ErrorCancelingDrawer = (drawer: DrawerProps) => (
  <Drawer {...drawer} aria-label="Erro ao cancelar pedido">
    <WarningHeader title="Erro ao cancelar pedido" />
    <Typography align="center" mb="16px">
      Ocorreu um erro inesperado ao tentar cancelar seu pedido
    </Typography>
    <Typography align="center" mb="16px">
      Entre em contato conosco para obter mais informações
    </Typography>
    <Button text="Fechar" onPress={drawer.handleCloseDrawer} />
  </Drawer>
);
