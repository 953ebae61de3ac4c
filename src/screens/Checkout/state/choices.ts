import type { CheckoutPaymentMethod, TokenizedCard } from '@/api/checkout/checkoutRecords';
import type { TracingOptions } from '@/api/tracing/tracing';
import { updateCheckoutState } from '@/store/checkout/checkout';
import type { Thunk } from '@/store/store';

import { paymentApi } from '../api/paymentApi';

/** What the person decides about the payment. The amounts follow by themselves: see `prices.ts`. */

/**
 * Sets how the order is paid, and clears shares, instalments and card of an earlier choice. An empty list means that nothing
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
        // Two cards are always typed ones.
        tokenCardData: {
          isUsingTokenizedCard: isSplit ? false : undefined,
          selectedTokenizedCard: undefined,
          tokenizeCard: false,
        },
      }),
    );
  };

/** Into how many instalments one of the cards, counted from 0, splits what it pays. */
export const chooseInstallments =
  (count: number, card = 0): Thunk<void> =>
  (dispatch, getState) => {
    const { installments } = getState().checkout;
    dispatch(
      updateCheckoutState({ installments: installments.map((before, place) => (place === card ? count : before)) }),
    );
  };

/** What the first of two cards pays, in centavos. The second one pays the rest. */
export const splitTotal = (firstShare: number) => updateCheckoutState({ totalByPaymentMethod: [firstShare] });

/** Pays with a saved card. */
export const chooseSavedCard =
  (selectedTokenizedCard: TokenizedCard): Thunk<void> =>
  (dispatch) => {
    // Records are merged: without this, a field that the new card lacks would keep the old card's value.
    dispatch(updateCheckoutState({ tokenCardData: { selectedTokenizedCard: undefined } }));
    dispatch(
      updateCheckoutState({
        tokenCardData: { isUsingTokenizedCard: true, selectedTokenizedCard, tokenizeCard: false },
      }),
    );
  };

/** Pays with the card that is typed, and has it saved where the person wants that. */
export const chooseTypedCard = (tokenizeCard = false) =>
  updateCheckoutState({
    tokenCardData: { isUsingTokenizedCard: false, selectedTokenizedCard: undefined, tokenizeCard },
  });

/** Takes up a checkout that the service describes. */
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
