import { type ReactNode, useState } from 'react';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { type CheckoutPaymentMethod, toAnalyticsMethod } from '@/api/checkout/checkoutRecords';
import { LicensingNote } from '@/components/debits/GroupNotes';
import { useIsComplete } from '@/components/forms/controlledFields';
import { Box, Button, Row, Separator, SpaceY, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useIsLicensingBlocked, useIsPaymentBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { formatAmount } from '@/utils/money';

import { AdditionalForm, useAdditionalQuestions } from '../form/AdditionalForm';
import { FeeGate } from '../form/FeeGate';
import { OrderChanged } from '../form/OrderChanged';
import { usePaymentForm } from '../form/paymentForm';
import { FeeLine, SummaryLine } from '../form/SummaryLine';
import { usePaymentFormContext } from '../order/PaymentContext';
import { useCurrentTariffValue } from '../state/rates';
import { useAgreedOrder } from '../state/useAgreedOrder';
import { ConfirmOrderDrawer, METHODS } from './ConfirmOrderDrawer';
import { useBoughtKinds } from './useBoughtKinds';

type PaymentSectionProps = {
  method: CheckoutPaymentMethod;
  /** The fields that must be filled before the button is enabled. */
  required: string[];
  isHeldBack?: boolean;
  /** A last check before the summary opens. */
  isReady?: () => boolean;
  /** Shown under the total. */
  total?: ReactNode;
  children: ReactNode;
};

export const ADDRESS = ['cep', 'address', 'addressNumber', 'addressNeighborhood', 'addressCity', 'addressState'].map(
  (key) => `address.0.${key}`,
);

/** The form of one payment method, its total, and the payment button. */
export const PaymentSection = ({ method, required, isHeldBack, isReady, total, children }: PaymentSectionProps) => {
  const { type, servicesPayload } = useCheckout();
  const { handleSubmit } = usePaymentForm();
  const { isPaying, processPayment } = usePaymentFormContext();
  const { isKnown } = useCurrentTariffValue();
  const licensing = useIsLicensingBlocked();
  const isBlocked = useIsPaymentBlocked();
  const { agree, ...order } = useAgreedOrder();
  const isComplete = useIsComplete(required.map((name) => ({ _type: 'input', name, required: true })));
  const hasQuestions = useAdditionalQuestions().length > 0;
  // The payment method whose summary is open.
  const [summedUp, setSummedUp] = useState<CheckoutPaymentMethod>();

  // A service is only one item with one price, so it needs no summary.
  const isPaidAtOnce = method === 'BOLETO' || method === 'INSTALLMENT_BILLET' ? type === 'SERVICE' : servicesPayload;

  const finalize = handleSubmit(() => {
    if (isReady && !isReady()) return;
    const paymentMethod = toAnalyticsMethod[method];
    sendEventAndBraze('CLICOU_NO_BOTAO_PARA_FINALIZAR_PAGAMENTO', {
      MEIO_DE_PAGAMENTO: paymentMethod,
      status: 'SUCCESS',
    });
    sendEventFirebase('app_payment_generated', { paymentMethod });
    if (isPaidAtOnce) void processPayment();
    else {
      agree();
      setSummedUp(method);
    }
  });

  const pay = () => {
    // The summary shows the current order, even if it has changed since it opened.
    agree();
    void processPayment();
  };

  return (
    <SpaceY y="24px">
      {children}
      {hasQuestions && <AdditionalForm />}
      <Box>
        <TotalPaymentPriceDetails />
        {total}
      </Box>
      <Box>
        {order.hasOtherItems && summedUp !== method && <OrderChanged mb="16px" />}
        {isBlocked && (
          <Box mb="16px">
            <LicensingNote {...licensing} />
          </Box>
        )}
        <Button
          contained
          text={isPaidAtOnce ? METHODS[method].button : 'Ver resumo do pedido'}
          disabled={isHeldBack || isBlocked || isPaying || !isKnown || !isComplete}
          onPress={() => void finalize()}
        />
        <ConfirmOrderDrawer
          isVisible={summedUp === method && !isHeldBack && !isBlocked}
          handleCloseDrawer={() => setSummedUp(undefined)}
          paymentMethod={method}
          order={order}
          submitForm={pay}
        />
      </Box>
    </SpaceY>
  );
};

/** The total without a card's interest. */
const TotalPaymentPriceDetails = () => {
  const { total } = useCheckout();
  return (
    <>
      <Separator />
      {useBoughtKinds().map(({ label, value }) => (
        <SummaryLine key={label} name={label} value={formatAmount(value)} />
      ))}
      <FeeGate>
        <FeeLine />
        <Row justifyContent="space-between" flexWrap="wrap" py="8px" style={{ columnGap: 16 }}>
          <Typography weight={700}>Total</Typography>
          <Typography weight={700}>{formatAmount(total)}</Typography>
        </Row>
      </FeeGate>
    </>
  );
};
