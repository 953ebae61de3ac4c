/*
 * Defines the forms for Pix, boleto and boleto in instalments on top of MethodForm, each ending at
 * the confirmation step. The next props chain the fields across separate parts, so each part has
 * to name the first field of the one that follows it.
 */
import { Separator, Typography } from '@/design-system';

import { AdditionalForm, useFirstQuestion } from '../../form/AdditionalForm';
import { AddressForm } from '../../form/AddressForm';
import { PayerFields } from '../../form/PayerFields';
import { usePaymentNavigation } from '../payment/usePaymentNavigation';
import { MethodForm } from './MethodForm';

/** The forms with the payer's data for Pix and boleto. */

export const PixForm = () => (
  <MethodForm
    title="PIX"
    heading="Insira seus dados para gerar o PIX"
    method="PIX"
    onContinue={usePaymentNavigation().confirm}
  >
    <PayerFields path="pix" next={useFirstQuestion()} />
    <AdditionalForm />
  </MethodForm>
);

/**
 * The billet path is shared with InstallmentBilletForm, so both forms read and write the same
 * payer data.
 */
export const BilletForm = () => (
  <MethodForm
    title="BOLETO"
    heading="Insira seus dados para gerar o boleto"
    method="BOLETO"
    onContinue={usePaymentNavigation().confirm}
  >
    <PayerFields path="billet" next={useFirstQuestion()} />
    <AdditionalForm />
  </MethodForm>
);

/**
 * The address sits between the payer's data and the questions here. That is why the payer fields
 * lead to address.0.cep, and only the address leads to the first question.
 */
export const InstallmentBilletForm = () => (
  <MethodForm
    title="Boleto parcelado"
    heading="Insira seus dados para continuar"
    method="INSTALLMENT_BILLET"
    onContinue={usePaymentNavigation().confirm}
  >
    <Typography>Ao escolher a opção de boleto parcelado, você será redirecionado para o nosso parceiro.</Typography>
    <PayerFields path="billet" next="address.0.cep" />
    <Separator />
    <AddressForm next={useFirstQuestion()} />
    <AdditionalForm />
  </MethodForm>
);
