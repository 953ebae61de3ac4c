/*
 * Shows a fixed list of points about scheduled payments and leads on to ProgramedPaymentScheduler.
 * The header icon leaves the flow for the order instead of going one step back.
 */
import { Fragment } from 'react';

import { Point, type PointProps } from '@/components/orders/Point';
import { Button, Separator, SimpleHeader } from '@/design-system';

import { useFlowNavigation, useOpenOrder } from './flow';
import { FlowPage, Heading } from './FlowPage';

/**
 * The points appear in this order. The title is also the React key, so two points must not share
 * one. A separator stands before each point but the first, so five points get four separators.
 */
const POINTS: PointProps[] = [
  { icon: 'Dinheiro', title: 'Pagamento', text: 'Defina como deseja pagar as próximas parcela do IPVA' },
  {
    icon: 'Notificacao',
    title: 'Contato',
    text: 'O Tarvio enviará o boleto ou o código Pix para seu e-mail cadastrado',
  },
  {
    icon: 'Reembolso',
    title: 'Pagando as parcelas',
    text: 'Na véspera do vencimento, o Tarvio te envia as informações para pagar a parcela. Lembre-se de realizar o pagamento até a data de vencimento.',
  },
  {
    icon: 'Compra',
    title: 'Após o pagamento',
    text: 'Você pode conferir o seu pedido no Tarvio e também recebe o comprovante do pagamento. As parcelas seguintes serão programadas automaticamente.',
  },
  {
    icon: 'CalendarioErro',
    title: 'Cancelamento',
    text: 'Caso você queira cancelar a programação, é só ir para a tela de parcela programada e realizar o cancelamento. Isso deve ser feitos de você realizar o pagamento de cada parcela',
  },
];

/** Explains scheduled payments before the person chooses anything. */
export const ProgramedPaymentInfos = () => {
  const navigation = useFlowNavigation();
  // useOpenOrder is a hook called inside the JSX. It must run on every render, so it can't move
  // into a condition or into the press handler.
  return (
    <FlowPage
      header={<SimpleHeader title="" leftIconPress={useOpenOrder()} />}
      footer={<Button contained text="Começar" onPress={() => navigation.navigate('ProgramedPaymentScheduler')} />}
    >
      <Heading>Pagar as próximas parcelas do IPVA com o Tarvio ficou mais fácil!</Heading>
      {POINTS.map((point, index) => (
        <Fragment key={point.title}>
          {index > 0 && <Separator />}
          <Point {...point} />
        </Fragment>
      ))}
    </FlowPage>
  );
};
