import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { NextIpvaQuota, Order } from '@/api/orders/order';
import { InlineError } from '@/components/feedback/InlineError';
import { Loader } from '@/components/loaders/Loader';
import { Box, Button, colors, Disclaimer, Icons, Link, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useGoBack } from '@/design-system/useGoBack';
import { useUser } from '@/hooks/user/useUser';
import { dateTimeFormatter } from '@/utils/dates';
import { formatAmount } from '@/utils/money';

import { CancelProgram } from './CancelProgram';
import { type PaymentMethod, useNameOfTax, useOpenOrder, useProgramedPaymentContext } from './flow';
import { FlowPage, Heading } from './FlowPage';
import { PaymentMethods } from './PaymentMethods';
import { programPayment, useOrderScheduledDetails } from './scheduler';
import { ServiceFee } from './ServiceFee';

/** How the next instalments will be paid: it is chosen, changed or called off here. */
export const ProgramedPaymentScheduler = () => {
  const { order } = useProgramedPaymentContext();
  return order ? <Scheduler order={order} /> : null;
};

const Scheduler = ({ order }: { order: Order }) => {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const tax = useNameOfTax(order);
  const details = useOrderScheduledDetails(order);
  const [choice, setChoice] = useState<PaymentMethod>();
  const [state, setState] = useState<'saving' | 'failed'>();

  const programmed = details.data?.paymentMethod;
  const method = choice ?? programmed;
  const next = order.nextOrderItems?.NEXT_IPVA_QUOTA;

  const save = async () => {
    if (!method) return;
    setState('saving');
    try {
      await programPayment(order, method, details.data?.type);
    } catch {
      setState('failed');
      return;
    }
    setState(undefined);
    if (!order.orderSchedulerId) sendEvent('PEDIDO_PROGRAMADO_STATUS_CRIOU_AGENDAMENTO_DE_PEDIDO');
    // What was done can't be gone back to.
    const finished = { name: 'ProgramedPaymentFinished', params: { paymentMethod: method } };
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [finished] }));
  };

  const footer = (
    <>
      {/* An answer that got lost may have been a yes. */}
      {state === 'failed' && method !== programmed && (
        <InlineError text="Não conseguimos salvar a programação. Tente de novo." />
      )}
      {programmed ? (
        <Box style={{ gap: 8 }}>
          <Button contained text="Alterar" disabled={method === programmed} onPress={save} />
          <Button text="Sair" onPress={goBack} />
        </Box>
      ) : (
        <Button contained text="Finalizar" disabled={!method} onPress={save} />
      )}
      <Loader visible={state === 'saving'} />
    </>
  );

  return (
    <FlowPage header={<Bar order={order} />} footer={footer}>
      <Heading>{`Programe as próximas parcelas do ${tax}`}</Heading>
      {next && <NextQuota next={next} />}
      <Box>
        <Title
          text="Escolha a forma de pagamento"
          caption={
            details.isLoading
              ? 'Carregando a forma que está programada…'
              : 'Defina como você gostaria de pagar as próximas parcelas.'
          }
        />
        {details.isLoadingError && <DetailsMissing retry={details.refetch} />}
        <PaymentMethods chosen={method} choose={setChoice} />
        <ServiceFee />
      </Box>
      <Email />
      {order.orderSchedulerId && <CancelProgram order={order} />}
      <Disclaimer
        color="INFO"
        noIcon
        text="Após o pagamento, nós enviamos o comprovante para você. Também é possível acompanhar o pedido pelo Tarvio. Lembre-se que você só poderá cancelar a programação antes de realizar o pagamento."
      />
    </FlowPage>
  );
};

const Bar = ({ order }: { order: Order }) => {
  const navigation = useNavigation();
  return (
    <Row alignItems="center" justifyContent="space-between" px="16px" py="24px">
      <TouchArea aria-label="Fechar" reach={10} onPress={useOpenOrder()}>
        <Icons icon="Fechar" fill={colors.neutral_darkest} />
      </TouchArea>
      <Link
        type="DARK"
        text="Como funciona"
        icon="Ajuda"
        onPress={() => navigation.navigate('ProgramedPaymentExplanation', { order })}
      />
    </Row>
  );
};

const Title = ({ text, caption }: { text: string; caption: string }) => (
  <Box mb="8px">
    <Typography type="button" role="heading">
      {text}
    </Typography>
    <Typography type="caption">{caption}</Typography>
  </Box>
);

const NextQuota = ({ next }: { next: NextIpvaQuota }) => (
  <Box>
    <Title text="Próxima parcela" caption="As parcelas seguintes também serão agendadas automaticamente" />
    <Row
      justifyContent="space-between"
      flexWrap="wrap"
      p="16px"
      borderWidth={1}
      borderColor={colors.neutral_light}
      borderRadius={8}
      style={{ gap: 8 }}
    >
      <Box>
        <Typography type="body2">{`Parcela ${next.nextQuotaNumber} de ${next.lastQuotaNumber}`}</Typography>
        <Typography type="button">{formatAmount(next.nextQuotaValue)}</Typography>
      </Box>
      <Typography type="body2">{`Vencimento ${dateTimeFormatter(next.nextQuotaDueDate, 'dd/MM/yyyy')}`}</Typography>
    </Row>
  </Box>
);

const DetailsMissing = ({ retry }: { retry: () => void }) => (
  <Box mb="16px">
    <InlineError text="Não conseguimos ver qual forma de pagamento está programada." />
    <Button outlined text="Tentar de novo" onPress={retry} />
  </Box>
);

const Email = () => {
  const [name = '', host] = (useUser().data.user.email || '---@---').split('@');
  return (
    <Box>
      <Title text="E-mail cadastrado" caption="Nós enviaremos as informações para esse e-mail" />
      <Typography weight={700}>{`******${name.slice(-3)}@${host}`}</Typography>
    </Box>
  );
};
