import {
  ALL_PAYMENT_METHODS,
  type CheckoutItem,
  type CheckoutPaymentMethod,
  type CheckoutType,
  type DeeplinkInfos,
  type ServicesPayload,
  type TokenizedCard,
} from '@/api/checkout/checkoutRecords';
import { asyncStore } from '@/platform/asyncStore';
import { maybeJSONParse } from '@/utils/json';

import { reducerOf } from '../reducer';
import type { Thunk } from '../store';
import { deeplyMergeObjects, isObject } from './deeplyMergeObjects';

/** The one checkout in progress. Amounts are centavos. */
export type CheckoutState = {
  /** When the checkout with these contents was opened. No two checkouts share this value. */
  openedAt?: number;
  /** The vehicle that is being paid for. */
  vehicleId?: number;
  type: CheckoutType;
  /** The items to pay, in the order in which they were chosen. */
  debits: CheckoutItem[];
  /** The app chose the items, and the person has changed nothing. */
  isProposed?: boolean;
  /** The id of the debits service's answer that the items come from. */
  debit_batch_id: number | null;
  isDigitalDocument: boolean;
  shouldAskCpfAndRenavam: boolean;
  servicesPayload: ServicesPayload | null;
  deeplinkInfos: DeeplinkInfos | null;
  /** For a checkout that sells no debits. Debits have rules of their own. */
  availablePaymentMethods: readonly CheckoutPaymentMethod[];
  /** How the person pays: in one way, or with two cards. */
  selectedPaymentMethods: CheckoutPaymentMethod[];
  cybersourceSessionId?: string;
  /** The amount of each payment, without and with interest. */
  totalByPaymentMethod: number[];
  totalWithInterestByPaymentMethod: number[];
  /** The sum of the items and the fee, without and with interest. */
  total: number;
  totalWithInterests: number;
  /** For each card. 0 until the person has chosen. */
  installments: number[];
  /** For each payment, as a fraction: 0.0199 is 1.99 %. */
  interestFeeByPaymentMethod: number[];
  serviceFee: number;
  tokenCardData: {
    /** `undefined` until the person chooses a saved card or types a new one. */
    isUsingTokenizedCard?: boolean;
    selectedTokenizedCard?: TokenizedCard;
    /** Save the card that the person is typing. */
    tokenizeCard?: boolean;
  };
  /** Opened from Home's call to action. Its selection stays as it is. */
  fromCta?: boolean;
  /** The order is placed again, without the document. */
  checkoutInOrderWithoutEmissionFlow?: boolean;
};

export type CheckoutAction =
  | { type: 'UPDATE_CHECKOUT_STATE'; payload: Partial<CheckoutState> }
  | { type: 'RESET_CHECKOUT_STATE' };

export const checkoutInitialState: CheckoutState = {
  type: 'DEBITS',
  debits: [],
  debit_batch_id: null,
  isDigitalDocument: false,
  shouldAskCpfAndRenavam: false,
  servicesPayload: null,
  deeplinkInfos: null,
  availablePaymentMethods: ALL_PAYMENT_METHODS,
  selectedPaymentMethods: [],
  totalByPaymentMethod: [],
  totalWithInterestByPaymentMethod: [],
  total: 0,
  totalWithInterests: 0,
  installments: [0],
  interestFeeByPaymentMethod: [],
  serviceFee: 0,
  tokenCardData: {},
};

export const checkout = reducerOf<CheckoutState, CheckoutAction>(checkoutInitialState, {
  UPDATE_CHECKOUT_STATE: (state, { payload }) => deeplyMergeObjects(state, payload),
  RESET_CHECKOUT_STATE: () => checkoutInitialState,
});

/** Merges the given fields into the checkout. Records are merged, lists are replaced. */
export const updateCheckoutState = (payload: Partial<CheckoutState>): CheckoutAction => ({
  type: 'UPDATE_CHECKOUT_STATE',
  payload,
});

const CHECKOUT_STATE = 'CHECKOUT_STATE';

/** Also clears a checkout that the former app may have kept on the device. */
export const resetCheckoutState = (): CheckoutAction => {
  asyncStore.set(CHECKOUT_STATE, '{}').catch(() => undefined);
  return { type: 'RESET_CHECKOUT_STATE' };
};

/** Restores a checkout that was kept on the device, without the card's form. */
export const rehydrateState = (): Thunk<Promise<void>> => async (dispatch) => {
  const kept = maybeJSONParse(await asyncStore.get(CHECKOUT_STATE).catch(() => null));
  if (!isObject(kept)) return;
  const { creditcardForm, ...payload } = kept;
  dispatch(updateCheckoutState(payload));
};
