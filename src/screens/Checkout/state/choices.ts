import type { CheckoutPaymentMethod, TokenizedCard } from '@/api/checkout/checkoutRecords';
import type { TracingOptions } from '@/api/tracing/tracing';
import { updateCheckoutState } from '@/store/checkout/checkout';
import type { Thunk } from '@/store/store';

import { paymentApi } from '../api/paymentApi';

/** The person's choices about the payment. The amounts follow automatically: see `prices.ts`. */

/**
 * Sets the payment methods, and clears shares, instalments and card of an earlier choice. An empty list means that nothing
 * is chosen yet.
 */
export const choosePaymentMethods =
  (selectedPaymentMethods: CheckoutPaymentMethod[]): Thunk<void> =>
  (dispatch) => {
    const isSplit = selectedPaymentMethods.length > 1;
    dispatch(
      updateCheckoutState({
        selectedPaymentMethods,
        totalByPaymentMethod: [],
        installments: selectedPaymentMethods.length > 0 ? selectedPaymentMethods.map(() => 0) : [0],
        // A payment with two cards can't use saved cards.
        tokenCardData: {
          isUsingTokenizedCard: isSplit ? false : undefined,
          selectedTokenizedCard: undefined,
          tokenizeCard: false,
        },
      }),
    );
  };

/** Sets the number of instalments for one card, which is counted from 0. */
export const chooseInstallments =
  (count: number, card = 0): Thunk<void> =>
  (dispatch, getState) => {
    const { installments } = getState().checkout;
    dispatch(
      updateCheckoutState({ installments: installments.map((before, place) => (place === card ? count : before)) }),
    );
  };

/** Sets the amount for the first of two cards, in centavos. The second one pays the rest. */
export const splitTotal = (firstShare: number) => updateCheckoutState({ totalByPaymentMethod: [firstShare] });

/** Pays with a saved card. */
export const chooseSavedCard =
  (selectedTokenizedCard: TokenizedCard): Thunk<void> =>
  (dispatch) => {
    // The store merges records. Without this, a field that the new card doesn't have would keep the old card's value.
    dispatch(updateCheckoutState({ tokenCardData: { selectedTokenizedCard: undefined } }));
    dispatch(
      updateCheckoutState({
        tokenCardData: { isUsingTokenizedCard: true, selectedTokenizedCard, tokenizeCard: false },
      }),
    );
  };

/** Pays with a typed card. With `tokenizeCard`, the card is saved too. */
export const chooseTypedCard = (tokenizeCard = false) =>
  updateCheckoutState({
    tokenCardData: { isUsingTokenizedCard: false, selectedTokenizedCard: undefined, tokenizeCard },
  });

/** Loads a checkout whose content comes from the service. */
export const fetchDeeplinkCheckoutInfos =
  (id: string, tracing?: TracingOptions): Thunk<ReturnType<typeof paymentApi.fetchDeeplinkCheckoutInfos>> =>
  async (dispatch) => {
    try {
      const deeplinkInfos = await paymentApi.fetchDeeplinkCheckoutInfos(id, tracing);
      dispatch(updateCheckoutState({ deeplinkInfos }));
      return deeplinkInfos;
    } catch (error) {
      dispatch(updateCheckoutState({ deeplinkInfos: null }));
      throw error;
    }
  };
