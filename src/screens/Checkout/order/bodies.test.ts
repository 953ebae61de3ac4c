import type { CheckoutItem, CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { emptyVehicle } from '@/api/vehicle/vehicleRecord';
import { checkoutInitialState, type CheckoutState } from '@/store/checkout/checkout';

import type { EncryptedCard } from '../card/cardMessages';
import type { PaymentFormValues } from '../form/paymentForm';
import { buildOldCheckoutPayload } from './olderOrderBody';
import { buildCheckoutPayload } from './orderBody';
import { buildPayments, cardsToEncrypt, type PaymentExecutionInput } from './payments';

const fine = {
  id: '4',
  amount: 13_016,
  description: '',
  label: 'Multa',
  type: 'MULTA',
  debitType: 'MULTA',
  ano_exercicio: '2026',
  guia: 'G',
  ait: 'A',
  receita: 'DETRAN',
} as CheckoutItem;

const typedAddress = {
  cep: '01310100',
  address: 'Av. Paulista',
  addressNumber: '1578',
  addressComplement: 'ap. 3',
  addressNeighborhood: 'Bela Vista',
  addressCity: 'São Paulo',
  addressState: 'SP',
};
const typedCard = {
  creditCardNumber: '4556 3600 0000 0115',
  nameCreditCard: 'JOAO PRADO',
  cpf: '11144477735',
  cvv: '987',
  expirationDate: '12/31',
};
const encrypted: EncryptedCard = {
  checkoutData: {
    encryptedCardNumber: 'n',
    encryptedSecurityCode: 's',
    encryptedExpiryMonth: 'm',
    encryptedExpiryYear: 'y',
  },
  encryptedCard: 'p',
};

const inputOf = (
  selectedPaymentMethods: CheckoutPaymentMethod[],
  amounts: Partial<CheckoutState>,
  isInSteps = true,
): PaymentExecutionInput => ({
  isInSteps,
  checkout: {
    ...checkoutInitialState,
    debits: [fine, { ...fine, id: 5, inProcess: true }],
    debit_batch_id: 7,
    serviceFee: 100,
    cybersourceSessionId: 'cyber',
    selectedPaymentMethods,
    ...amounts,
  },
  vehicle: { ...emptyVehicle, id: 101, licensePlate: 'ABC1D23', renavam: '10', uf: 'SP', ownerCpf: '1' },
  user: { name: 'Maria Souza', phone: '11987654321', cpf: '52998224725' },
  asked: { ownerDocument: true, renavam: false },
  form: {
    pix: { name: 'Maria', cpf: '52998224725' },
    billet: { name: '', cpf: '' },
    address: [typedAddress, { ...typedAddress, addressNumber: 's/n' }],
    card: [typedCard, { ...typedCard, nameCreditCard: 'JOSE LIMA' }],
    vehicle: { vehicleOwnerDocument: '52998224725', userInputRenavam: '999' },
    user: { name: '', email: 'maria@exemplo.com.br' },
  } as PaymentFormValues,
});

const oneCard = inputOf(['CREDIT_CARD'], {
  totalByPaymentMethod: [1990],
  totalWithInterestByPaymentMethod: [2109],
  installments: [3],
  interestFeeByPaymentMethod: [0.06],
});
const written = (body: unknown) => JSON.parse(JSON.stringify(body)) as Record<string, unknown>;

it('writes an order by card for the newer address', async () => {
  // The form has an empty second card, which no gateway would encrypt.
  expect(cardsToEncrypt(oneCard)).toHaveLength(1);
  const body = written(await buildCheckoutPayload(oneCard, buildPayments(oneCard, [encrypted])));
  const fields = {
    installment: 3,
    creditCard: '',
    nameCreditCard: 'JOAO PRADO',
    cpf: '11144477735',
    cvv: '',
    expirationDate: '12/31',
  };
  const address = {
    zipcode: '01310100',
    street: 'Av. Paulista',
    number: 1578,
    neighborhood: 'Bela Vista',
    city: 'São Paulo',
    state: 'SP',
    complement: 'ap. 3',
  };
  expect(body).toEqual({
    cart: {
      totalAmount: 2109,
      discountAmount: 0,
      serviceFee: 100,
      shippingFee: 0,
      shippingAddress: address,
      items: [
        {
          id: 4,
          amount: 13_016,
          description: '',
          label: 'Multa',
          type: 'MULTA',
          metadata: { guide: 'G', ait: 'A', receita: 'DETRAN', exercise_year: 2026, debit_type: 'MULTA' },
        },
      ],
    },
    extraInfo: { debitBatchId: 7, paymentChannel: 'APP', deviceId: expect.any(String), sessionId: '' },
    payment: {
      paymentMethod: 'CARTAO',
      card: {
        pg_cardData: { encryptedCard: 'p' },
        enc_cardData: { ...encrypted.checkoutData, holderName: 'JOAO PRADO' },
        cs: { bin: '455636', last_four_digits: '0115', validityDate: '12/31' },
        cardData: { valueCreditCardWithInterests: 21.09, valueCreditCard: 19.9, ...fields },
        valueCreditCardWithInterests: 2109,
        valueCreditCard: 1990,
        ...fields,
        card_token_data: { cardData: {} },
      },
      transactionTotal: 2109,
      interestFee: 0.06,
      installments: 3,
      payer: { name: 'JOAO PRADO', document: '11144477735' },
      chargeAddress: address,
      cybersourceSessionId: 'cyber',
    },
    user: { name: 'Maria Souza', email: 'maria@exemplo.com.br', phone: '11987654321', document: '52998224725' },
    vehicle: {
      id: 101,
      licensePlate: 'ABC1D23',
      renavam: '10',
      state: 'SP',
      brand: '',
      category: '',
      model: '',
      ownerDocument: '52998224725',
    },
  });
});

it('names no owner of the vehicle who was asked for another order', async () => {
  const input = { ...oneCard, asked: { ownerDocument: false, renavam: false } };
  const entries = buildPayments(input, [encrypted]);
  expect((await buildCheckoutPayload(input, entries)).vehicle.ownerDocument).toBe('');
  expect((await buildOldCheckoutPayload(input, entries[0]!)).car.cpf).toBe('1');
});

it('writes two cards with the totals in reais, each with what is its own', async () => {
  const input = inputOf(['CREDIT_CARD', 'CREDIT_CARD'], {
    totalByPaymentMethod: [1000, 990],
    totalWithInterestByPaymentMethod: [1115, 1252],
    installments: [3, 10],
    interestFeeByPaymentMethod: [0.115, 0.265],
  });
  const { payments, cart } = written(await buildCheckoutPayload(input, buildPayments(input, [encrypted, encrypted])));
  expect(cart).toMatchObject({ totalAmount: 2367 });
  expect(payments).toMatchObject([
    { transactionTotal: 11.15, interestFee: 0.115, installments: 3, payer: { name: 'JOAO PRADO' } },
    {
      transactionTotal: 12.52,
      interestFee: 0.265,
      installments: 10,
      payer: { name: 'JOSE LIMA' },
      chargeAddress: { number: 0 },
    },
  ]);
  expect(JSON.stringify(payments)).not.toContain('card_token_data');
});

it('writes the oldest body, with the instalments as each checkout does', async () => {
  const [entry] = buildPayments(oneCard, [encrypted]);
  const body = written(await buildOldCheckoutPayload(oneCard, entry!));
  expect(body).toMatchObject({
    payment_method_id: 'CreditCard',
    transaction_amount: 21.09,
    no_interests_transaction_amount: 19.9,
    debit_batch_id: 7,
    validate_cpf_flag: true,
    installments: 3,
    payer: { email: 'maria@exemplo.com.br', first_name: 'JOAO', last_name: 'PRADO' },
    additional_info: {
      items: [{ id: '4', description: 'N/A' }],
      shipping_address: { cep: '01310100', addressNumber: 1578 },
      charge_address: { cep: '01310100', number: 1578 },
    },
    car: { id: 101, placa: 'ABC1D23', cpf: '52998224725', veiculo_uf: 'SP' },
    card_data: { valueCreditCard: 19.9, valueCreditCardWithInterests: 21.09, creditCard: '', cvv: '' },
  });
  expect(body).not.toHaveProperty('description');
  expect(written(await buildOldCheckoutPayload({ ...oneCard, isInSteps: false }, entry!)).installments).toEqual([3]);

  const pix = inputOf(['PIX'], {
    totalByPaymentMethod: [1990],
    totalWithInterestByPaymentMethod: [1990],
    interestFeeByPaymentMethod: [0],
  });
  const pixBody = written(await buildOldCheckoutPayload(pix, buildPayments(pix, [])[0]!));
  expect(pixBody).toMatchObject({ description: 'Generating PIX payment', transaction_amount: 19.9 });
  expect(pixBody.additional_info).toMatchObject({ shipping_address: {}, charge_address: null });
  expect(Object.keys(pixBody).join()).not.toMatch(/card|cyber/i);
});
