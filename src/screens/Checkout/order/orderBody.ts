/*
 * Turns a checkout with one or more payments into the nested body of the newer order addresses,
 * and lends its helpers for amounts and items to the older body. The total is summed from the
 * payments, while the items come from the checkout's debits, so the two are not derived from each
 * other. Missing card or address data becomes empty text or zero, so that these records keep their
 * full shape. Most amounts stay in centavos, and the exceptions go through `toReais`.
 */
import { getSessionID } from '@/api/checkout/antiFraud';
import { type CheckoutItem, toPaymentMethodType } from '@/api/checkout/checkoutRecords';
import { productAnalytics } from '@/platform/analyticsServices';
import { isRenainf } from '@/store/checkout/debitSelection';

import {
  type CardData,
  ownerDocumentOf,
  type PaymentEntry,
  type PaymentExecutionInput,
  typedIdentity,
} from './payments';

/** The order's body for the newer addresses. One payment is in `payment`, two are in `payments`. */
export const buildCheckoutPayload = async (input: PaymentExecutionInput, entries: PaymentEntry[]) => {
  const { checkout, user, vehicle, form, asked } = input;
  const { deeplinkInfos } = checkout;
  const isSplit = entries.length > 1;
  const typed = typedIdentity(input);
  // Two cards that pay 66_900 and 39_509 centavos with interest give 106_409 here, while their own
  // `transactionTotal` values become 669 and 395.09.
  const totalAmount = entries.reduce((sum, { amountWithInterest }) => sum + amountWithInterest, 0);
  // The record of a saved card is added just for a single payment in the checkout in steps. An
  // entry without card data gets no session id of the card check.
  const payments = entries.map((entry) => ({
    paymentMethod: toPaymentMethodType[entry.paymentMethod],
    card: {
      ...cardRecord(entry),
      ...(input.isInSteps && !isSplit && { card_token_data: tokenRecord(entry.cardData) }),
    },
    // For two cards, the address needs reais. For one payment, it needs centavos.
    transactionTotal: isSplit ? toReais(entry.amountWithInterest) : totalAmount,
    interestFee: entry.interestFee,
    installments: entry.installments,
    payer: { name: entry.paymentInfos.name, document: entry.paymentInfos.cpf },
    chargeAddress: addressRecord(entry),
    cybersourceSessionId: entry.cardData && checkout.cybersourceSessionId,
  }));

  // The cart has no address of its own and takes the first payment's. If that payment has none,
  // `addressRecord` fills in blanks.
  return {
    cart: {
      totalAmount,
      discountAmount: 0,
      serviceFee: checkout.serviceFee,
      shippingFee: 0,
      shippingAddress: addressRecord(entries[0]),
      items: itemRecords(checkout.debits, checkout.type === 'ECRLV'),
    },
    extraInfo: {
      debitBatchId: checkout.debit_batch_id ?? 0,
      paymentChannel: 'APP',
      deviceId: await productAnalytics.getDeviceId(),
      sessionId: getSessionID(),
    },
    ...(isSplit ? { payments } : { payment: payments[0] }),
    user: {
      // The person's record may not have the newly typed data yet.
      name: user.name || typed.name,
      email: user.email || typed.email,
      phone: user.phone,
      document: user.cpf,
      deviceType: (user as { deviceType?: string }).deviceType,
    },
    vehicle: {
      id: vehicle.id,
      licensePlate: vehicle.licensePlate,
      renavam: vehicle.renavam,
      state: vehicle.uf,
      brand: vehicle.brand,
      category: vehicle.tipo,
      model: vehicle.model,
      ownerDocument:
        deeplinkInfos && !deeplinkInfos.isVehicleRequired ? String(vehicle.ownerCpf ?? '') : ownerDocumentOf(input),
      userInputRenavam: asked.renavam ? form.vehicle.userInputRenavam : undefined,
    },
  };
};

