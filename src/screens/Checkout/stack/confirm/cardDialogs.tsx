/*
 * Provides two drawers about the saved card: one asks for its security code, the other switches to
 * another card or payment method. Both read the selected card from the checkout state and share
 * the savedCard.cvv form field, which the first fills and the second empties when the card
 * changes. In the second drawer, a choice first closes the drawer and then dispatches or
 * navigates. The caller owns the visibility and what happens after the code is confirmed.
 */
import type { ReactNode } from 'react';
import { useWatch } from 'react-hook-form';

import type { TokenizedCard } from '@/api/checkout/checkoutRecords';
import { isCvv } from '@/components/forms/CardFields';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { Box, Button, colors, Drawer, type IconName, Icons, Row, Separator, Typography } from '@/design-system';
import { Checkable } from '@/design-system/Checkable';
import { TouchArea } from '@/design-system/TouchArea';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useAppDispatch } from '@/store/hooks';

import { type PaymentFormValues, usePaymentForm } from '../../form/paymentForm';
import { chooseSavedCard } from '../../state/choices';
import { iconOfCard, useCreditcardTokens } from '../../state/savedCards';
import { usePaymentNavigation } from '../payment/usePaymentNavigation';
import { useCheckoutNavigation } from '../routes';
import { nameOfCard } from './paymentLines';

/**
 * The drawers keep no visibility state of their own. They stay open until the caller reacts to
 * handleClose by changing isVisible.
 */
type DialogProps = { isVisible: boolean; handleClose: () => void };

/**
 * The name is a path in the payment form. ConfirmCvv watches the same path and
 * ChangePaymentMethodModal clears it, so a rename must reach all three places.
 */
const CVV_FIELDS = [
  {
    _type: 'input',
    name: 'savedCard.cvv',
    type: 'only-numbers',
    label: 'CVV',
    maxLength: 4,
    required: true,
    validate: isCvv,
    validateMessage: 'CVV inválido',
    autoComplete: 'cc-csc',
    occludeRecording: true,
  },
] as const;

/** Asks for the security code of the chosen saved card. */
export const CvvInputModal = ({
  isVisible,
  handleClose,
  handleCvvConfirmation,
}: DialogProps & { handleCvvConfirmation: () => void }) => {
  // Without a selected card, the box with the card is left out, but the field and the button
  // remain. The confirmation handler receives no arguments, so its owner has to read the code from
  // the form.
  const { selectedTokenizedCard: card } = useCheckout().tokenCardData;
  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleClose} aria-label="Código de segurança">
      <Heading icon="CadeadoFechado" title="Código de segurança">
        <Typography type="body2" align="center">
          Antes de finalizar o pagamento, precisamos que você digite o código de segurança (CVV) do cartão selecionado
        </Typography>
      </Heading>
      {card && (
        <Box borderWidth={1} borderColor={colors.neutral_light} borderRadius="8px" px="16px" mb="24px">
          <CardLine card={card} />
        </Box>
      )}
      <RenderControlledFieldList items={CVV_FIELDS} />
      <ConfirmCvv onPress={handleCvvConfirmation} />
    </Drawer>
  );
};

/**
 * Watching the field in this small component means that typing a digit renders the button again,
 * not the whole drawer.
 */
const ConfirmCvv = ({ onPress }: { onPress: () => void }) => {
  const cvv = useWatch<PaymentFormValues, 'savedCard.cvv'>({ name: 'savedCard.cvv' });
  // The same isCvv check validates the field, so the button becomes active exactly when the typed
  // code passes that check.
  return <Button contained text="Confirmar" disabled={!isCvv(cvv)} onPress={onPress} mt="24px" mb="16px" />;
};

/** Offers the other saved cards, a new card, and the other payment methods. */
export const ChangePaymentMethodModal = ({ isVisible, handleClose }: DialogProps) => {
  const dispatch = useAppDispatch();
  const navigation = useCheckoutNavigation();
  const { chooseAgain } = usePaymentNavigation();
  const { selectedTokenizedCard: selected } = useCheckout().tokenCardData;
  const { data: cards } = useCreditcardTokens(isVisible);
  const { setValue } = usePaymentForm();

  // Cards count as the same when their last digits match. With 1234 selected, tapping 1234 keeps
  // the typed code, while tapping 5678 clears it. If no card is selected, the comparison with
  // undefined fails and the code is cleared too.
  const choose = (card: TokenizedCard) => {
    handleClose();
    // The typed security code belongs to another card.
    if (card.cardLastDigits !== selected?.cardLastDigits) setValue('savedCard.cvv', '');
    dispatch(chooseSavedCard(card));
  };
  // Opening the form does not drop a saved card that is in use. CreditCardForm dispatches
  // chooseTypedCard only when the person continues, so coming back from it early leaves the saved
  // card chosen.
  const typeCard = () => {
    handleClose();
    navigation.navigate('CreditCardForm');
  };
  // The target depends on the state of the checkout: chooseAgain opens either the payment choice
  // or the selection of debits.
  const changeMethod = () => {
    handleClose();
    chooseAgain();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleClose} aria-label="Alterar opção de pagamento">
      <Heading icon="Dinheiro" title="Alterar opção de pagamento" />
      {cards.map((card) => {
        // If no card is selected, no row matches and none of the radios is checked.
        const isSelected = card.cardLastDigits === selected?.cardLastDigits;
        return (
          <Checkable
            key={`${card.userPhone} ${card.cardLastDigits}`}
            role="radio"
            isChecked={isSelected}
            onPress={() => choose(card)}
          >
            <CardLine card={card}>
              <Icons icon="Check" fill={isSelected ? colors.brand_primary_dark : colors.neutral_light} />
            </CardLine>
            <Separator />
          </Checkable>
        );
      })}
      <Way icon="Cartao" text="Cadastrar outro cartão" onPress={typeCard} />
      <Separator />
      <Way icon="Dinheiro" text="Alterar forma de pagamento" onPress={changeMethod} />
    </Drawer>
  );
};

const Heading = ({ icon, title, children }: { icon: IconName; title: string; children?: ReactNode }) => (
  <Box alignItems="center" mb="16px">
    <Icons icon={icon} width={40} height={40} fill={colors.brand_primary} />
    <Typography type="subtitle2" align="center" role="heading" mt="8px" mb="8px">
      {title}
    </Typography>
    {children}
  </Box>
);

/**
 * Both drawers use this row. The children fill the space at its end, which holds the check mark in
 * the list and stays empty in the security code drawer.
 */
const CardLine = ({ card, children }: { card: TokenizedCard; children?: ReactNode }) => (
  <Row alignItems="center" py="12px" style={{ gap: 16 }}>
    <Icons icon={iconOfCard(card)} />
    <Box flex={1}>
      <Typography type="caption">Cartão de crédito</Typography>
      <Typography weight={700}>{nameOfCard(card)}</Typography>
    </Box>
    {children}
  </Row>
);

const Way = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) => (
  <TouchArea onPress={onPress}>
    <Row alignItems="center" minHeight={56} style={{ gap: 16 }}>
      <Icons icon={icon} />
      <Typography flex={1}>{text}</Typography>
      <Icons icon="DirecaoDir" />
    </Row>
  </TouchArea>
);
