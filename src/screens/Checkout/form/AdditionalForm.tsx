import { ownerDocumentField } from '@/components/forms/ownerDocumentField';
import { PaymentFormRenderer, type PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { Box, Link, Separator, SpaceY } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useUser } from '@/hooks/user/useUser';

import { useCheckoutFlow } from '../order/flows';
import { usePaymentFormContext } from '../order/PaymentContext';
import { useAskedDocuments } from './useAskedDocuments';

/** The order's questions that don't belong to the payment method. For most people, there are none. */
export const useAdditionalQuestions = (): PaymentFormRow[] => {
  const asked = useAskedDocuments();
  const { isInSteps } = useCheckoutFlow();
  const { name, email } = useUser().data.user;
  const [method] = useCheckout().selectedPaymentMethods;
  // For Pix and boleto, the person has already typed their name.
  const asksName = !name && (method === 'CREDIT_CARD' || (isInSteps && method === 'INSTALLMENT_BILLET'));

  return [
    ...(asked.ownerDocument ? [{ ...ownerDocument, validateMessage: isInSteps ? INVALID_OWNER : 'CPF inválido' }] : []),
    ...(asked.renavam ? [renavam] : []),
    ...(asksName ? [{ ...fullName, label: isInSteps ? 'Nome completo*' : 'Seu nome*' }] : []),
    ...(email ? [] : [emailAddress]),
  ];
};

/** The field after the form before these questions. */
export const useFirstQuestion = () => useAdditionalQuestions().flat()[0]?.name;

export const AdditionalForm = () => {
  const questions = useAdditionalQuestions();
  return questions.length > 0 ? (
    <SpaceY y="24px">
      <Separator />
      <PaymentFormRenderer form={questions} />
    </SpaceY>
  ) : null;
};

const WhyOwnerDocument = () => {
  const { turnInfoDrawerOn } = usePaymentFormContext();
  const explain = () =>
    turnInfoDrawerOn(
      'Tarvio, por que você precisa desse dado?',
      'Precisamos saber o CPF do proprietário do veículo para emitir o CRLV corretamente.',
    );
  return (
    <Box mt="8px" alignItems="flex-start">
      <Link text="Por que pedimos isso?" icon="Ajuda" type="DARK" onPress={explain} />
    </Box>
  );
};

const ownerDocument = { ...ownerDocumentField, name: 'vehicle.vehicleOwnerDocument', below: <WhyOwnerDocument /> };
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
