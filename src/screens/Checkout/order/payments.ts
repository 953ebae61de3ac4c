import type { CheckoutPaymentMethod, TokenizedCard } from '@/api/checkout/checkoutRecords';
import type { UserRecord } from '@/api/user/userRecord';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import type { CheckoutState } from '@/store/checkout/checkout';
import { findCreditCardFlag } from '@/utils/creditCardType';
import { tidyName } from '@/utils/names';
import { onlyDigits } from '@/utils/phone';

import type { CardToEncrypt, EncryptedCard } from '../card/cardMessages';
import type { AddressValues, PaymentFormValues } from '../form/paymentForm';

/** All data for an order, from the moment when the person pressed. */
export type PaymentExecutionInput = {
  isInSteps: boolean;
  checkout: CheckoutState;
  vehicle: VehicleRecord;
  user: UserRecord;
  form: PaymentFormValues;
  /** The documents of the vehicle that the person was asked for. */
  asked: { ownerDocument: boolean; renavam: boolean };
};

export type ChargeAddress = {
  cep: string;
  address: string;
  number: number;
  neighborhood: string;
  city: string;
  state: string;
  complement: string;
};

/** One payment of an order. Amounts are in centavos. */
export type PaymentEntry = {
  paymentMethod: CheckoutPaymentMethod;
  amount: number;
  amountWithInterest: number;
  installments: number;
  interestFee: number;
  paymentInfos: { name: string; email: string; cpf: string };
  chargeAddress: ChargeAddress | null;
  cardData?: CardData;
};

/** A card's data in an order. Nobody can pay with them, because only the gateways can read the encrypted fields. */
export type CardData = {
  cs: { bin: string; last_four_digits: string; validityDate: string };
  enc_cardData: EncryptedCard['checkoutData'] & { holderName: string };
  encryptedCard: string;
  card_token_data: {
    isUsingTokenizedCard?: boolean;
    cardData?: TokenizedCard;
    /** Set if the card should be saved. */
    tokenizeCard?: object;
  };
  nameCreditCard: string;
  cpf: string;
  expirationDate: string;
};

/** The CPF or CNPJ of the vehicle's owner. Empty if this order doesn't ask for it, even if an earlier one did. */
export const ownerDocumentOf = ({ asked, form }: PaymentExecutionInput) =>
  asked.ownerDocument ? form.vehicle.vehicleOwnerDocument : '';

/** The form may still have a second card that is no longer used. */
const typedCards = ({ checkout, form }: PaymentExecutionInput) =>
  form.card.slice(0, checkout.selectedPaymentMethods.length);

export const cardsToEncrypt = (input: PaymentExecutionInput): CardToEncrypt[] =>
  input.checkout.tokenCardData.isUsingTokenizedCard
    ? [{ isUsingTokenizedCard: true, cvv: input.form.savedCard.cvv }]
    : typedCards(input).map(({ creditCardNumber, nameCreditCard, cvv, expirationDate }) => ({
        creditCard: onlyDigits(creditCardNumber),
        nameCreditCard: tidyName(nameCreditCard),
        cvv: onlyDigits(cvv),
        expirationDate,
      }));

type WithoutCard = Exclude<CheckoutPaymentMethod, 'CREDIT_CARD'>;

/** Where the form has the payer. */
const PAYERS: Record<WithoutCard, 'pix' | 'billet'> = { PIX: 'pix', BOLETO: 'billet', INSTALLMENT_BILLET: 'billet' };

const payerOf = (form: PaymentFormValues, method: WithoutCard) => {
  const { name, cpf } = form[PAYERS[method]];
  return { name: tidyName(name), cpf };
};

