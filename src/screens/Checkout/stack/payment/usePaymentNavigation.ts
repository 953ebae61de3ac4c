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

/** Leads from the chosen way to pay through its forms to the confirmation. */
export const usePaymentNavigation = () => {
  const dispatch = useAppDispatch();
  const navigation = useCheckoutNavigation();
  const { navigate } = useNavigation();
  const { data: mainService } = useCheckoutMainService();

  const confirm = () => navigation.navigate('CheckoutConfirmSummary', undefined, { pop: true });

  return {
    confirm,
    /**
     * Another way to pay; what is paid comes first, where that is gone, too. So it does for who went back from a licensing
     * without its document: there it waits until the blocks are known.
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

      // One card needs no amount first, and a saved one no form.
      const handleConfirmation = () =>
        store.getState().checkout.tokenCardData.isUsingTokenizedCard
          ? confirm()
          : navigation.navigate('CreditCardForm');
      return navigate('NewSelectInstallments', { handleConfirmation });
    },

    /** From the form of one of two cards, by its instalments, to the next one. */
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

/** Who comes back to choose again has chosen no way to pay yet: its fee and interest leave the total. */
export const useUndecidedOnFocus = () => {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      if (!isPassing()) dispatch(choosePaymentMethods([]));
    }, [dispatch]),
  );
};

/**
 * A browser's buttons lead to steps whose choice is gone by now, the saved card that was to pay may be gone, and what is
 * being paid may turn out to be in another order already: the person chooses again.
 */
export const useDecided = (chooseAgain: () => void) => {
  const isFocused = useIsFocused();
  const { type, debits, selectedPaymentMethods } = useCheckout();
  const isDecided = selectedPaymentMethods.length > 0 && (type !== 'DEBITS' || debits.length > 0);
  const leave = useEffectEvent(chooseAgain);
  useEffect(() => {
    if (!isFocused || isDecided) return undefined;
    // Not while something is being read over the step, and a checkout that has just opened takes no way elsewhere yet.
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
