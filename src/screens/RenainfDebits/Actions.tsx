import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { openChatWithText } from '@/components/help/openChatWithText';
import { Box, Button, colors } from '@/design-system';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useConfig } from '@/hooks/config/useRemoteConfig';

type ActionsProps = {
  /** The licensing whose fee can be refunded. */
  order?: Order;
  licensePlate: string;
  disabled: boolean;
};

/** The two solutions: pay the fines, or get the fee back. */
export const Actions = ({ order, licensePlate, disabled }: ActionsProps) => {
  const insets = useSafeAreaInsets();
  const openCheckout = useOpenCheckout();
  const chat = useConfig('orderUrl');

  const payFines = () => {
    tell('CLICOU_BOTAO_PAGAR_MULTAS_RENAINF');
    openCheckout();
  };

  const askRefund = (url: string, id: Order['id']) => {
    tell('CLICOU_BOTAO_SOLICITAR_ESTORNO_RENAINF');
    openChatWithText(
      url,
      `Tarvio, quero estornar o valor do Serviço de Licenciamento do meu pedido com Bloqueio Renainf. O número do pedido é ${id} e placa é ${licensePlate}`,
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
      {order && chat && (
        <Button outlined text="Solicitar estorno da tarifa" onPress={() => askRefund(chat, order.id)} />
      )}
    </Box>
  );
};

const tell = (event: 'CLICOU_BOTAO_PAGAR_MULTAS_RENAINF' | 'CLICOU_BOTAO_SOLICITAR_ESTORNO_RENAINF') => {
  sendEventAndBraze(event);
};
