import { sendEvent, sendEventBraze, sendEventFirebase } from '@/analytics/analytics';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useIsPaymentBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { usePayableSelection } from '@/hooks/checkout/usePayableSelection';

import { DebitsList } from './DebitsList';
import { LateFindings } from './LateFindings';
import type { OpenPayment } from './PaymentOptions';

type CheckoutDebtsProps = {
  isPaymentEnabled: boolean;
  setIsPaymentEnabled: (isEnabled: boolean) => void;
  setSelectedPaymentMethod: (method: CheckoutPaymentMethod) => void;
};

/** The items for sale in the single-screen checkout. The payment opens on the same screen. */
export const CheckoutDebts = ({
  isPaymentEnabled,
  setIsPaymentEnabled,
  setSelectedPaymentMethod,
}: CheckoutDebtsProps) => {
  const { servicesPayload, isDigitalDocument } = useCheckout();
  const isPaymentBlocked = useIsPaymentBlocked();
  usePayableSelection();

  const openPayment: OpenPayment = ({ paymentMethod } = {}) => {
    if (isPaymentEnabled || isPaymentBlocked) return;
    sendEvent('VISUALIZOU_A_TELA_DE_PAGAMENTO');
    sendEventBraze('CLICOU_NO_BOTAO_IR_PARA_PAGAMENTO');
    sendEventFirebase('app_payment_screenView', { screen: 'payment' });
    sendEventFirebase('app_home_click', { target: 'button', identifier: 'pagamentoDeDebitos' });
    setIsPaymentEnabled(true);
    if (paymentMethod) setSelectedPaymentMethod(paymentMethod);
  };

  return (
    <>
      <DebitsList
        isPaymentEnabled={isPaymentEnabled}
        isPaymentBlocked={isPaymentBlocked}
        openPayment={openPayment}
        servicesPayload={servicesPayload}
        digitalDocument={isDigitalDocument}
      />
      <LateFindings />
    </>
  );
};