/** The payments in the order of the person's choice. Card payments include the encrypted cards. */
export const buildPayments = (input: PaymentExecutionInput, encrypted: EncryptedCard[]): PaymentEntry[] => {
  const { checkout, form, user } = input;
  return checkout.selectedPaymentMethods.map((paymentMethod, index) => {
    const payment =
      paymentMethod === 'CREDIT_CARD'
        ? cardPayment(input, index, encrypted[index]!)
        : {
            paymentInfos: { ...payerOf(form, paymentMethod), email: user.email || form.user.email },
            chargeAddress: paymentMethod === 'INSTALLMENT_BILLET' ? toChargeAddress(form.address[0]!) : null,
          };
    return Object.assign(payment, {
      paymentMethod,
      amount: checkout.totalByPaymentMethod[index]!,
      amountWithInterest: checkout.totalWithInterestByPaymentMethod[index]!,
      installments: checkout.installments[index]!,
      interestFee: checkout.interestFeeByPaymentMethod[index]!,
    });
  });
};

const cardPayment = (input: PaymentExecutionInput, index: number, encrypted: EncryptedCard) => {
  const { form, user, checkout } = input;
  const { isUsingTokenizedCard, selectedTokenizedCard, tokenizeCard } = checkout.tokenCardData;
  if (isUsingTokenizedCard) return savedCardPayment(encrypted, selectedTokenizedCard);

  const card = form.card[index]!;
  const { cpf, expirationDate } = card;
  const nameCreditCard = tidyName(card.nameCreditCard);
  const digits = onlyDigits(card.creditCardNumber);
  const cs = { bin: digits.slice(0, 6), last_four_digits: digits.slice(-4), validityDate: expirationDate };
  return {
    paymentInfos: { name: nameCreditCard, email: user.email || form.user.email, cpf },
    chargeAddress: toChargeAddress(form.address[index]!),
    cardData: {
      cs,
      enc_cardData: { ...encrypted.checkoutData, holderName: nameCreditCard },
      encryptedCard: encrypted.encryptedCard ?? '',
      card_token_data: tokenizeCard
        ? {
            tokenizeCard: {
              tokenizeCard,
              userPhone: user.phone,
              cardFirstSixDigits: cs.bin,
              cardLastDigits: cs.last_four_digits,
              cardBrand: findCreditCardFlag(digits),
            },
          }
        : {},
      nameCreditCard,
      cpf,
      expirationDate,
    },
  };
};

const UNKNOWN = 'N/A';

/** The back end already knows the card. So it only gets its own record of the card, and the security code. */
const savedCardPayment = ({ checkoutData }: EncryptedCard, cardData?: TokenizedCard) => ({
  paymentInfos: { name: UNKNOWN, email: UNKNOWN, cpf: UNKNOWN },
  chargeAddress: {
    cep: UNKNOWN,
    address: UNKNOWN,
    number: 0,
    neighborhood: UNKNOWN,
    city: UNKNOWN,
    state: UNKNOWN,
    complement: UNKNOWN,
  },
  cardData: {
    cs: { bin: UNKNOWN, last_four_digits: UNKNOWN, validityDate: UNKNOWN },
    enc_cardData: {
      encryptedCardNumber: UNKNOWN,
      encryptedExpiryMonth: UNKNOWN,
      encryptedExpiryYear: UNKNOWN,
      encryptedSecurityCode: checkoutData.encryptedSecurityCode,
      holderName: UNKNOWN,
    },
    encryptedCard: UNKNOWN,
    card_token_data: { isUsingTokenizedCard: true, cardData },
    nameCreditCard: UNKNOWN,
    cpf: UNKNOWN,
    expirationDate: UNKNOWN,
  },
});

const toChargeAddress = (typed: AddressValues): ChargeAddress => ({
  cep: typed.cep,
  address: typed.address,
  number: Number(onlyDigits(typed.addressNumber)),
  neighborhood: typed.addressNeighborhood,
  city: typed.addressCity,
  state: typed.addressState ?? '',
  complement: typed.addressComplement,
});

/** The name and e-mail for a record that has none. If the person wasn't asked for their name, the payer's name is used. */
export const typedIdentity = ({ form, checkout }: PaymentExecutionInput) => {
  const method = checkout.selectedPaymentMethods[0]!;
  const payer = method === 'CREDIT_CARD' ? form.card[0]!.nameCreditCard : payerOf(form, method).name;
  return { name: tidyName(form.user.name || payer), email: form.user.email.trim() };
};
