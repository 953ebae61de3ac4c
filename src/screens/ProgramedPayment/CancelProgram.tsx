import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { InlineError } from '@/components/feedback/InlineError';
import { Loader } from '@/components/loaders/Loader';
import { WarningHeader } from '@/components/modals/WarningHeader';
import { Box, Button, Drawer, Link, Typography } from '@/design-system';

import { useNameOfTax, useOpenOrder } from './flow';
import { cancelProgramedPayment, schedulerFailure } from './scheduler';

/** Cancels the scheduled payments. */
export const CancelProgram = ({ order }: { order: Order }) => {
  const navigation = useNavigation();
  const openOrder = useOpenOrder();
  const [isOpen, setIsOpen] = useState(false);

  const cancel = async () => {
    await cancelProgramedPayment(order);
    sendEvent('PEDIDO_PROGRAMADO_STATUS_CANCELOU_AGENDAMENTO_DE_PEDIDO');
    // If the person has gone to another screen meanwhile, they stay there.
    if (navigation.isFocused()) openOrder();
  };

  return (
    <Box>
      <Link
        role="button"
        type="DARK"
        text="Cancelar programação"
        icon="CalendarioErro"
        onPress={() => setIsOpen(true)}
      />
      <DrawerCancelProgramedPayment
        tax={useNameOfTax(order)}
        isVisible={isOpen}
        handleCloseDrawer={() => setIsOpen(false)}
        confirmCancelProgramedPayment={cancel}
      />
    </Box>
  );
};

type DrawerProps = {
  tax: string;
  isVisible: boolean;
  handleCloseDrawer: () => void;
  confirmCancelProgramedPayment: () => Promise<void>;
};

const DrawerCancelProgramedPayment = ({ tax, confirmCancelProgramedPayment, ...drawer }: DrawerProps) => {
  const [isCancelling, setCancelling] = useState(false);
  const [failure, setFailure] = useState('');

  const confirm = async () => {
    setCancelling(true);
    setFailure('');
    try {
      await confirmCancelProgramedPayment();
    } catch (error) {
      setFailure(schedulerFailure(error, 'Não conseguimos cancelar a programação.'));
    }
    setCancelling(false);
  };

  return (
    <>
      <Drawer {...drawer} aria-label="Deseja cancelar a programação?">
        <WarningHeader title="Deseja cancelar a programação?" />
        <Typography type="body2" align="center" mb="16px">
          {`Tem certeza de que deseja cancelar as parcelas do ${tax} programadas para pagamento?\n\nSe cancelar a programação, vai ser preciso fazer um novo pedido para cada parcela que deseja pagar aqui no app`}
        </Typography>
        {failure ? <InlineError text={failure} /> : null}
        <Button contained text="Sim" disabled={isCancelling} onPress={confirm} mb="8px" />
        <Button text="Não" onPress={drawer.handleCloseDrawer} />
      </Drawer>
      <Loader visible={isCancelling} />
    </>
  );
};
