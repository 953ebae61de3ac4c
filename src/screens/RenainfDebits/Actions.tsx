import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { openChatWithText } from '@/components/help/openChatWithText';
import { Box, Button, colors } from '@/design-system';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';

type ActionsProps = {
  /** The licensing whose fee can be refunded, and the chat that does it. */
  refund?: { order: Order; chat: string };
  licensePlate: string;
  disabled: boolean;
};

/** The two solutions: pay the fines, or get the fee back. */
export const Actions = ({ refund, licensePlate, disabled }: ActionsProps) => {
  const insets = useSafeAreaInsets();
  const openCheckout = useOpenCheckout();

  const payFines = () => {
    tell('CLICOU_BOTAO_PAGAR_MULTAS_RENAINF');
    openCheckout();
  };

  const askRefund = ({ order, chat }: NonNullable<ActionsProps['refund']>) => {
    tell('CLICOU_BOTAO_SOLICITAR_ESTORNO_RENAINF');
    openChatWithText(
      chat,
      `Tarvio, quero estornar o valor do Serviço de Licenciamento do meu pedido com Bloqueio Renainf. O número do pedido é ${order.id} e placa é ${licensePlate}`,
    );
  };

  return (
    <Box
      p="16px"
      pb={insets.bottom + 16}
      bg={colors.neutral_white}
      style={{ gap: 8, borderTopWidth: 1, borderColor: colors.neutral_light }}
    >
      <Button contained text="Pagar multas" disabled={disabled} onPress={payFines} />
      {refund && <Button outlined text="Solicitar estorno da tarifa" onPress={() => askRefund(refund)} />}
    </Box>
  );
};

const tell = (event: 'CLICOU_BOTAO_PAGAR_MULTAS_RENAINF' | 'CLICOU_BOTAO_SOLICITAR_ESTORNO_RENAINF') => {
  sendEventAndBraze(event);
};
