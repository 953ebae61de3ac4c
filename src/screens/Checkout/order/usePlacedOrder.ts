import { CommonActions, useNavigation } from '@react-navigation/native';

import { toPlacedOrderMethod } from '@/api/checkout/checkoutRecords';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
import { notePlacedOrder } from '@/hooks/orders/notePlacedOrder';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

import type { PaymentOutcome } from './readAnswer';

type PlacedOrder = Extract<PaymentOutcome, { kind: 'placed' }>;

/** Closes the checkout and opens the new order over the tabs. The person can't go back to the payment. */
export const useShowPlacedOrder = () => {
  const navigation = useNavigation();

  return ({ order, method, isFoundLater, ...placed }: PlacedOrder) => {
    // An order from the list has the address of the partner's page itself.
    const partnerPage = placed.partnerPage ?? (method === 'INSTALLMENT_BILLET' ? order.billet_link : undefined);
    const tab =
      order.main_service === 'ASSISTENCIA'
        ? { screen: 'ServicesScreen' as const }
        : { screen: 'Home' as const, params: { cameFromCheckout: true } };
    // If the order was only found in the list, the card may not have been charged, and a Pix may already be paid. The
    // order's own page shows its status.
    const shown =
      isFoundLater && (method === 'CREDIT_CARD' || order.payment_status === 'PAID')
        ? { name: 'OrderDetail' as const, params: { order } }
        : {
            name: 'FinishPendingOrder' as const,
            params: { order, paymentMethod: toPlacedOrderMethod[method], partnerPage },
          };
    notePlacedOrder(order);
    // In a browser, the back button must not open the finished checkout either.
    goBackAndOn(
      () => navigation.navigate('TabOutlet', tab, { pop: true }),
      () => {
        const routes = [{ name: 'TabOutlet', params: tab }, shown];
        navigation.dispatch((state) => CommonActions.reset({ ...state, index: 1, routes } as never));
      },
    );

    // This long after the press, a browser may refuse to open a page. So the order's screen also has a link to it.
    if (partnerPage) {
      openAddress(partnerPage).catch((error) => reportError('Erro ao abrir a página do boleto parcelado', error));
    }
  };
};
