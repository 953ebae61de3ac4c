import { logEvent, sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';

/** Leads from Home to the checkout, which chooses what it starts with. */
export const useNavigateToCheckout = () => {
  const openCheckout = useOpenCheckout();
  return () => {
    sendEvent('CLICOU_NO_BOTAO_DE_PAGAMENTO_DE_DEBITOS');
    sendEventFirebase('app_home_click', { target: 'button', identifier: 'pagamentoDeDebitos' });
    logEvent('CLICK_PAGAR_DEBITOS');
    logEvent('CLICK_IR_PARA_PAGAMENTO_APP');
    openCheckout();
  };
};
