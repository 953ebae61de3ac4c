/*
 * Offers a WhatsApp button whose message already names the order and its plate, so the person
 * needn't type them. The whole box is left out if the remote config has no value for orderUrl.
 */
import type { Order } from '@/api/orders/order';
import { getAmplitudeOrderDTO } from '@/api/orders/orderProperties';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { Box, colors, Typography } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';

/** The help chat about an order, if there is one. */
export const OrderHelp = ({ order }: { order: Order }) => {
  // Keep this the same key that WhatsappButton gets below, or the box could show without a chat to
  // open.
  if (!useConfig('orderUrl')) return null;
  return (
    <Box px="16px" py="24px" bg={colors.neutral_lightest}>
      <Typography align="center" mb="16px">
        Tem dúvida ou precisa de ajuda com o seu pedido? Fale com a gente!
      </Typography>
      <WhatsappButton
        contained
        text={`Tarvio, estou com dúvidas sobre meu pedido, o número dele é ${order.id} e a placa é ${order.license_plate}. Consegue me ajudar?`}
        amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
        amplitudeEventProperties={getAmplitudeOrderDTO(order)}
        sourceScreen="Pedido"
        remoteConfigKey="orderUrl"
      />
    </Box>
  );
};
