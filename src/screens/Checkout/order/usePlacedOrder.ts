import { CommonActions, useNavigation } from '@react-navigation/native';

import { toPlacedOrderMethod } from '@/api/checkout/checkoutRecords';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
import { notePlacedOrder } from '@/hooks/orders/placedOrders';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

import type { PaymentOutcome } from './readAnswer';

type PlacedOrder = Extract<PaymentOutcome, { kind: 'placed' }>;

/** Leaves the checkout for the order that was made. It lies over the tabs, with no payment to go back to. */
export const useShowPlacedOrder = () => {
  const navigation = useNavigation();

  return ({ order, method, isFoundLater, ...placed }: PlacedOrder) => {
    // An order from the list names its partner's page itself.
    const partnerPage = placed.partnerPage ?? (method === 'INSTALLMENT_BILLET' ? order.billet_link : undefined);
    const tab =
      order.main_service === 'ASSISTENCIA'
        ? { screen: 'ServicesScreen' as const }
        : { screen: 'Home' as const, params: { cameFromCheckout: true } };
    // Nobody has said that this card was charged, and a Pix may be paid by now: the order itself tells how it stands.
    const shown =
      isFoundLater && (method === 'CREDIT_CARD' || order.payment_status === 'PAID')
        ? { name: 'OrderDetail' as const, params: { order } }
        : {
            name: 'FinishPendingOrder' as const,
            params: { order, paymentMethod: toPlacedOrderMethod[method], partnerPage },
          };
    notePlacedOrder(order);
    // A browser's way back doesn't lead to what is sold either.
    goBackAndOn(
      () => navigation.navigate('TabOutlet', tab, { pop: true }),
      () => {
        const routes = [{ name: 'TabOutlet', params: tab }, shown];
        navigation.dispatch((state) => CommonActions.reset({ ...state, index: 1, routes } as never));
      },
    );

    // A browser may not open a page this long after the press: the order's screen has a link to it, too.
    if (partnerPage) {
      openAddress(partnerPage).catch((error) => reportError('Erro ao abrir a página do boleto parcelado', error));
    }
  };
};
