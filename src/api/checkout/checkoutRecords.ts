import { members } from '@/utils/members';

import type { Debit } from '../debits/debits';

export const CheckoutTypesEnum = members('DEBITS', 'ASSIST', 'ECRLV', 'DEEPLINK', 'SERVICE');

export type CheckoutType = keyof typeof CheckoutTypesEnum;

/** The checkout's names for the payment methods, in the order of the list. */
export const ALL_PAYMENT_METHODS = ['CREDIT_CARD', 'PIX', 'BOLETO', 'INSTALLMENT_BILLET'] as const;

export type CheckoutPaymentMethod = (typeof ALL_PAYMENT_METHODS)[number];

/** The services' names for the payment methods. */
export const PaymentMethodTypes = members('CARTAO', 'BOLETO', 'PIX', 'BOLETO_PARCELADO');

export const toPaymentMethodType: Record<CheckoutPaymentMethod, keyof typeof PaymentMethodTypes> = {
  CREDIT_CARD: 'CARTAO',
  PIX: 'PIX',
  BOLETO: 'BOLETO',
  INSTALLMENT_BILLET: 'BOLETO_PARCELADO',
};

/** The names of the payment methods on the screen of the placed order, and in the analytics. */
export const PaymentMethod = members('CARD', 'BILLET', 'INSTALLMENT_BILLET', 'PIX');

export type PlacedOrderMethod = keyof typeof PaymentMethod;

export const toPlacedOrderMethod: Record<CheckoutPaymentMethod, PlacedOrderMethod> = {
  CREDIT_CARD: 'CARD',
  PIX: 'PIX',
  BOLETO: 'BILLET',
  INSTALLMENT_BILLET: 'INSTALLMENT_BILLET',
};

/** The names of the payment methods in product analytics and CRM. */
export const toAnalyticsMethod: Record<CheckoutPaymentMethod, string> = {
  CREDIT_CARD: 'Cartão',
  PIX: 'Pix',
  BOLETO: 'Boleto',
  INSTALLMENT_BILLET: 'Boleto parcelado',
};

/**
 * One item of a payment. It is a debit from the debits service, or a record for the digital vehicle document or for a
 * service. These two records have no id.
 */
export type CheckoutItem = Partial<Omit<Debit, 'debitType'>> &
  Pick<Debit, 'type' | 'label' | 'description' | 'amount'> & {
    debitType: Debit['debitType'] | 'SERVICE';
    paid?: boolean;
    /** The person's group in the experiment with the assistance's waiting period. The order includes it. */
    carenciaTestAB?: unknown;
  };

/** A service for sale. */
export type ServicesPayload = {
  description: string;
  label: string;
  type: string;
  /** In centavos. */
  price: number;
  headerName: string;
  itemDescription: string;
  formattedPrice: string;
  carenciaTestAB?: unknown;
};

/** A checkout whose content comes from the service. */
export type DeeplinkInfos = {
  price: { subtotal: number; total: number };
  isVehicleRequired?: boolean;
  isPlateInputRequired?: boolean;
  additional_info?: object[];
  deeplinkPath?: string[];
  name?: string;
};

/** A card that the back end has stored for later orders. */
export type TokenizedCard = { brand?: string; cardLastDigits: string; userPhone: string; mainCard: boolean };
