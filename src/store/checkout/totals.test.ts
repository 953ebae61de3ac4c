import { setRemoteValues } from '@test/remoteValues';

import type { CheckoutItem, DeeplinkInfos, ServicesPayload } from '@/api/checkout/checkoutRecords';
import type { AvailableService } from '@/api/services/vehicleServices';

import { formatInstallments, getInstallmentsTextPieces } from './installmentTexts';
import { calculateTotals } from './totals';

const item = (amount: number | string, rest: Partial<CheckoutItem> = {}) =>
  ({ debitType: 'MULTA', amount, ...rest }) as CheckoutItem;
const licensing = (rest?: Partial<CheckoutItem>) => item(16_022, { debitType: 'LICENCIAMENTO', ...rest });
const renainf = item(13_016, { isRenainfError: true });
const renainfService = { fee: { label: 'Tarifa', value: 2990 } } as AvailableService;
const services = { renainfService };
const fee = 3990;

it.each<[string, CheckoutItem[], Parameters<typeof calculateTotals>[1], [number, number, number]]>([
  ['nothing', [], { fee, services }, [0, 0, 0]],
  ['debits without a fee', [item(41_237), item('13016')], { fee, services }, [54_253, 54_253, 0]],
  ['no debit in process', [item(41_237), item(13_016, { inProcess: true })], {}, [41_237, 41_237, 0]],
  ['the licensing with its fee', [licensing(), item(13_016)], { fee, services }, [33_028, 33_028, 3990]],
  ['the licensing fee once, with a RENAINF fine', [renainf, licensing()], { fee, services }, [33_028, 33_028, 3990]],
  ['a RENAINF fine with its fee', [renainf], { fee, services }, [16_006, 16_006, 2990]],
  ['a RENAINF fine where there is no such service', [renainf], { fee }, [13_016, 13_016, 0]],
  ['the licensing with a fee of its payment method', [licensing()], { fee, feeOverride: 500 }, [16_522, 16_522, 500]],
  ['the licensing of a method without fee', [licensing()], { fee, feeOverride: 0 }, [16_022, 16_022, 0]],
  ['other debits with a fee of their method', [item(1000)], { feeOverride: 500 }, [1500, 1000, 500]],
  ['the document', [item(990)], { isDigitalDocument: true, fee: 990 }, [990, 990, 0]],
  ['a service', [item(1)], { servicesPayload: { price: 2490 } as ServicesPayload }, [2490, 2490, 0]],
  ['a link', [], { deeplinkInfos: { price: { subtotal: 1, total: 700 } } as DeeplinkInfos }, [700, 700, 0]],
])('adds up %s', (_, items, sale, [total, totalWithInterests, serviceFee]) => {
  expect(calculateTotals(items, sale)).toEqual({ total, totalWithInterests, serviceFee });
});

it('charges no fee where the experiment took it away', async () => {
  await setRemoteValues({ test_ab_tariff_removal_layout: true });
  expect(calculateTotals([licensing()], { fee }).total).toBe(16_022);
  expect(calculateTotals([renainf], { services }).total).toBe(13_016);
});

it('writes the instalments of an amount', () => {
  const rules = [
    { installment: 1, interests: 0 },
    { installment: 12, interests: 10 },
  ];
  expect(formatInstallments(rules, 49_822)).toBe('12x de R$ 45,67');
  expect(formatInstallments(rules, 49_822, 'lowest')).toBe('1x de R$ 498,22');
  expect(getInstallmentsTextPieces(rules, 49_822)).toEqual(['12x de ', '45,67']);
  expect(getInstallmentsTextPieces([], 49_822)).toBe('');
});
