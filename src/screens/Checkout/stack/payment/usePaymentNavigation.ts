import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { isLayerOpen, onLayersChange } from '@/design-system/openLayers';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { isPassing } from '@/hooks/navigation/goBackAndOn';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';

import { choosePaymentMethods } from '../../state/choices';
import { useCheckoutMainService } from '../../state/useOrderSummary';
import { type CheckoutStep, useCheckoutNavigation } from '../routes';

const FORM_OF: Record<CheckoutPaymentMethod, CheckoutStep> = {
  BOLETO: 'BilletForm',
  PIX: 'PixForm',
  CREDIT_CARD: 'CreditCardForm',
  INSTALLMENT_BILLET: 'InstallmentBilletForm',
};

/** Opens the steps from the chosen payment method to the confirmation. */
export const usePaymentNavigation = () => {
  const dispatch = useAppDispatch();
  const navigation = useCheckoutNavigation();
  const { navigate } = useNavigation();
  const { data: mainService } = useCheckoutMainService();

  const confirm = () => navigation.navigate('CheckoutConfirmSummary', undefined, { pop: true });

  return {
    confirm,
    /**
     * Opens the choice of the payment method. If nothing is selected any more, the choice of the debits opens instead. That
     * also happens after the person has gone back from a licensing without the document. Its payment waits there until the
     * blocks are known.
     */
    chooseAgain: () => {
      const { type, debits, selectedPaymentMethods, checkoutInOrderWithoutEmissionFlow } = store.getState().checkout;
      const isOpen = debits.length === 0 || (checkoutInOrderWithoutEmissionFlow && selectedPaymentMethods.length === 0);
      const step = type === 'DEBITS' && isOpen ? 'CheckoutItemsSelection' : 'CheckoutPayment';
      navigation.navigate(step, undefined, { pop: true });
    },

    startPaymentNavigation: (methods: CheckoutPaymentMethod[]) => {
      const method = methods[0]!;
      dispatch(choosePaymentMethods(methods));
      sendEventAndBraze('ESCOLHEU_MEIO_DE_PAGAMENTO', {
        MEIO_DE_PAGAMENTO: method,
        MAIN_SERVICE: mainService,
        status: 'SUCCESS',
      });
      tellMethod(method);
      if (methods.join() !== 'CREDIT_CARD') return navigation.navigate(FORM_OF[method] as 'PixForm');

      // With only one card, there is no amount to split. With a saved card, there is no form.
      const handleConfirmation = () =>
        store.getState().checkout.tokenCardData.isUsingTokenizedCard
          ? confirm()
          : navigation.navigate('CreditCardForm');
      return navigate('NewSelectInstallments', { handleConfirmation });
    },

    /** From the form of one of two cards, opens its instalments, and then the next step. */
    navigateToNextPaymentPage: (card: number) => {
      const handleConfirmation = () => {
        const [method, next] = store.getState().checkout.selectedPaymentMethods.slice(card);
        if (!method) return;
        const event = next
          ? 'CLICOU_NO_BOTAO_PARA_PROSSEGUIR_MEIO_DE_PAGAMENTO'
          : 'CLICOU_NO_BOTAO_PARA_FINALIZAR_PAGAMENTO';
        sendEventAndBraze(event, { MEIO_DE_PAGAMENTO: next ?? method, status: 'SUCCESS' });
        tellMethod(next ?? method);
        if (next) navigation.navigate('CreditCardForm', { card: card + 1 });
        else confirm();
      };
      navigate('NewSelectInstallments', { card, handleConfirmation });
    },
  };
};

const tellMethod = (paymentMethod: CheckoutPaymentMethod) =>
  sendEventFirebase('app_payment_generated', { paymentMethod });

/**
 * If the person comes back to this step, no payment method is chosen yet. So the fee and the interest are removed from the
 * total.
 */
export const useUndecidedOnFocus = () => {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      if (!isPassing()) dispatch(choosePaymentMethods([]));
    }, [dispatch]),
  );
};

/**
 * Lets the person choose again if their choice is gone. A browser's buttons may open a step without a choice. The saved
 * card may have been deleted. Or the debits may already be in another order.
 */
export const useDecided = (chooseAgain: () => void) => {
  const isFocused = useIsFocused();
  const { type, debits, selectedPaymentMethods } = useCheckout();
  const isDecided = selectedPaymentMethods.length > 0 && (type !== 'DEBITS' || debits.length > 0);
  const leave = useEffectEvent(chooseAgain);
  useEffect(() => {
    if (!isFocused || isDecided) return undefined;
    // This waits while the person is reading something over the step. A checkout that has just opened also ignores
    // navigation at first.
    let soon: ReturnType<typeof setTimeout>;
    const leaveSoon = () => {
      clearTimeout(soon);
      soon = setTimeout(() => isLayerOpen() || leave());
    };
    leaveSoon();
    const forget = onLayersChange(leaveSoon);
    return () => {
      forget();
      clearTimeout(soon);
    };
  }, [isFocused, isDecided]);
};