/** Converts centavos to reais. Amounts are sent as whole centavos, or as reais with two decimals. */
export const toReais = (centavos: number) => centavos / 100;

/**
 * Leaves out debits that are already being paid, so that they aren't bought twice. An item without
 * the flag counts as free.
 */
export const notInProcess = (items: CheckoutItem[]) => items.filter(({ inProcess }) => !inProcess);

const itemRecords = (all: CheckoutItem[], isDocument: boolean) => {
  // The filter runs before the search for RENAINF fines below, so a fine already being paid
  // doesn't set `renainf_error`. That flag also needs a checkout of the document itself.
  const items = notInProcess(all);
  return items.map(({ id, amount, description, label, type, debitType, ano_exercicio, guia, ait, receita }) => {
    // An item that isn't a debit has no id, and a service has no year.
    const common = { exercise_year: numberOrNull(ano_exercicio), debit_type: debitType };
    return {
      id: numberOrNull(id),
      amount: Number(amount),
      description,
      label,
      type,
      metadata:
        debitType === 'ECRLV'
          ? { renainf_error: isDocument && items.some(isRenainf), ...common }
          : { guide: guia, ait, receita, ...common },
    };
  });
};

const numberOrNull = (value?: number | string) => {
  // The detour over NaN is needed because `Number('')` is 0. So '2024' gives 2024, while an empty
  // text, a missing value, 0 and text that is no number all give null.
  const number = Number(value || Number.NaN);
  return Number.isNaN(number) ? null : number;
};

/**
 * The default lets a caller pass `entries[0]` even when there is no entry. Just null and undefined
 * are replaced, so an empty text from the form stays as it is.
 */
const addressRecord = ({ chargeAddress }: Partial<PaymentEntry> = {}) => ({
  zipcode: chargeAddress?.cep ?? '',
  street: chargeAddress?.address ?? '',
  number: chargeAddress?.number ?? 0,
  neighborhood: chargeAddress?.neighborhood ?? '',
  city: chargeAddress?.city ?? '',
  state: chargeAddress?.state ?? '',
  complement: chargeAddress?.complement ?? '',
});

/**
 * Every payment method needs this record. Without a card, it is empty. The number and the security code are always empty.
 */
const cardRecord = ({ cardData, amount, amountWithInterest, installments }: PaymentEntry) => {
  // These fields are sent twice, inside `cardData` and beside it, and are built once so that both
  // copies agree.
  const fields = {
    installment: cardData ? installments : 0,
    creditCard: '',
    nameCreditCard: cardData?.nameCreditCard ?? '',
    cpf: cardData?.cpf ?? '',
    cvv: '',
    expirationDate: cardData?.expirationDate ?? '',
  };
  // The amounts are sent twice as well, but in different units. 96_706 stands beside `cardData` as
  // it is, and inside it as 967.06.
  const centavos = {
    valueCreditCardWithInterests: cardData ? amountWithInterest : 0,
    valueCreditCard: cardData ? amount : 0,
  };
  return {
    pg_cardData: { encryptedCard: cardData?.encryptedCard ?? '' },
    enc_cardData: cardData?.enc_cardData ?? {
      encryptedCardNumber: '',
      encryptedSecurityCode: '',
      encryptedExpiryMonth: '',
      encryptedExpiryYear: '',
      holderName: '',
    },
    cs: cardData?.cs ?? { bin: '', last_four_digits: '', validityDate: '' },
    cardData: {
      valueCreditCardWithInterests: toReais(centavos.valueCreditCardWithInterests),
      valueCreditCard: toReais(centavos.valueCreditCard),
      ...fields,
    },
    ...centavos,
    ...fields,
  };
};

/**
 * The empty `cardData` comes first, so that a saved card's own one replaces it. Without a saved
 * card, the empty one remains.
 */
const tokenRecord = (cardData?: CardData) => ({ cardData: {}, ...cardData?.card_token_data });
