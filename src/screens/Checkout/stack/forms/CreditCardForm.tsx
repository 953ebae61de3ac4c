/*
 * Collects a typed card with its address and, where needed, the additional questions, for a
 * payment with one card or for either half of a split one. The card index from the route selects
 * the form paths, and the number of chosen methods tells whether the total is split. A single card
 * goes straight to the confirmation, because its instalments were chosen before the form. With two
 * cards, the first form stores the split, and each form then leads to the instalments of its own
 * card.
 */
import { useEffect, useState } from 'react';
import { Switch } from 'react-native';

import { CardFields } from '@/components/forms/CardFields';
import { FieldLabel } from '@/components/forms/FieldFrame';
import { PaymentFormRenderer } from '@/components/forms/PaymentFormRenderer';
import { TextField } from '@/components/forms/TextField';
import { Box, colors, Row, Separator, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useAppDispatch } from '@/store/hooks';
import { formatAmount } from '@/utils/money';

import { AdditionalForm, useFirstQuestion } from '../../form/AdditionalForm';
import { AddressForm } from '../../form/AddressForm';
import { FeeGate } from '../../form/FeeGate';
import { usePaymentForm } from '../../form/paymentForm';
import { chooseTypedCard, splitTotal } from '../../state/choices';
import { LEAST_SHARE } from '../../state/prices';
import { useCurrentTariffValue } from '../../state/rates';
import { usePaymentNavigation } from '../payment/usePaymentNavigation';
import { useStepParams } from '../routes';
import { MethodForm } from './MethodForm';

/** The form for a typed card: the only one, or one of two. */
export const CreditCardForm = () => {
  const dispatch = useAppDispatch();
  // The index starts at 0 and is part of the field names, such as card.0 and address.0. A step
  // opened without it belongs to the first card.
  const { card = 0 } = useStepParams<'CreditCardForm'>();
  const { selectedPaymentMethods: methods, tokenCardData } = useCheckout();
  const { testABSaveCreditCard } = useTestABConfig();
  const { getValues } = usePaymentForm();
  const { confirm, navigateToNextPaymentPage } = usePaymentNavigation();
  const [isSaved, setSaved] = useState(false);
  const isSplit = methods.length > 1;
  // The additional questions are asked only once, with the last card.
  const hasQuestions = !isSplit || card > 0;
  const firstQuestion = useFirstQuestion();
  // Only a split payment waits for the fee in this form, since the shares depend on the total.
  const { isKnown } = useCurrentTariffValue();

  // If saved cards load from now on, they don't replace the typed card.
  const isUndecided = tokenCardData.isUsingTokenizedCard === undefined;
  // Only undefined counts as undecided. A value of true, meaning that a saved card is in use, is
  // left alone until the person continues.
  useEffect(() => {
    if (isUndecided) dispatch(chooseTypedCard());
  }, [dispatch, isUndecided]);

  // MethodForm calls this only after the fields have passed validation.
  const goOn = () => {
    if (!isSplit) {
      dispatch(chooseTypedCard(isSaved));
      return confirm();
    }
    // The form holds the amount in reais and the state holds cents. Rounding is needed because
    // 1.15 * 100 gives 114.99999999999999, which must become 115. The split has to be stored
    // before moving on, since the second form reads its rest from the state. The second card must
    // not split again.
    if (card === 0) dispatch(splitTotal(Math.round((getValues('card.0.value') ?? 0) * 100)));
    return navigateToNextPaymentPage(card);
  };

  return (
    <MethodForm
      title="Cartão de crédito"
      heading="Insira os dados do seu cartão"
      method="CREDIT_CARD"
      disabled={isSplit && !isKnown}
      onContinue={goOn}
    >
      {isSplit && <FeeGate>{card === 0 ? <FirstShare /> : <LastShare />}</FeeGate>}
      <CardFields path={`card.${card}`} isInSteps next={`address.${card}.cep`} />
      {testABSaveCreditCard && !isSplit && (
        <Row alignItems="center" justifyContent="space-between" minHeight={44}>
          <Typography aria-hidden flexShrink={1}>
            Salvar cartão para novos pedidos
          </Typography>
          <Switch
            accessibilityLabel="Salvar cartão para novos pedidos"
            value={isSaved}
            onValueChange={setSaved}
            trackColor={{ true: colors.brand_primary_dark, false: colors.neutral_medium }}
            thumbColor={colors.neutral_white}
          />
        </Row>
      )}
      <Separator />
      <AddressForm card={card} next={hasQuestions ? firstQuestion : undefined} />
      {hasQuestions && <AdditionalForm />}
    </MethodForm>
  );
};

/** The amount that the first of two cards pays. */
const FirstShare = () => {
  const { total } = useCheckout();
  // The total and LEAST_SHARE are in cents, the field is in reais. With a total of 10000 and a
  // least share of 100, the first card may pay from 1 to 99, which leaves at least 1 for the
  // second.
  const most = (total - LEAST_SHARE) / 100;
  const least = LEAST_SHARE / 100;
  return (
    <PaymentFormRenderer
      next="card.0.creditCardNumber"
      form={[
        {
          _type: 'input',
          name: 'card.0.value',
          type: 'money',
          label: 'Valor',
          required: true,
          // An amount that is too high is lowered to the maximum, so typing 500 in that example
          // gives 99. An amount that is too low is not raised, and validate rejects it instead.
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

/** The second card pays the rest. */
const LastShare = () => {
  // The rest is only displayed, not stored as a form field. It shows as zero while the state has
  // no second share.
  const [, rest = 0] = useCheckout().totalByPaymentMethod;
  return (
    <Box>
      <FieldLabel>Valor</FieldLabel>
      <TextField disabled aria-label="Valor" value={formatAmount(rest)} />
    </Box>
  );
};
