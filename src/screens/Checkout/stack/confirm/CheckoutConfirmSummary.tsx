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

/** The last step before the order: the items, the amounts and the payment method. */
export const CheckoutConfirmSummary = () => {
  const { debits, selectedPaymentMethods, tokenCardData } = useCheckout();
  const [method = 'PIX'] = selectedPaymentMethods;
  const { data: mainService } = useCheckoutMainService();
  const { isPaying, processPayment, turnDrawerOn } = usePaymentFormContext();
  const { isKnown } = useCurrentTariffValue();
  const { agree, hasChanged, isRead } = useAgreedOrder();
  // It may only be known now which payment methods the debits forbid.
  const { data: available, message } = useAvailablePaymentMethods();
  const isAllowed = available.includes(method);
  // If an address opened a later step than the debits, the app may still be waiting for the blocks.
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

  /** Pays from a drawer that covers the summary. If the summary has changed, the person has to see that first. */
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
      // The person can close the drawer for the owner's document even with a wrong text.
      const isOwnerKnown = !asked.ownerDocument || isOwner(getValues('vehicle.vehicleOwnerDocument'));
      if (isOwnerKnown) return isFromDrawer ? payAsAgreed() : void processPayment();
      close();
      return turnDrawerOn('ownerDocument');
    }
    // With a saved card, the card's form was skipped, so its questions are on this step.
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
      {/* The button is below the amounts, even on a low screen, so that nobody pays amounts that they haven't seen. */}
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
