import { useState } from 'react';

import { SimpleDrawer } from '@/design-system';
import { validateHolderName } from '@/utils/names';

import { type PaymentField, PaymentFormRenderer } from './PaymentFormRenderer';

type CardFieldsProps = {
  /** The form value that gets the card. */
  path: string;
  /** The checkout in steps has its own texts. */
  isInSteps?: boolean;
  /** Some partners don't ask for the CPF of the card's holder. */
  withoutCpf?: boolean;
};

/** The fields of a typed card. `next` is the field that follows the last one on the keyboard. */
export const CardFields = ({ next, ...card }: CardFieldsProps & { next?: string }) => {
  const { fields, help } = useCardFields(card);
  return (
    <>
      <PaymentFormRenderer form={fields} next={next} />
      {help}
    </>
  );
};

/** The card's fields as data, and the explanation of one of them. */
export const useCardFields = ({ path, isInSteps, withoutCpf }: CardFieldsProps) => {
  const [isExplained, setExplained] = useState(false);
  const explainCvv = () => setExplained(true);
  const { number, expiry, cvv, holder, cpf } = fieldsOf(path, isInSteps ? IN_STEPS : ON_ONE_PAGE, explainCvv);
  const owner = withoutCpf ? [holder] : [holder, cpf];
  return {
    fields: isInSteps ? [number, [expiry, cvv], ...owner] : [number, ...owner, [expiry, cvv]],
    help: (
      <SimpleDrawer
        isVisible={isExplained}
        handleCloseDrawer={() => setExplained(false)}
        title="Código de segurança"
        description="O código de 3 ou 4 dígitos que fica no verso do seu cartão."
      />
    ),
  };
};

/** The names of the card's values below `path`. */
export type TypedCard = Record<'creditCardNumber' | 'expirationDate' | 'cvv' | 'nameCreditCard', string>;

type Texts = Record<
  'number' | 'expiry' | 'cvv' | 'holder' | 'cpf',
  { label: string; placeholder?: string; flex?: number }
>;

const IN_STEPS: Texts = {
  number: { label: 'Número do cartão', placeholder: 'Digite somente os números' },
  // Fits in one line on small screens too.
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
    // At this size all digits still fit into the width of the narrowest phones.
    maxFontSizeMultiplier: 1.3,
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
