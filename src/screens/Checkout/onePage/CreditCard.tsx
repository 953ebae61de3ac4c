/*
 * Collects the card, the address and the number of instalments, and hands PaymentSection the rules
 * for submitting them. The required field paths and the check areInstallmentsChosen go in as
 * props, and the inputs go in as children. The number of instalments is not a form field: it comes
 * from the checkout state through useChosenInstallments, which both the form and the selector box
 * call, so the two agree.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { CardFields } from '@/components/forms/CardFields';
import { Box, colors, Icons, Row, ShapeIcon, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { formatAmount } from '@/utils/money';

import { useFirstQuestion } from '../form/AdditionalForm';
import { AddressForm } from '../form/AddressForm';
import { CardSurchargeLine } from '../form/SummaryLine';
import { useCurrentTariffValue, useInstallmentOptions } from '../state/rates';
import { ADDRESS, PaymentSection } from './PaymentSection';

/**
 * Builds paths such as 'card.0.cvv'. The 0 is the index of the card and must match the path given
 * to CardFields, or the required fields wouldn't be the ones on the page.
 */
const CARD = ['creditCardNumber', 'nameCreditCard', 'cpf', 'cvv', 'expirationDate'].map((key) => `card.0.${key}`);

/** The form for one typed card. */
export const CreditCard = ({ showInstallments }: { showInstallments: () => void }) => {
  // Remembers that a check failed. The error also needs isChosen to be false, so it vanishes as
  // soon as a number is chosen, with no reset here.
  const [isMissing, setMissing] = useState(false);
  const { isChosen, option } = useChosenInstallments();

  // Does more than answer: when no valid number is chosen, it turns on the error and calls
  // showInstallments to bring the options into view.
  const areInstallmentsChosen = () => {
    setMissing(!isChosen);
    if (!isChosen) showInstallments();
    return isChosen;
  };

  return (
    <PaymentSection
      method="CREDIT_CARD"
      required={[...CARD, ...ADDRESS]}
      isReady={areInstallmentsChosen}
      total={
        option && (
          <>
            <CardSurchargeLine />
            <Typography weight={700} align="right">
              {`${option.label}, total ${formatAmount(option.total)}`}
            </Typography>
          </>
        )
      }
    >
      <SelectInstallments hasError={isMissing && !isChosen} />
      <CardFields path="card.0" next="address.0.cep" />
      <AddressForm next={useFirstQuestion()} />
    </PaymentSection>
  );
};

/** The option's amounts include the fee. While the fee is unknown, no option is returned. */
const useChosenInstallments = () => {
  // The count comes from the first entry. If it matches none of the current options, for example a
  // 0, it counts as not chosen.
  const [count] = useCheckout().installments;
  const { isKnown } = useCurrentTariffValue();
  const chosen = useInstallmentOptions().find(({ value }) => value === count);
  // The two can differ: with a matching count and an unknown fee, isChosen is true while option is
  // undefined. Then the error stays off, but no amount is shown yet.
  return { isChosen: chosen !== undefined, option: isKnown ? chosen : undefined };
};

/** The chosen number of instalments for the card. The person chooses it on another screen. */
const SelectInstallments = ({ hasError }: { hasError: boolean }) => {
  const navigation = useNavigation();
  const { totalWithInterests } = useCheckout();
  const { option } = useChosenInstallments();
  // With little room the decorative icon is dropped, which leaves the width to the text.
  const hasLittleRoom = useHasLittleRoom();
  // Passes no parameters and expects no result: the chosen number is read back from the checkout
  // state. Both the row and the error text lead here.
  const choose = () => navigation.navigate('NewSelectInstallments');

  return (
    <Box
      p="16px"
      borderWidth={1}
      borderRadius="8px"
      borderColor={hasError ? colors.status_error : colors.neutral_lightest}
      style={{ gap: 16 }}
    >
      <TouchArea onPress={choose} aria-label="Escolha as parcelas">
        <Row alignItems="center" minHeight={44} style={{ gap: 16 }}>
          {!hasLittleRoom && <ShapeIcon icon="Dinheiro" background={colors.neutral_lightest} iconSize={24} />}
          <Box flex={1}>
            <Typography>Escolha as parcelas</Typography>
          </Box>
          <Icons icon="DirecaoDir" fill={colors.neutral_darkest} />
        </Row>
      </TouchArea>
      {option && (
        <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
          <Tip type="INFO" text={option.label} />
          <Typography type="body2">{`Total: ${formatAmount(totalWithInterests)}`}</Typography>
        </Row>
      )}
      {hasError && (
        <TouchArea onPress={choose} reach={12}>
          <Typography type="body2" color="status_error" role="alert">
            Escolha a quantidade de parcelas
          </Typography>
        </TouchArea>
      )}
    </Box>
  );
};
