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
  /** When the checkout was opened that these contents were built for. No two share it. */
  openedAt?: number;
  /** For which vehicle. */
  vehicleId?: number;
  type: CheckoutType;
  /** What is being paid, in the order it was chosen. */
  debits: CheckoutItem[];
  /** The app has put them together, and the person has changed nothing of it. */
  isProposed?: boolean;
  /** The answer of the debits service that the items come from. */
  debit_batch_id: number | null;
  isDigitalDocument: boolean;
  shouldAskCpfAndRenavam: boolean;
  servicesPayload: ServicesPayload | null;
  deeplinkInfos: DeeplinkInfos | null;
  /** Of a checkout that sells no debits: those have rules of their own. */
  availablePaymentMethods: readonly CheckoutPaymentMethod[];
  /** How it is paid: one way, or two cards. */
  selectedPaymentMethods: CheckoutPaymentMethod[];
  cybersourceSessionId?: string;
  /** What each payment comes to, without and with interest. */
  totalByPaymentMethod: number[];
  totalWithInterestByPaymentMethod: number[];
  /** The items and the fee, without and with interest. */
  total: number;
  totalWithInterests: number;
  /** Of each card; 0 until it is chosen. */
  installments: number[];
  /** Of each payment, as a fraction: 0.0199 is 1.99 %. */
  interestFeeByPaymentMethod: number[];
  serviceFee: number;
  tokenCardData: {
    /** Nothing as long as neither a saved card nor a typed one was chosen. */
    isUsingTokenizedCard?: boolean;
    selectedTokenizedCard?: TokenizedCard;
    /** Save the card that is being typed. */
    tokenizeCard?: boolean;
  };
  /** Opened from Home's call to action, with a selection that stays as it is. */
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

/** Lays the given fields over the checkout. Records are merged, lists replaced. */
export const updateCheckoutState = (payload: Partial<CheckoutState>): CheckoutAction => ({
  type: 'UPDATE_CHECKOUT_STATE',
  payload,
});

const CHECKOUT_STATE = 'CHECKOUT_STATE';

/** Also empties what the former app may have kept of a checkout on the device. */
export const resetCheckoutState = (): CheckoutAction => {
  asyncStore.set(CHECKOUT_STATE, '{}').catch(() => undefined);
  return { type: 'RESET_CHECKOUT_STATE' };
};

/** Takes up a checkout that was kept on the device, without the card's form. */
export const rehydrateState = (): Thunk<Promise<void>> => async (dispatch) => {
  const kept = maybeJSONParse(await asyncStore.get(CHECKOUT_STATE).catch(() => null));
  if (!isObject(kept)) return;
  const { creditcardForm, ...payload } = kept;
  dispatch(updateCheckoutState(payload));
};
