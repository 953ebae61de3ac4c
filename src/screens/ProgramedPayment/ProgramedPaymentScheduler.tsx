/*
 * Lets the person set or change how the next instalments are paid, once there are an order and an
 * e-mail. The order comes from the flow's context, and its orderSchedulerId decides whether a
 * programmed method is loaded. The person's choice lies over that loaded method, and save hands
 * the result to programPayment. After a success ProgramedPaymentFinished replaces the stack. After
 * a failure this screen stays, with a message in the footer.
 */
import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { NextIpvaQuota, Order } from '@/api/orders/order';
import { InlineError } from '@/components/feedback/InlineError';
import { TryAgain } from '@/components/feedback/TryAgain';
import { Loader } from '@/components/loaders/Loader';
import { Box, Button, colors, Disclaimer, Icons, Link, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useGoBack } from '@/design-system/useGoBack';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
import { useUser } from '@/hooks/user/useUser';
import { dateTimeFormatter } from '@/utils/dates';
import { formatAmount } from '@/utils/money';

import { AskForEmail } from './AskForEmail';
import { CancelProgram } from './CancelProgram';
import { type PaymentMethod, useNameOfTax, useOpenOrder, useProgramedPaymentContext } from './flow';
import { FlowPage, Heading } from './FlowPage';
import { PaymentMethods } from './PaymentMethods';
import { programPayment, schedulerFailure, useOrderScheduledDetails } from './scheduler';
import { ServiceFee } from './ServiceFee';

/** The payment method for the next instalments. The person chooses, changes or cancels it here. */
export const ProgramedPaymentScheduler = () => {
  const { order } = useProgramedPaymentContext();
  const { email } = useUser().data.user;
  if (!order) return null;
  // Without an e-mail there is nowhere to send the boleto or the Pix code, so AskForEmail takes
  // the place of the form, under the same bar. Scheduler is a component of its own, since its
  // hooks could not follow the early return above.
  return email ? (
    <Scheduler order={order} email={email} />
  ) : (
    <AskForEmail order={order} header={<Bar order={order} />} />
  );
};

const Scheduler = ({ order, email }: { order: Order; email: string }) => {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const tax = useNameOfTax(order);
  // The query is disabled for an order without orderSchedulerId. Then isLoading stays false, and
  // the caption asks for a choice at once instead of telling that something loads.
  const details = useOrderScheduledDetails(order);
  const [choice, setChoice] = useState<PaymentMethod>();
  const [isSaving, setSaving] = useState(false);
  const [failure, setFailure] = useState('');

  const programmed = details.data?.paymentMethod;
  // The choice wins over the programmed method, which is preselected until the person picks one.
  // With BOLETO programmed and PIX picked, method is PIX and "Alterar" is enabled; picking BOLETO
  // again disables it.
  const method = choice ?? programmed;
  const next = order.nextOrderItems?.NEXT_IPVA_QUOTA;

  const save = async () => {
    if (!method) return;
    setSaving(true);
    setFailure('');
    try {
      // This also waits, for up to five seconds, while the order and the details are fetched
      // again, so the loader can outlast the request itself. For a first schedule the type is
      // undefined, and programPayment falls back to NEXT_IPVA_QUOTA.
      await programPayment(order, method, details.data?.type);
    } catch (error) {
      setFailure(schedulerFailure(error, 'Não conseguimos salvar a programação.'));
      setSaving(false);
      return;
    }
    setSaving(false);
    // This order is the one from the render in which the button was pressed. It still lacks the id
    // after a creation, even if the fetched order has one by now, so a mere change sends no event.
    if (!order.orderSchedulerId) sendEvent('PEDIDO_PROGRAMADO_STATUS_CRIOU_AGENDAMENTO_DE_PEDIDO');
    // The person must not return to the finished steps, not even through a browser's history.
    const finished = { name: 'ProgramedPaymentFinished', params: { paymentMethod: method } };
    // The index equals the number of screens below this one. With Steps, Infos and Scheduler in
    // the stack it is 2, so two screens are popped before the reset. At 0 there is nothing to pop.
    const above = navigation.getState()?.index;
    goBackAndOn(
      () => above && navigation.dispatch(StackActions.pop(above)),
      () => navigation.dispatch(CommonActions.reset({ index: 0, routes: [finished] })),
    );
  };

  // The buttons depend on the loaded method, not on orderSchedulerId. programPayment itself
  // decides by that id whether to create or to change a schedule.
  const footer = (
    <>
      {/* If only the answer got lost, the change may be saved. Then the error is hidden. */}
      {failure && method !== programmed ? <InlineError text={failure} /> : null}
      {programmed ? (
        <Box style={{ gap: 8 }}>
          <Button contained text="Alterar" disabled={method === programmed} onPress={save} />
          <Button text="Sair" onPress={goBack} />
        </Box>
      ) : (
        <Button contained text="Finalizar" disabled={!method} onPress={save} />
      )}
      <Loader visible={isSaving} />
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
        {details.isLoadingError && (
          <Box mb="16px">
            <TryAgain text="Não conseguimos ver qual forma de pagamento está programada." onPress={details.refetch} />
          </Box>
        )}
        <PaymentMethods chosen={method} choose={setChoice} />
        <ServiceFee />
      </Box>
      <Email address={email} />
      {order.orderSchedulerId && <CancelProgram order={order} />}
      <Disclaimer
        color="INFO"
        noIcon
        text="Após o pagamento, nós enviamos o comprovante para você. Também é possível acompanhar o pedido pelo Tarvio. Lembre-se que você só poderá cancelar a programação antes de realizar o pagamento."
      />
    </FlowPage>
  );
};

/**
 * ProgramedPaymentExplanation is not among the flow's own routes, so this uses the plain
 * navigation and passes the order as a param.
 */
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

/**
 * Shows the last three characters before the @ behind six fixed asterisks: "maria" becomes
 * "******ria". The number of asterisks doesn't tell how long the name is.
 */
const Email = ({ address }: { address: string }) => {
  const [name = '', host] = address.split('@');
  return (
    <Box>
      <Title text="E-mail cadastrado" caption="Nós enviaremos as informações para esse e-mail" />
      <Typography weight={700}>{`******${name.slice(-3)}@${host}`}</Typography>
    </Box>
  );
};
