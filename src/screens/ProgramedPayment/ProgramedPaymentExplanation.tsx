import type { Order } from '@/api/orders/order';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { Point, type PointProps } from '@/components/orders/Point';
import { Card, colors, SimpleHeader, Typography } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';

import { FlowPage, Heading } from './FlowPage';

const POINTS: PointProps[] = [
  {
    icon: 'Dinheiro',
    title: 'Escolha uma forma de pagamento',
    text: 'Defina como deseja pagar as próximas parcelas do IPVA. Pode ser no Pix ou Boleto bancário. Após a programação, você pode trocar a forma de pagamento antes de realizar o pagamento.',
  },
  {
    icon: 'Chat',
    title: 'Onde você será avisado',
    text: 'Você vai receber o boleto ou código do Pix, por e-mail. Lembre-se de sempre verificar quem está enviando a mensagem para você.',
  },
  {
    icon: 'Reembolso',
    title: 'Pagamento',
    text: 'Na véspera do vencimento das parcelas, o Tarvio te envia por e-mail as informações para pagar a parcela. Lembre-se de realizar o pagamento até a data de vencimento',
  },
  {
    icon: 'Compra',
    title: 'Após o pagamento',
    text: 'Você pode conferir o seu pedido no Vuziz Udo do Tarvio e também recebe o comprovante do pagamento. As parcelas seguintes serão programadas automaticamente.',
  },
  {
    icon: 'CalendarioErro',
    title: 'Cancelamento',
    text: 'Caso você queira cancelar a programação, é só ir para a tela de parcelas programadas e realizar o cancelamento. Isso deve ser feitos de você realizar o pagamento',
  },
];

/** Explains scheduled payments. It opens from "Como funciona". */
export const ProgramedPaymentExplanation = () => (
  <FlowPage
    bg={colors.neutral_lightest}
    header={<SimpleHeader title="Como funciona" />}
    footer={<Help order={useParams<'ProgramedPaymentExplanation'>().order} />}
  >
    <Heading>Entenda como programar o pagamento das parcelas do IPVA</Heading>
    {POINTS.map((point) => (
      <Card key={point.title}>
        <Point {...point} />
      </Card>
    ))}
  </FlowPage>
);

const Help = ({ order }: { order?: Order }) => (
  <>
    <Typography type="button" align="center" mb="8px">
      Ainda tem dúvidas?
    </Typography>
    <WhatsappButton
      contained
      text={`Tarvio, estou com dúvidas sobre meu pedido, o número dele é ${order?.id} e a placa é ${order?.license_plate}. Consegue me ajudar?`}
      amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
      sourceScreen="Entenda o pagamento programado"
      remoteConfigKey="orderUrl"
    />
  </>
);
