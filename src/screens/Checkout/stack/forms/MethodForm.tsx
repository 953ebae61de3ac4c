/*
 * Gives the payment forms their common frame: heading, fields, continue button and analytics. The
 * fields come in as children and register in the shared payment form, whose validation decides
 * whether the button leads on. Where the person goes next is left to the caller's onContinue.
 */
import { type ReactNode, useEffect } from 'react';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { type CheckoutPaymentMethod, toAnalyticsMethod } from '@/api/checkout/checkoutRecords';
import { Button, SpaceY } from '@/design-system';

import { usePaymentForm } from '../../form/paymentForm';
import { PaymentFormHeading } from '../../form/PaymentFormHeading';
import { useDecided, usePaymentNavigation } from '../payment/usePaymentNavigation';
import { StepScreen } from '../StepScreen';

type MethodFormProps = {
  title: string;
  heading: string;
  method: CheckoutPaymentMethod;
  children: ReactNode;
  /** True while data that a field needs are still loading. */
  disabled?: boolean;
  onContinue: () => void;
};

/** Asks for the payer's data for one payment method. When all fields are right, the next step opens. */
export const MethodForm = ({ title, heading, method, children, disabled, onContinue }: MethodFormProps) => {
  const { handleSubmit } = usePaymentForm();
  // If the chosen method or the debits are gone, the person is taken back to choose again instead
  // of filling in this form.
  useDecided(usePaymentNavigation().chooseAgain);
  useEffect(() => sendEventAndBraze('CHECKOUT_VISUALIZOU_TELA_DE_PREENCHIMENTO_DE_DADOS'), []);

  // handleSubmit runs this callback only when validation succeeds, so a failed attempt sends no
  // events and does not navigate.
  const goOn = handleSubmit(() => {
    sendEventAndBraze('CHECKOUT_CLICOU_BOTAO_DE_CONTINUAR_PREENCHIMENTO_DE_DADOS');
    sendEventFirebase('app_payment_generated', { paymentMethod: toAnalyticsMethod[method] });
    onContinue();
  });

  return (
    <StepScreen title={title} returnsToTop>
      <PaymentFormHeading title={heading} paymentMethod={method} />
      <SpaceY y="24px">{children}</SpaceY>
      <Button contained text="Continuar" mt="32px" disabled={disabled} onPress={() => void goOn()} />
    </StepScreen>
  );
};
