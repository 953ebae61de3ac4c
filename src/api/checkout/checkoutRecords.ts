import { members } from '@/utils/members';

import type { Debit } from '../debits/debits';

export const CheckoutTypesEnum = members('DEBITS', 'ASSIST', 'ECRLV', 'DEEPLINK', 'SERVICE');

export type CheckoutType = keyof typeof CheckoutTypesEnum;

/** The payment methods as the checkout names them, in the order they are offered. */
export const ALL_PAYMENT_METHODS = ['CREDIT_CARD', 'PIX', 'BOLETO', 'INSTALLMENT_BILLET'] as const;

export type CheckoutPaymentMethod = (typeof ALL_PAYMENT_METHODS)[number];

/** The services' own names of the payment methods. */
export const PaymentMethodTypes = members('CARTAO', 'BOLETO', 'PIX', 'BOLETO_PARCELADO');

export const toPaymentMethodType: Record<CheckoutPaymentMethod, keyof typeof PaymentMethodTypes> = {
  CREDIT_CARD: 'CARTAO',
  PIX: 'PIX',
  BOLETO: 'BOLETO',
  INSTALLMENT_BILLET: 'BOLETO_PARCELADO',
};

/** The payment methods as the order-placed screen and the analytics name them. */
export const PaymentMethod = members('CARD', 'BILLET', 'INSTALLMENT_BILLET', 'PIX');

export type PlacedOrderMethod = keyof typeof PaymentMethod;

export const toPlacedOrderMethod: Record<CheckoutPaymentMethod, PlacedOrderMethod> = {
  CREDIT_CARD: 'CARD',
  PIX: 'PIX',
  BOLETO: 'BILLET',
  INSTALLMENT_BILLET: 'INSTALLMENT_BILLET',
};

/** The ways to pay as product analytics and CRM know them. */
export const toAnalyticsMethod: Record<CheckoutPaymentMethod, string> = {
  CREDIT_CARD: 'Cartão',
  PIX: 'Pix',
  BOLETO: 'Boleto',
  INSTALLMENT_BILLET: 'Boleto parcelado',
};

/**
 * One thing being paid: a debit of the vehicle as the debits service gives it, or a record that stands for the digital
 * vehicle document or for a service. Those two have no id.
 */
export type CheckoutItem = Partial<Omit<Debit, 'debitType'>> &
  Pick<Debit, 'type' | 'label' | 'description' | 'amount'> & {
    debitType: Debit['debitType'] | 'SERVICE';
    paid?: boolean;
    /** The group of the assistance's waiting-period experiment, which the order carries on. */
    carenciaTestAB?: unknown;
  };

/** One service being sold. */
export type ServicesPayload = {
  description: string;
  label: string;
  type: string;
  /** Centavos. */
  price: number;
  headerName: string;
  itemDescription: string;
  formattedPrice: string;
  carenciaTestAB?: unknown;
};

/** A checkout that the service describes. */
export type DeeplinkInfos = {
  price: { subtotal: number; total: number };
  isVehicleRequired?: boolean;
  isPlateInputRequired?: boolean;
  additional_info?: object[];
  deeplinkPath?: string[];
  name?: string;
};

/** A card that the back end keeps for later orders. */
export type TokenizedCard = { brand?: string; cardLastDigits: string; userPhone: string; mainCard: boolean };
