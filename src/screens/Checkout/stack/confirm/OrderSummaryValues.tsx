/*
 * Lists what the order consists of and adds it up to the amount to pay. The items come from the
 * order's summary, while the fee, the subtotal, the card's surcharge and the total sit together
 * inside `FeeGate`. `SummaryLine` is the one from the form folder, not the component of the same
 * name in the stack folder.
 */
import { Box, Link, Row, Separator, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { subtotalOf } from '@/store/checkout/totals';
import { formatAmount } from '@/utils/money';

import { FeeGate } from '../../form/FeeGate';
import { CardSurchargeLine, FeeLine, SummaryLine } from '../../form/SummaryLine';
import { useInstallmentOptions } from '../../state/rates';
import { useCheckoutItemsSummary } from '../../state/useOrderSummary';
import { useCheckoutNavigation } from '../routes';

/** The order's items with the fee and, for a card, the interest. */
export const OrderSummaryValues = () => {
  // With `pop`, the link goes back to the selection that is already in the stack instead of
  // putting a second one on top.
  const navigation = useCheckoutNavigation();
  const { type, debits } = useCheckout();
  // The tariff is filtered out because `FeeLine` shows it. Names serve as keys, so two lines must
  // not share one, and a missing value counts as zero.
  const { data: lines } = useCheckoutItemsSummary();
  return (
    <Box mt="24px">
      <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" mb="8px" style={{ columnGap: 16 }}>
        <Box flexGrow={1} flexShrink={1} flexBasis={120}>
          <Typography type="subtitle2" role="heading">
            Resumo dos valores
          </Typography>
        </Box>
        {type === 'DEBITS' && (
          <Link
            type="DARK"
            text="Alterar débitos"
            onPress={() => navigation.navigate('CheckoutItemsSelection', undefined, { pop: true })}
          />
        )}
      </Row>
      {lines
        .filter(({ isTariff }) => !isTariff)
        .map(({ name, value = 0 }) => (
          <SummaryLine key={name} name={name} value={formatAmount(value)} />
        ))}
      <Separator color="neutral_light" />
      <FeeGate>
        <FeeLine />
        <SummaryLine name="Subtotal" value={formatAmount(subtotalOf(debits))} />
        <CardSurchargeLine />
        <Total />
      </FeeGate>
    </Box>
  );
};

/**
 * The first method decides which total counts: a card shows the one with interest, any other the
 * plain one. Each entry of the methods gets its own line of instalments, so two cards give two.
 */
const Total = () => {
  const { selectedPaymentMethods: methods, total, totalWithInterests } = useCheckout();
  const isCard = methods[0] === 'CREDIT_CARD';
  return (
    <Row accessible justifyContent="space-between" flexWrap="wrap" py="8px" style={{ columnGap: 16 }}>
      <Box flexGrow={1} flexShrink={1} flexBasis={120}>
        <Typography weight={700}>Valor total do pedido</Typography>
      </Box>
      <Box alignItems="flex-end" ml="auto">
        <Typography weight={700}>{formatAmount(isCard ? totalWithInterests : total)}</Typography>
        {isCard && methods.map((_, card) => <Installments key={card} card={card} />)}
      </Box>
    </Row>
  );
};

/**
 * A component of its own because it calls a hook for each card, and calling hooks in a loop would
 * break once the number of cards changes. While no option matches the chosen number, only 'em ' is
 * drawn.
 */
const Installments = ({ card }: { card: number }) => {
  const { installments } = useCheckout();
  const chosen = useInstallmentOptions(card).find(({ value }) => value === installments[card]);
  return <Typography type="caption">{`em ${chosen?.label ?? ''}`}</Typography>;
};
