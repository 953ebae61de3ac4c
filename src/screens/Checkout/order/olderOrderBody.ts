/*
 * Puts one payment and the checkout around it into the flat body that the oldest order address
 * takes. The method's ids, the payer, the items and the car are merged into one object, and the
 * card's fields join them if the entry has card data. The amounts arrive in centavos and are
 * converted here. The device's id is the one thing waited for, and it comes last, so the rest is
 * read from the input before that wait.
 */
import { getSessionID } from '@/api/checkout/antiFraud';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { productAnalytics } from '@/platform/analyticsServices';
import { getFirstAndLastNameByCompleteName } from '@/utils/names';

import { notInProcess, toReais } from './orderBody';
import { ownerDocumentOf, type PaymentEntry, type PaymentExecutionInput } from './payments';

/**
 * The entries are spread into the body, so their keys are field names that the service reads. A
 * card is sent without a description.
 */
const METHODS: Record<CheckoutPaymentMethod, { payment_method_id: string; description?: string }> = {
  CREDIT_CARD: { payment_method_id: 'CreditCard' },
  PIX: { payment_method_id: 'PIX', description: 'Generating PIX payment' },
  BOLETO: { payment_method_id: 'bolbradesco', description: 'generating from boleto' },
  INSTALLMENT_BILLET: { payment_method_id: 'BOLETO_PARCELADO', description: 'Generating from boleto flex' },
};

/** The order's body for the oldest address. It has one payment, no saved card, and amounts in reais. */
export const buildOldCheckoutPayload = async (input: PaymentExecutionInput, entry: PaymentEntry) => {
  const { checkout, user, asked, isInSteps } = input;
  const { paymentInfos, chargeAddress, cardData } = entry;
  const { firstName, lastName } = getFirstAndLastNameByCompleteName(paymentInfos.name);

  // 91_233 centavos go out as 912.33. Twelve instalments go out as 12 from the checkout in steps,
  // but as [12] from the one on one page. The card's number and security code stay empty, because
  // the card travels in its encrypted fields.
  return {
    ...METHODS[entry.paymentMethod],
    cs: cardData?.cs ?? { bin: '', last_four_digits: '', validityDate: '' },
    no_interests_transaction_amount: cardData ? toReais(entry.amount) : 0,
    transaction_amount: toReais(entry.amountWithInterest),
    debit_batch_id: checkout.debit_batch_id,
    validate_cpf_flag: asked.ownerDocument,
    payer: {
      email: paymentInfos.email,
      first_name: firstName,
      last_name: lastName,
      identification: { type: 'CPF', number: paymentInfos.cpf },
    },
    additional_info: {
      items: itemsOf(input),
      shipping_address: chargeAddress
        ? {
            cep: chargeAddress.cep,
            address: chargeAddress.address,
            addressNumber: chargeAddress.number,
            addressComplement: chargeAddress.complement,
            addressNeighborhood: chargeAddress.neighborhood,
            addressCity: chargeAddress.city,
            addressState: chargeAddress.state,
          }
        : {},
      charge_address: chargeAddress,
    },
    installments: isInSteps ? entry.installments : [entry.installments],
    user,
    car: getCheckoutCarData(input),
    ...(cardData && {
      pg_cardData: { encryptedCard: cardData.encryptedCard },
      enc_cardData: cardData.enc_cardData,
      card_data: {
        valueCreditCardWithInterests: toReais(entry.amountWithInterest),
        valueCreditCard: toReais(entry.amount),
        installment: entry.installments,
        creditCard: '',
        nameCreditCard: cardData.nameCreditCard,
        cpf: cardData.cpf,
        cvv: '',
        expirationDate: cardData.expirationDate,
      },
      cybersourceSessionId: checkout.cybersourceSessionId,
    }),
    sessionID: getSessionID(),
    deviceId: await productAnalytics.getDeviceId(),
  };
};

const itemsOf = ({ checkout, vehicle }: PaymentExecutionInput) => {
  const { deeplinkInfos, debits } = checkout;
  // A deeplink's own list replaces the debits entirely, even if it is empty, since `??` gives way
  // just to null and undefined.
  const items: { description?: string }[] = deeplinkInfos?.additional_info ?? notInProcess(debits);
  // If no plate was asked for, `undefined` also overwrites a plate that the item brought along,
  // and JSON then leaves the field out.
  const plate = deeplinkInfos?.isPlateInputRequired ? vehicle.licensePlate : undefined;
  // Copies, so that the checkout's own items stay unchanged.
  return items.map((item) => Object.assign({}, item, { description: item.description || 'N/A', plate }));
};

const getCheckoutCarData = (input: PaymentExecutionInput) => {
  const { vehicle, form, asked, checkout } = input;
  // A deeplink that needs no vehicle takes the owner from the vehicle's record. In other cases the
  // document from the form wins, and an empty one falls back to that record, which
  // `buildCheckoutPayload` doesn't do.
  const isOwnerKnown = checkout.deeplinkInfos && !checkout.deeplinkInfos.isVehicleRequired;
  return {
    id: vehicle.id,
    placa: vehicle.licensePlate,
    renavam: vehicle.renavam,
    cpf: (!isOwnerKnown && ownerDocumentOf(input)) || vehicle.ownerCpf,
    veiculo_uf: vehicle.uf,
    info_webza: { modelo: vehicle.model, marca: vehicle.brand, categoria: vehicle.tipo },
    userInputRenavam: asked.renavam ? form.vehicle.userInputRenavam : undefined,
  };
};
