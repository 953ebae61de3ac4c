import { useRef, useState } from 'react';

import type { ControlledInputProps } from '@/components/forms/ExperimentalControlledInput';
import { houseNumberField } from '@/components/forms/houseNumberField';
import { PostalCodeInput } from '@/components/forms/PostalCodeInput';
import { Box, Icons, Row, Typography } from '@/design-system';
import { defaultDropDownItem } from '@/utils/dropdownItem';
import { states } from '@/utils/states';

import { useCheckoutFlow } from '../order/flows';
import { type AddressValues, usePaymentForm } from './paymentForm';
import { type PaymentField, PaymentFormRenderer, type PaymentFormRow } from './PaymentFormRenderer';

/**
 * Where the bill of a card, counted from 0, goes; the instalment boleto has the first one's. The postal code fills it in.
 */
export const AddressForm = ({ card = 0 }: { card?: number }) => {
  const { isInSteps } = useCheckoutFlow();
  return (
    <Box>
      <Row alignItems="center" mb="24px" style={{ gap: 8 }}>
        {isInSteps && <Icons icon="Home" />}
        <Typography type={isInSteps ? 'subtitle2' : 'body'} role="heading">
          Endereço de Cobrança
        </Typography>
      </Row>
      <PaymentFormRenderer form={(isInSteps ? rowsInSteps : rowsOnOnePage)(`address.${card}`)} />
    </Box>
  );
};

const rowsInSteps = (path: string): PaymentFormRow[] => [
  postalCode(path, { label: 'CEP', placeholder: 'Digite somente os números' }),
  [state(path, 'Estado'), text(path, 'addressCity', 'Cidade')],
  text(path, 'addressNeighborhood', 'Bairro', { placeholder: 'Digite o nome do bairro' }),
  text(path, 'address', 'Endereço', { placeholder: 'Digite o endereço' }),
  [
    text(path, 'addressNumber', 'Número', { ...houseNumberField, placeholder: 'Ex. 123' }),
    text(path, 'addressComplement', 'Complemento', { required: false, disclaimer: 'Opcional' }),
  ],
];

const rowsOnOnePage = (path: string): PaymentFormRow[] => [
  postalCode(path, { label: 'CEP*' }),
  [text(path, 'address', 'Endereço*'), text(path, 'addressNumber', 'Nº*', { ...houseNumberField, flex: 0.4 })],
  [text(path, 'addressComplement', 'Complemento', { required: false }), text(path, 'addressNeighborhood', 'Bairro*')],
  [text(path, 'addressCity', 'Cidade*'), state(path, 'UF*')],
];

type Rest = Partial<ControlledInputProps> & { flex?: number };

const text = (path: string, key: keyof AddressValues, label: string, rest?: Rest): PaymentField => ({
  _type: 'input',
  name: `${path}.${key}`,
  label,
  required: true,
  ...rest,
});

const state = (path: string, label: string): PaymentField => ({
  _type: 'dropdown',
  name: `${path}.addressState`,
  label,
  options: [...defaultDropDownItem(''), ...states.map(({ value }) => ({ label: value, value }))],
  required: true,
  validateMessage: 'UF inválida',
});

const postalCode = (path: string, field: { label: string; placeholder?: string }): PaymentField => ({
  _type: 'custom',
  name: `${path}.cep`,
  isTextField: true,
  Component: PostalCode,
  ...field,
});

/** Fills the fields of its address. They go with a code that is changed, but what was typed by hand stays. */
const PostalCode = (field: { name: string; label: string }) => {
  const { getValues, setValue, clearErrors } = usePaymentForm();
  const path = field.name.replace('.cep', '') as 'address.0';
  // Shown again, the form still has the address of its code, perhaps corrected by hand.
  const [isThere] = useState(() => Boolean(getValues(`${path}.address`)));
  const hasFilled = useRef(isThere);
  const keeps = useRef(isThere);

  return (
    <PostalCodeInput
      {...field}
      required
      shouldNotValidateWhileTyping
      onAddress={(found) => {
        if (found ? keeps.current : !hasFilled.current) {
          keeps.current = false;
          return;
        }
        keeps.current = false;
        hasFilled.current = Boolean(found);
        setValue(`${path}.address`, found?.logradouro ?? '');
        setValue(`${path}.addressCity`, found?.localidade ?? '');
        setValue(`${path}.addressNeighborhood`, found?.bairro ?? '');
        setValue(`${path}.addressState`, found?.uf ?? null);
        clearErrors(FILLED.map((key) => `${path}.${key}` as const));
      }}
    />
  );
};

const FILLED = ['address', 'addressCity', 'addressNeighborhood', 'addressState'] as const;
