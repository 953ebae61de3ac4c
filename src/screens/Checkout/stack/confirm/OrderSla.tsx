/*
 * Shows when the order should be finished, with a link to the help on deadlines, and adds up to
 * two notes below. The date depends on the first selected payment method, and so do both notes.
 * The note on speed is a fixed text behind a remote switch, not a figure worked out from orders.
 */
import { useNavigation } from '@react-navigation/native';

import { Box, colors, Icons, Row, Separator, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { CheckoutInfoCard, InfoFrame } from '../../form/CheckoutInfoCard';
import { useCheckoutMainService, useOrderExpectedDate } from '../../state/useOrderSummary';

/** The order's expected end date. */
export const OrderSla = () => {
  const navigation = useNavigation();
  const { debits, selectedPaymentMethods } = useCheckout();
  const [method] = selectedPaymentMethods;
  const { data: mainService } = useCheckoutMainService();
  const { data: date, isLoading } = useOrderExpectedDate(method);

  const explain = () => {
    // `hasDebits` tells whether there is a debit of the type MULTA, not whether there are debits
    // at all. An order with nothing but IPVA passes false.
    const hasDebits = debits.some(({ debitType }) => debitType === 'MULTA');
    navigation.navigate('OrderDeadlineHelp', { mainService, hasDebits });
  };

  return (
    <>
      <InfoFrame>
        <CheckoutInfoCard
          icon="Calendario"
          title="Prazo previsto"
          // This is always one line, so that the payment button below doesn't move.
          description={date || (isLoading ? 'Consultando…' : 'Indisponível no momento')}
          helpText="Sobre os prazos"
          onPressHelpText={explain}
        />
      </InfoFrame>
      <OneDayLine />
      {method === 'INSTALLMENT_BILLET' && (
        <Box p="16px" mt="8px" borderRadius="8px" bg={colors.neutral_dark}>
          <Typography type="caption" color="neutral_white">
            O prazo do pedido depende da finalização do processo com a boleto flex
          </Typography>
        </Box>
      )}
    </>
  );
};

/** Says how fast most similar orders are. */
const OneDayLine = () => {
  const { debits, selectedPaymentMethods } = useCheckout();
  const { uf } = useVehicle().data;
  const { testeABSlaDayConfirmationOrder, checkoutConfirmationPrimarySla } = useTestABConfig();
  // All three conditions must hold: Pix or card, a vehicle from SP or PR, and no debit other than
  // MULTA or IPVA. One debit of another type is enough to hide the line. Without a payment method,
  // the first condition is simply false.
  const isFast =
    ['PIX', 'CREDIT_CARD'].includes(selectedPaymentMethods[0]!) &&
    ['SP', 'PR'].includes(uf) &&
    debits.every(({ debitType }) => debitType === 'MULTA' || debitType === 'IPVA');
  if (!testeABSlaDayConfirmationOrder || !isFast) return null;

  return (
    <Box mt="8px" pl={checkoutConfirmationPrimarySla ? undefined : '16px'}>
      {checkoutConfirmationPrimarySla && <Separator color="neutral_light" />}
      <Row alignItems="center" py="8px" style={{ gap: 16 }}>
        <Icons icon="Check" fill={colors.status_success} />
        <Typography type="caption" flexShrink={1}>
          90% pedidos são concluídos em até 1 dia útil
        </Typography>
      </Row>
    </Box>
  );
};
