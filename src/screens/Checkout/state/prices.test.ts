import type { CheckoutItem, CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import type { AvailableService } from '@/api/services/vehicleServices';

import { pricesOf } from './prices';

const licensing = { debitType: 'LICENCIAMENTO', amount: 16_022 } as CheckoutItem;
const fine = { debitType: 'MULTA', amount: 13_016 } as CheckoutItem;
const inProcess = { ...fine, inProcess: true };
const services = { licenseService: { fee: { label: '', value: 3990 } } as AvailableService };
const rules = [
  { installment: 1, interests: 6 },
  { installment: 3, interests: 11.5 },
  { installment: 12, interests: 30.87 },
];
const CARD: CheckoutPaymentMethod = 'CREDIT_CARD';

type Case = {
  methods: CheckoutPaymentMethod[];
  items?: CheckoutItem[];
  installments?: number[];
  share?: number;
  tariff?: number;
};

it.each<[string, Case, object]>([
  [
    'the licensing’s own fee before a way to pay is chosen',
    { methods: [] },
    { total: 33_028, serviceFee: 3990, installments: [0] },
  ],
  [
    'the fee of the way to pay in its place',
    { methods: ['PIX'], tariff: 500 },
    { total: 29_538, totalWithInterests: 29_538, serviceFee: 500 },
  ],
  ['nothing that is being paid already', { methods: ['PIX'], items: [fine, inProcess] }, { total: 13_016 }],
  [
    'a card without interest until its instalments are chosen',
    { methods: [CARD], installments: [0] },
    { totalWithInterests: 29_038 },
  ],
  [
    'interest once on the whole amount, fee included, cut to the centavo',
    { methods: [CARD], installments: [3], tariff: 3990 },
    { total: 33_028, totalWithInterests: 36_826, interestFeeByPaymentMethod: [0.115] },
  ],
  [
    'each card’s own interest',
    { methods: [CARD, CARD], installments: [3, 12], share: 10_000 },
    {
      totalByPaymentMethod: [10_000, 19_038],
      totalWithInterestByPaymentMethod: [11_150, 24_915],
      totalWithInterests: 36_065,
      interestFeeByPaymentMethod: [0.115, 0.3087],
    },
  ],
  [
    'at least one real for the second card',
    { methods: [CARD, CARD], share: 99_999 },
    { totalByPaymentMethod: [28_938, 100] },
  ],
  [
    'at least one real for the first card',
    { methods: [CARD, CARD], share: 0 },
    { totalByPaymentMethod: [100, 28_938] },
  ],
  [
    'no instalments that aren’t offered any more',
    { methods: [CARD], installments: [10] },
    { installments: [0], totalWithInterests: 29_038 },
  ],
  [
    'no instalments of a Pix',
    { methods: ['PIX'], installments: [3] },
    { installments: [0], interestFeeByPaymentMethod: [0] },
  ],
])('charges %s', (_, { methods, items = [licensing, fine], installments = [], share, tariff = 0 }, expected) => {
  const choice = {
    debits: items,
    deeplinkInfos: null,
    selectedPaymentMethods: methods,
    totalByPaymentMethod: share === undefined ? [] : [share],
    installments,
  };
  const prices = pricesOf(choice, { tariff, services, rules });
  expect(prices).toMatchObject(expected);
  // If the prices are calculated again from the result, they stay the same.
  expect(pricesOf({ ...choice, ...prices }, { tariff, services, rules })).toEqual(prices);
});
