import type { OrderItem } from '../src/api/orders/order.ts';
import type { Purchase } from './seed/orders.ts';

/**
 * One payment of an order, in the form into which all addresses of the checkout service translate it. Amounts are centavos.
 */
export type RequestedPayment = {
  method: Purchase['payment_method'];
  installments: number;
  /** Without interest. Only cards have interest. */
  amount: number;
  total: number;
  card?: {
    digits: { bin: string; last_four_digits: string };
    encrypted: Record<string, string>;
    savedCard?: { userPhone?: string; cardLastDigits?: string };
    cardToSave?: { cardBrand: string; cardLastDigits: string; userPhone: string };
  };
};

export type OrderRequest = {
  /** The same value each time that one attempt is sent. */
  uuid: string;
  vehicleId: number;
  items: (OrderItem & { type: string })[];
  payments: RequestedPayment[];
  /** Newer bodies also hold this: the whole amount, and the fee of the app's own service in it. */
  cart?: { totalAmount: number; serviceFee: number };
  /** Empty if the app didn't ask for it. */
  ownerDocument: string;
  renavam?: string;
  email?: string;
  postalCode?: string;
};

type Body = Record<string, any>; // oxlint-disable-line no-explicit-any -- three contracts, read once and here only

const centavos = (reais: number) => Math.round(reais * 100);

/** The oldest body. It has one payment, with amounts in reais. */
export const readOlderRequest = (body: Body): OrderRequest => {
  const total = centavos(body.transaction_amount);
  const isCard = body.payment_method_id === 'CreditCard';
  return {
    uuid: body.uuid,
    vehicleId: body.car.id,
    items: body.additional_info.items.map((item: Body) => ({
      id: item.id,
      description: item.description,
      price: Number(item.amount),
      service_type: item.debitType,
      type: item.debitType,
      year: item.ano_exercicio,
    })),
    payments: [
      {
        method: OLDER_METHODS[body.payment_method_id]!,
        installments: [body.installments].flat()[0],
        amount: isCard ? centavos(body.no_interests_transaction_amount) : total,
        total,
        card: isCard ? { digits: body.cs, encrypted: { ...body.enc_cardData, ...body.pg_cardData } } : undefined,
      },
    ],
    ownerDocument: body.validate_cpf_flag ? body.car.cpf : '',
    renavam: body.car.userInputRenavam,
    email: body.payer.email,
    postalCode: body.additional_info.charge_address?.cep,
  };
};

const OLDER_METHODS: Record<string, Purchase['payment_method']> = {
  CreditCard: 'CARTAO',
  PIX: 'PIX',
  bolbradesco: 'BOLETO',
  BOLETO_PARCELADO: 'BOLETO_PARCELADO',
};

/** The newer bodies. They have one payment in `payment`, or several in `payments` with totals in reais. */
export const readNewerRequest = ({ uuid, cart, payment, payments = [payment], user, vehicle }: Body): OrderRequest => ({
  uuid,
  cart,
  vehicleId: vehicle.id,
  items: cart.items.map(({ id, description, amount, metadata }: Body) => ({
    id: id ?? undefined,
    description,
    price: amount,
    service_type: metadata.debit_type,
    type: metadata.debit_type,
    year: metadata.exercise_year ?? undefined,
  })),
  payments: payments.map(({ paymentMethod, installments, transactionTotal, card }: Body) => {
    const total = payment ? transactionTotal : centavos(transactionTotal);
    const isCard = paymentMethod === 'CARTAO';
    const { cardData, tokenizeCard, isUsingTokenizedCard } = card.card_token_data ?? {};
    return {
      method: paymentMethod,
      installments,
      amount: isCard ? card.valueCreditCard : total,
      total,
      card: isCard
        ? {
            digits: card.cs,
            encrypted: { ...card.enc_cardData, ...card.pg_cardData },
            savedCard: isUsingTokenizedCard ? cardData : undefined,
            cardToSave: tokenizeCard,
          }
        : undefined,
    };
  }),
  ownerDocument: vehicle.ownerDocument,
  renavam: vehicle.userInputRenavam,
  email: user.email,
  postalCode: cart.shippingAddress.zipcode || undefined,
});
