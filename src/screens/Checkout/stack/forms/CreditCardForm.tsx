import { useEffect, useState } from 'react';
import { Switch } from 'react-native';

import { FieldLabel } from '@/components/forms/FieldFrame';
import { TextField } from '@/components/forms/TextField';
import { Box, colors, Row, Separator, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useAppDispatch } from '@/store/hooks';
import { formatAmount } from '@/utils/money';

import { AdditionalForm } from '../../form/AdditionalForm';
import { AddressForm } from '../../form/AddressForm';
import { FeeGate } from '../../form/FeeGate';
import { usePaymentForm } from '../../form/paymentForm';
import { PaymentFormRenderer, type PaymentFormRow } from '../../form/PaymentFormRenderer';
import { usePaymentFormContext } from '../../order/PaymentContext';
import { chooseTypedCard, splitTotal } from '../../state/choices';
import { LEAST_SHARE } from '../../state/prices';
import { usePaymentNavigation } from '../payment/usePaymentNavigation';
import { useStepParams } from '../routes';
import { MethodForm } from './MethodForm';

/** A card that is typed: the only one, or one of two. */
export const CreditCardForm = () => {
  const dispatch = useAppDispatch();
  const { card = 0 } = useStepParams<'CreditCardForm'>();
  const { selectedPaymentMethods: methods, tokenCardData } = useCheckout();
  const { testABSaveCreditCard } = useTestABConfig();
  const { getValues } = usePaymentForm();
  const { confirm, navigateToNextPaymentPage } = usePaymentNavigation();
  const [isSaved, setSaved] = useState(false);
  const isSplit = methods.length > 1;

  // Saved cards that arrive from now on take the place of no typed one.
  const isUndecided = tokenCardData.isUsingTokenizedCard === undefined;
  useEffect(() => {
    if (isUndecided) dispatch(chooseTypedCard());
  }, [dispatch, isUndecided]);

  const goOn = () => {
    if (!isSplit) {
      dispatch(chooseTypedCard(isSaved));
      return confirm();
    }
    if (card === 0) dispatch(splitTotal(Math.round((getValues('card.0.value') ?? 0) * 100)));
    return navigateToNextPaymentPage(card);
  };

  return (
    <MethodForm
      title="Cartão de crédito"
      heading="Insira os dados do seu cartão"
      method="CREDIT_CARD"
      onContinue={goOn}
    >
      {isSplit && <FeeGate>{card === 0 ? <FirstShare /> : <LastShare />}</FeeGate>}
      <CreditCardFields card={card} />
      {testABSaveCreditCard && !isSplit && (
        <Row alignItems="center" justifyContent="space-between" minHeight={44}>
          <Typography flexShrink={1}>Salvar cartão para novos pedidos</Typography>
          <Switch
            aria-label="Salvar cartão para novos pedidos"
            value={isSaved}
            onValueChange={setSaved}
            trackColor={{ true: colors.brand_primary_dark, false: colors.neutral_medium }}
            thumbColor={colors.neutral_white}
          />
        </Row>
      )}
      <Separator />
      <AddressForm card={card} />
      {/* Asked once, with the last card. */}
      {(!isSplit || card > 0) && <AdditionalForm />}
    </MethodForm>
  );
};

const CreditCardFields = ({ card }: { card: number }) => {
  const { turnInfoDrawerOn } = usePaymentFormContext();
  const explainCvv = () =>
    turnInfoDrawerOn('Código de segurança', 'O código de 3 ou 4 dígitos que fica no verso do seu cartão.');
  return <PaymentFormRenderer form={cardRows(`card.${card}`, explainCvv)} />;
};

const cardRows = (path: string, explainCvv: () => void): PaymentFormRow[] => [
  {
    _type: 'input',
    name: `${path}.creditCardNumber`,
    type: 'credit-card',
    label: 'Número do cartão',
    placeholder: 'Digite somente os números',
    validateMessage: 'Cartão inválido',
    autoComplete: 'cc-number',
    ...secret,
  },
  [
    {
      _type: 'input',
      name: `${path}.expirationDate`,
      type: 'credit-card-expiration-date',
      label: 'Data de validade',
      // In one line on small screens, too.
      flex: 1.25,
      placeholder: 'MM/AA',
      validateMessage: 'Data inválida',
      keyboardType: 'number-pad',
      autoComplete: 'cc-exp',
      ...secret,
    },
    {
      _type: 'input',
      name: `${path}.cvv`,
      type: 'only-numbers',
      label: 'CVV',
      placeholder: 'CVV',
      maxLength: 4,
      validate: isCvv,
      validateMessage: 'CVV inválido',
      autoComplete: 'cc-csc',
      onHelp: explainCvv,
      ...secret,
    },
  ],
  {
    _type: 'input',
    name: `${path}.nameCreditCard`,
    type: 'name',
    label: 'Nome do titular',
    placeholder: 'Digite o nome impresso no cartão',
    validateMessage: 'Nome inválido',
    autoComplete: 'cc-name',
    autoCapitalize: 'characters',
    ...secret,
  },
  {
    _type: 'input',
    name: `${path}.cpf`,
    type: 'cpf',
    label: 'CPF do titular do cartão',
    placeholder: 'Digite somente os números',
    validateMessage: 'CPF inválido',
    ...secret,
  },
];

/** Three digits on most cards, four on some. */
export const isCvv = (digits: string) => /^\d{3,4}$/.test(digits);

const secret = { required: true, shouldNotValidateWhileTyping: true, occludeRecording: true } as const;

/** What the first of two cards pays. */
const FirstShare = () => {
  const { total } = useCheckout();
  const most = (total - LEAST_SHARE) / 100;
  const least = LEAST_SHARE / 100;
  return (
    <PaymentFormRenderer
      form={[
        {
          _type: 'input',
          name: 'card.0.value',
          type: 'money',
          label: 'Valor',
          required: true,
          transformValue: (value: number) => (value > most ? most : value),
          validate: (value: number) => value >= least && value <= most,
          validateMessage: 'Cada cartão precisa pagar ao menos R$ 1,00',
          shouldNotValidateWhileTyping: true,
          disclaimer: `Do total de ${formatAmount(total)}. O segundo cartão paga o restante.`,
        },
      ]}
    />
  );
};

/** The last card pays what the first one leaves. */
const LastShare = () => {
  const [, rest = 0] = useCheckout().totalByPaymentMethod;
  return (
    <Box>
      <FieldLabel>Valor</FieldLabel>
      <TextField disabled aria-label="Valor" value={formatAmount(rest)} />
    </Box>
  );
};
