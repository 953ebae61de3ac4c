import { Separator, Typography } from '@/design-system';

import { AdditionalForm } from '../../form/AdditionalForm';
import { AddressForm } from '../../form/AddressForm';
import { PaymentFormRenderer, type PaymentFormRow } from '../../form/PaymentFormRenderer';
import { usePaymentNavigation } from '../payment/usePaymentNavigation';
import { MethodForm } from './MethodForm';

/** Who pays by Pix or boleto says who they are. */

export const PixForm = () => (
  <MethodForm
    title="PIX"
    heading="Insira seus dados para gerar o PIX"
    method="PIX"
    onContinue={usePaymentNavigation().confirm}
  >
    <PaymentFormRenderer form={payerOf('pix', 'Nome completo')} />
    <AdditionalForm />
  </MethodForm>
);

export const BilletForm = () => (
  <MethodForm
    title="BOLETO"
    heading="Insira seus dados para gerar o boleto"
    method="BOLETO"
    onContinue={usePaymentNavigation().confirm}
  >
    <PaymentFormRenderer form={payerOf('billet', 'Seu nome completo')} />
    <AdditionalForm />
  </MethodForm>
);

export const InstallmentBilletForm = () => (
  <MethodForm
    title="Boleto parcelado"
    heading="Insira seus dados para continuar"
    method="INSTALLMENT_BILLET"
    onContinue={usePaymentNavigation().confirm}
  >
    <Typography>Ao escolher a opção de boleto parcelado, você será redirecionado para o nosso parceiro.</Typography>
    <PaymentFormRenderer form={payerOf('billet', 'Seu nome completo')} />
    <Separator />
    <AddressForm />
    <AdditionalForm />
  </MethodForm>
);

const payerOf = (path: 'pix' | 'billet', nameLabel: string): PaymentFormRow[] => [
  {
    _type: 'input',
    name: `${path}.name`,
    type: 'name',
    label: nameLabel,
    placeholder: 'Digite o nome completo',
    required: true,
    validateMessage: 'Nome inválido',
    shouldNotValidateWhileTyping: true,
    autoComplete: 'name',
  },
  {
    _type: 'input',
    name: `${path}.cpf`,
    type: 'cpf',
    label: 'Seu CPF',
    placeholder: 'Digite somente os números',
    required: true,
    validateMessage: 'CPF inválido',
    shouldNotValidateWhileTyping: true,
    occludeRecording: true,
  },
];
