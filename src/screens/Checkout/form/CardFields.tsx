import { type PaymentField, PaymentFormRenderer } from '@/components/forms/PaymentFormRenderer';
import { validateHolderName } from '@/utils/names';

import { useCheckoutFlow } from '../order/flows';
import { usePaymentFormContext } from '../order/PaymentContext';

/** A card that is typed, counted from 0. Its address comes next. */
export const CardFields = ({ card = 0 }: { card?: number }) => {
  const { isInSteps } = useCheckoutFlow();
  const { turnInfoDrawerOn } = usePaymentFormContext();
  const explainCvv = () =>
    turnInfoDrawerOn('Código de segurança', 'O código de 3 ou 4 dígitos que fica no verso do seu cartão.');

  const { number, expiry, cvv, holder, cpf } = fieldsOf(`card.${card}`, isInSteps ? IN_STEPS : ON_ONE_PAGE, explainCvv);
  return (
    <PaymentFormRenderer
      next={`address.${card}.cep`}
      form={isInSteps ? [number, [expiry, cvv], holder, cpf] : [number, holder, cpf, [expiry, cvv]]}
    />
  );
};

type Texts = Record<
  'number' | 'expiry' | 'cvv' | 'holder' | 'cpf',
  { label: string; placeholder?: string; flex?: number }
>;

const IN_STEPS: Texts = {
  number: { label: 'Número do cartão', placeholder: 'Digite somente os números' },
  // In one line on small screens, too.
  expiry: { label: 'Data de validade', placeholder: 'MM/AA', flex: 1.25 },
  cvv: { label: 'CVV', placeholder: 'CVV' },
  holder: { label: 'Nome do titular', placeholder: 'Digite o nome impresso no cartão' },
  cpf: { label: 'CPF do titular do cartão', placeholder: 'Digite somente os números' },
};

const ON_ONE_PAGE: Texts = {
  number: { label: 'Número do cartão*' },
  expiry: { label: 'Validade*', placeholder: 'MM/AA' },
  cvv: { label: 'Cód. Segurança*', placeholder: '123', flex: 1.4 },
  holder: { label: 'Nome do titular do cartão*' },
  cpf: { label: 'CPF do titular*' },
};

const fieldsOf = (path: string, texts: Texts, explainCvv: () => void): Record<keyof Texts, PaymentField> => ({
  number: {
    name: `${path}.creditCardNumber`,
    type: 'credit-card',
    validateMessage: 'Cartão inválido',
    autoComplete: 'cc-number',
    ...texts.number,
    ...secret,
  },
  expiry: {
    name: `${path}.expirationDate`,
    type: 'credit-card-expiration-date',
    validateMessage: 'Data inválida',
    keyboardType: 'number-pad',
    autoComplete: 'cc-exp',
    ...texts.expiry,
    ...secret,
  },
  cvv: {
    name: `${path}.cvv`,
    type: 'only-numbers',
    maxLength: 4,
    validate: isCvv,
    validateMessage: 'CVV inválido',
    autoComplete: 'cc-csc',
    onHelp: explainCvv,
    ...texts.cvv,
    ...secret,
  },
  holder: {
    name: `${path}.nameCreditCard`,
    type: 'name',
    validate: validateHolderName,
    validateMessage: 'Nome inválido',
    autoComplete: 'cc-name',
    autoCapitalize: 'characters',
    ...texts.holder,
    ...secret,
  },
  cpf: { name: `${path}.cpf`, type: 'cpf', validateMessage: 'CPF inválido', ...texts.cpf, ...secret },
});

/** Three digits on most cards, four on some. */
export const isCvv = (digits: string) => /^\d{3,4}$/.test(digits);

const secret = { _type: 'input', required: true, shouldNotValidateWhileTyping: true, occludeRecording: true } as const;
