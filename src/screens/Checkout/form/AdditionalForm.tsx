import { ownerDocumentField } from '@/components/forms/ownerDocumentField';
import { Separator, SpaceY } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useUser } from '@/hooks/user/useUser';

import { useCheckoutFlow } from '../order/flows';
import { OWNER_DOCUMENT, PaymentFormRenderer, type PaymentFormRow } from './PaymentFormRenderer';
import { useAskedDocuments } from './useAskedDocuments';

/** The questions that the order needs beyond its way to pay; none for most people. */
export const useAdditionalQuestions = (): PaymentFormRow[] => {
  const asked = useAskedDocuments();
  const { isInSteps } = useCheckoutFlow();
  const { name, email } = useUser().data.user;
  const [method] = useCheckout().selectedPaymentMethods;
  // Who pays by Pix or boleto has just typed their name.
  const asksName = !name && (method === 'CREDIT_CARD' || (isInSteps && method === 'INSTALLMENT_BILLET'));

  return [
    ...(asked.ownerDocument ? [{ ...ownerDocument, validateMessage: isInSteps ? INVALID_OWNER : 'CPF inválido' }] : []),
    ...(asked.renavam ? [renavam] : []),
    ...(asksName ? [{ ...fullName, label: isInSteps ? 'Nome completo*' : 'Seu nome*' }] : []),
    ...(email ? [] : [emailAddress]),
  ];
};

export const AdditionalForm = () => {
  const questions = useAdditionalQuestions();
  return questions.length > 0 ? (
    <SpaceY y="24px">
      <Separator />
      <PaymentFormRenderer form={questions} />
    </SpaceY>
  ) : null;
};

const ownerDocument = { ...ownerDocumentField, name: OWNER_DOCUMENT };
const INVALID_OWNER = 'CPF inválido ou CNPJ inválido';

const renavam: PaymentFormRow = {
  _type: 'input',
  name: 'vehicle.userInputRenavam',
  type: 'renavam',
  label: 'Renavam*',
  required: true,
  validateMessage: 'Renavam inválido',
  shouldNotValidateWhileTyping: true,
};

const FIRST_ORDER = 'Necessário para seu primeiro pedido';

const fullName = {
  _type: 'input',
  name: 'user.name',
  required: true,
  disclaimer: FIRST_ORDER,
  autoComplete: 'name',
} as const;

const emailAddress: PaymentFormRow = {
  _type: 'input',
  name: 'user.email',
  type: 'email',
  label: 'Email*',
  required: true,
  validateMessage: 'E-mail inválido',
  disclaimer: FIRST_ORDER,
  autoComplete: 'email',
};
