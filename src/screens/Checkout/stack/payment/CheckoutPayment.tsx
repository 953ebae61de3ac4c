/*
 * Lets the person choose how to pay and shows the order's values below the options. Focusing the
 * step clears an earlier choice, so the summary starts from a total without the fee and interest
 * of a method. The options come from a fixed table narrowed by remote settings, and each is
 * enabled only if its methods are available and the total is large enough. Choosing one hands its
 * list of methods to the payment navigation, which stores it and opens the next step.
 */
import { Fragment, useEffect, useEffectEvent } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { emptySelectionText } from '@/components/debits/emptySelection';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { Box, colors, Disclaimer, type IconName, Icons, Row, Separator, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { formatAmount } from '@/utils/money';

import { SummaryLine } from '../../form/SummaryLine';
import { LEAST_SHARE } from '../../state/prices';
import { useTariffService } from '../../state/rates';
import { useCheckoutItemsSummary, useCheckoutMainService } from '../../state/useOrderSummary';
import { StepScreen, VehicleLine } from '../StepScreen';
import { usePaymentNavigation, useUndecidedOnFocus } from './usePaymentNavigation';

/** The choice of the payment method. */
export const CheckoutPayment = () => {
  const { data: mainService } = useCheckoutMainService();
  // The clearing is skipped while the navigation merely passes through this step, as when it
  // returns from the instalments and goes on to a form. Otherwise the new choice would be lost on
  // the way.
  useUndecidedOnFocus();
  // Loads the fees now, so that they are there when the person has chosen.
  useTariffService();
  // The event is sent once, on mount, with the main service known at that moment. A service that
  // arrives later does not send it again.
  const tell = useEffectEvent(() =>
    sendEventAndBraze('CHECKOUT_VISUALIZOU_TELA_DE_MEIO_DE_PAGAMENTO', { MAIN_SERVICE: mainService }),
  );
  useEffect(() => tell(), []);

  return (
    <StepScreen title="Pagamento">
      <VehicleLine />
      <KnowledgePill screen="PAYMENT_OPTIONS" component="TOP" mb="16px" />
      <PaymentOptions />
      <OrderSummaryValues />
      <KnowledgePill screen="PAYMENT_OPTIONS" component="BOTTOM" mt="16px" />
      <Row alignItems="center" justifyContent="center" mt="24px" style={{ gap: 8 }}>
        <Icons icon="CadeadoFechado" width={16} height={16} />
        <Typography type="caption">Pagamento Seguro</Typography>
      </Row>
    </StepScreen>
  );
};

/**
 * The list has one entry per payment, so two cards are CREDIT_CARD twice. Its length later tells
 * the other steps whether the total is split.
 */
type Option = { methods: CheckoutPaymentMethod[]; title: string; callToAction: string; icon: IconName };

/**
 * satisfies checks each entry against Option and still keeps the exact keys, so a mistyped name
 * such as OPTIONS.pixx does not compile.
 */
const OPTIONS = {
  pix: { methods: ['PIX'], title: 'Pix', callToAction: 'À vista', icon: 'Pix' },
  billet: { methods: ['BOLETO'], title: 'Boleto', callToAction: 'À vista', icon: 'Boleto' },
  card: { methods: ['CREDIT_CARD'], title: 'Cartão de crédito', callToAction: 'Em até 12x', icon: 'Cartao' },
  installmentBillet: {
    methods: ['INSTALLMENT_BILLET'],
    title: 'Boleto parcelado',
    callToAction: 'Em até 24x',
    icon: 'BoletoParcelado',
  },
  twoCards: {
    methods: ['CREDIT_CARD', 'CREDIT_CARD'],
    title: '2 Cartões de crédito',
    callToAction: 'Em até 12x',
    icon: 'Cartao',
  },
} satisfies Record<string, Option>;

const PaymentOptions = () => {
  const { type, total, debits, servicesPayload } = useCheckout();
  const { data: available, message } = useAvailablePaymentMethods();
  const { debits: owed } = useDebits().data;
  const { boletoFlex, testABTwoCreditCards } = useTestABConfig();
  // The link below the options also uses chooseAgain. It appears only in a DEBITS checkout with no
  // debits selected, a case in which chooseAgain opens the selection of items.
  const { startPaymentNavigation, chooseAgain } = usePaymentNavigation();

  // The order of this list is the order on the screen. The titles serve as React keys, so they
  // must stay different from each other.
  const options: Option[] = [
    OPTIONS.pix,
    OPTIONS.billet,
    // A service can't be paid in instalments.
    servicesPayload ? { ...OPTIONS.card, callToAction: 'À vista' } : OPTIONS.card,
    ...(boletoFlex ? [OPTIONS.installmentBillet] : []),
    ...(testABTwoCreditCards === 'test' ? [OPTIONS.twoCards] : []),
  ];
  // An empty list of debits matters only for the type DEBITS. Other checkouts can have none and
  // still be payable.
  const isEmpty = type === 'DEBITS' && debits.length === 0;
  // Every method of the option must be available. Two cards also need room for two least shares:
  // if LEAST_SHARE is 100 cents, a total of 150 rules out two cards but still allows one. The
  // other options need at least one cent, so a total of zero disables them all.
  const canPay = ({ methods }: Option) =>
    methods.every((method) => available.includes(method)) && total >= (methods.length > 1 ? 2 * LEAST_SHARE : 1);

  // When both apply, the text about the empty selection takes precedence over the message about
  // the available methods.
  return (
    <Box mb="24px">
      <Typography type="subtitle2" role="heading" mb="8px">
        Escolha a forma de pagamento
      </Typography>
      {options.map((option, index) => (
        <Fragment key={option.title}>
          {index > 0 && <Separator />}
          <PaymentOption
            {...option}
            disabled={!canPay(option)}
            onPress={() => startPaymentNavigation(option.methods)}
          />
        </Fragment>
      ))}
      {isEmpty || message ? (
        <Box mt="16px">
          <Disclaimer
            color="YELLOW"
            noIcon
            text={isEmpty ? emptySelectionText(owed) : message}
            // An address may have opened this step directly.
            hasLink={isEmpty}
            linkText="Ver débitos"
            linkIconName="DirecaoDir"
            onLinkPress={chooseAgain}
          />
        </Box>
      ) : null}
    </Box>
  );
};

/**
 * A disabled option stays in the list with muted colours and without its arrow, so the person can
 * see that the method exists but can't be used for this order.
 */
const PaymentOption = ({
  title,
  callToAction,
  icon,
  disabled,
  onPress,
}: Option & { disabled: boolean; onPress: () => void }) => (
  <TouchArea
    disabled={disabled}
    onPress={onPress}
    style={{ flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingVertical: 8, gap: 16 }}
  >
    <Box p="8px" borderRadius="8px" bg={disabled ? colors.neutral_light : colors.neutral_lightest}>
      <Icons icon={icon} fill={disabled ? colors.neutral_white : colors.neutral_darkest} />
    </Box>
    <Row flex={1} flexWrap="wrap" alignItems="center" justifyContent="space-between">
      <Typography color={disabled ? 'neutral_medium' : 'neutral_darkest'} mr="8px">
        {title}
      </Typography>
      <Typography type="caption" color={disabled ? 'neutral_medium' : 'neutral_dark'}>
        {callToAction}
      </Typography>
    </Row>
    {disabled ? null : <Icons icon="DirecaoDir" fill={colors.neutral_darkest} />}
  </TouchArea>
);

const OrderSummaryValues = () => {
  const { total } = useCheckout();
  // A line without a value is shown as zero. The names are the React keys here, so two lines with
  // the same name would clash.
  const { data: lines } = useCheckoutItemsSummary();
  return (
    <Box>
      <Typography type="subtitle2" role="heading" mb="8px">
        Resumo dos valores
      </Typography>
      {lines.map(({ name, value = 0 }) => (
        <SummaryLine key={name} name={name} value={formatAmount(value)} />
      ))}
      <Separator color="neutral_light" />
      <SummaryLine name="Total do Pedido" value={formatAmount(total)} />
    </Box>
  );
};
