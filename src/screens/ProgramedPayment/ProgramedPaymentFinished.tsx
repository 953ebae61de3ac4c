/*
 * Tells the person which message will come by e-mail, depending on the payment method in the
 * route's params. The close icon and the footer button share one handler, so both ways out lead to
 * the order.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';

import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Disclaimer, SimpleHeader, Typography } from '@/design-system';

import { type PaymentMethod, type ProgramedPaymentStackParams, useOpenOrder } from './flow';
import { FlowPage } from './FlowPage';

/**
 * Each text is set into the middle of the sentence below, so it needs its article and a small
 * first letter. The Record type makes a new PaymentMethod a type error until it has a text here.
 */
const SENT: Record<PaymentMethod, string> = { PIX: 'o código do Pix', BOLETO: 'o boleto' };

/** Confirms the scheduled payments, explains the next step, and opens the order. */
export const ProgramedPaymentFinished = () => {
  // The scheduler's save passes this param when it resets the stack to this screen.
  const { paymentMethod } = useRoute<RouteProp<ProgramedPaymentStackParams, 'ProgramedPaymentFinished'>>().params;
  const openOrder = useOpenOrder();
  return (
    <FlowPage
      header={<SimpleHeader title="" leftIcon="Fechar" leftIconPress={openOrder} />}
      footer={<Button contained text="Acompanhar pedido" onPress={openOrder} />}
    >
      <Box alignItems="center">
        <RemotePicture path="img/programedPaymentFinish.png" width={122} height={140} />
      </Box>
      <Typography type="subtitle1" align="center" role="heading">
        Pagamento programado
      </Typography>
      <Typography align="center">
        {`Agora é só aguardar que o Tarvio te avisa quando for o momento de pagar as parcelas e te enviará ${SENT[paymentMethod]} para pagamento para o e-mail cadastrado`}
      </Typography>
      <Disclaimer
        color="INFO"
        iconName="Info"
        text="Lembrete: Confira sempre as informações de pagamento e fique atento as mensagens. Se tiver alguma dúvida, entre em contato com o Tarvio"
      />
    </FlowPage>
  );
};
