import { useEffect, useState } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { LicensingNote } from '@/components/debits/GroupNotes';
import { matchTypeWithValidate } from '@/components/forms/inputTypes';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { Box, Button, Disclaimer, SpaceY } from '@/design-system';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useIsLicensingBlocked, useIsPaymentBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { isLicensing } from '@/store/checkout/debitSelection';

import { AdditionalForm, useAdditionalQuestions } from '../../form/AdditionalForm';
import { OrderChanged } from '../../form/OrderChanged';
import { usePaymentForm } from '../../form/paymentForm';
import { useAskedDocuments } from '../../form/useAskedDocuments';
import { usePaymentFormContext } from '../../order/PaymentContext';
import { useCurrentTariffValue } from '../../state/rates';
import { useAgreedOrder } from '../../state/useAgreedOrder';
import { useCheckoutMainService } from '../../state/useOrderSummary';
import { useDecided, usePaymentNavigation } from '../payment/usePaymentNavigation';
import { StepScreen, VehicleLine } from '../StepScreen';
import { BoletoFlexConfirmationDrawer } from './BoletoFlexConfirmationDrawer';
import { ChangePaymentMethodModal, CvvInputModal } from './cardDialogs';
import { OrderSla } from './OrderSla';
import { OrderSummaryValues } from './OrderSummaryValues';
import { CheckoutDocumentOwner, PaymentLine } from './paymentLines';

const BUTTON: Record<CheckoutPaymentMethod, string> = {
  INSTALLMENT_BILLET: 'Continuar para Boleto Flex',
  PIX: 'Gerar o PIX',
  CREDIT_CARD: 'Confirmar e pagar',
  BOLETO: 'Gerar o boleto',
};

const isOwner = matchTypeWithValidate('cpf-or-cnpj');

/** What is about to be paid, and how: the last step before the order. */
export const CheckoutConfirmSummary = () => {
  const { debits, selectedPaymentMethods, tokenCardData } = useCheckout();
  const [method = 'PIX'] = selectedPaymentMethods;
  const { data: mainService } = useCheckoutMainService();
  const { isPaying, processPayment, turnDrawerOn } = usePaymentFormContext();
  const { isKnown } = useCurrentTariffValue();
  const { agree, hasChanged, isRead } = useAgreedOrder();
  // What a debit forbids may be known only by now.
  const { data: available, message } = useAvailablePaymentMethods();
  const isAllowed = available.includes(method);
  // An address may have led to a step after that of the debits, which waits for the blocks.
  const licensing = useIsLicensingBlocked();
  const isBlocked = useIsPaymentBlocked();
  const { trigger, getValues } = usePaymentForm();
  const asked = useAskedDocuments();
  const questions = useAdditionalQuestions().flat();
  const [dialog, setDialog] = useState<'boletoFlex' | 'cvv' | 'changeCard'>();
  const close = () => setDialog(undefined);
  const isSavedCard = method === 'CREDIT_CARD' && Boolean(tokenCardData.isUsingTokenizedCard);

  useDecided(usePaymentNavigation().chooseAgain);
  useEffect(() => sendEventAndBraze('VISUALIZOU_A_TELA_DE_PAGAMENTO'), []);

  /** From a drawer that has covered the summary: what changed below it has to be seen first. */
  const payAsAgreed = () => {
    close();
    if (!hasChanged) void processPayment();
  };

  const confirm = async () => {
    sendEventAndBraze('CLICOU_NO_BOTAO_PARA_CONFIRMAR_PEDIDO', {
      MEIO_DE_PAGAMENTO: method,
      NUMERO_DE_ITEMS: debits.length,
      MAIN_SERVICE: mainService,
    });
    const isFromDrawer = dialog === 'boletoFlex';
    if (!isFromDrawer) agree();
    if (method === 'INSTALLMENT_BILLET' && !isFromDrawer) return setDialog('boletoFlex');
    if (!isSavedCard) {
      // The drawer that changes it can be closed with anything in it.
      const isOwnerKnown = !asked.ownerDocument || isOwner(getValues('vehicle.vehicleOwnerDocument'));
      if (isOwnerKnown) return isFromDrawer ? payAsAgreed() : void processPayment();
      close();
      return turnDrawerOn('ownerDocument');
    }
    // Their form was skipped: its questions stand on this step.
    const isAnswered = await trigger(questions.map(({ name }) => name) as 'user.name'[], { shouldFocus: true });
    if (isAnswered) setDialog('cvv');
  };

  return (
    <StepScreen title="Confirmar Pagamento">
      <KnowledgePill screen="CHECKOUT_CONFIRMATION" component="TOP" mb="16px" />
      <VehicleLine />
      <SpaceY y="16px">
        {asked.ownerDocument && !isSavedCard && <CheckoutDocumentOwner />}
        <PaymentLine onChangeSavedCard={() => setDialog('changeCard')} />
        {isSavedCard && questions.length > 0 && <AdditionalForm />}
        <OrderSla />
      </SpaceY>
      {!isAllowed && message ? (
        <Box mt="16px">
          <Disclaimer color="YELLOW" noIcon text={message} />
        </Box>
      ) : null}
      <OrderSummaryValues />
      <KnowledgePill screen="CHECKOUT_CONFIRMATION" component="BOTTOM" mt="16px" />
      {debits.some(isLicensing) && <LicensingNote {...licensing} />}
      {hasChanged && <OrderChanged mt="16px" />}
      {/* Below the amounts, however low the screen is: nobody pays what they haven't seen. */}
      <Button
        contained
        text={BUTTON[method]}
        disabled={isPaying || isBlocked || !isKnown || !isRead || !isAllowed}
        onPress={() => void confirm()}
        mt="24px"
      />

      <BoletoFlexConfirmationDrawer
        isVisible={dialog === 'boletoFlex'}
        handleCloseDrawer={close}
        processPayment={() => void confirm()}
      />
      <CvvInputModal isVisible={dialog === 'cvv'} handleClose={close} handleCvvConfirmation={payAsAgreed} />
      <ChangePaymentMethodModal isVisible={dialog === 'changeCard'} handleClose={close} />
    </StepScreen>
  );
};
