import type { CheckoutItem, ServicesPayload } from '@/api/checkout/checkoutRecords';
import { type Debit, type DebitsDTO, loadingDebits } from '@/api/debits/debits';
import type { AvailableService } from '@/api/services/vehicleServices';

import { buildCheckoutState, type CheckoutBuildInput } from './buildCheckoutState';

const debit = (id: number, rest: Partial<Debit> = {}) =>
  ({ id, debitType: 'MULTA', isPayable: true, amount: 100, debits_batch_id: 7, ...rest }) as Debit;

const vehicle = [
  debit(1, { debitType: 'LICENCIAMENTO', dependencies: [2, 4] }),
  debit(2, { debitType: 'IPVA' }),
  debit(3),
  debit(4, { inProcess: true }),
];
const selected = (...ids: number[]) => ids.map((id) => vehicle.find((one) => one.id === id)!);
const build = (input: Partial<CheckoutBuildInput>) =>
  buildCheckoutState({
    checkoutType: 'DEBITS',
    checkoutDebits: [],
    debits: { ...loadingDebits, debits: vehicle, debit_batch_id: 7 } as DebitsDTO,
    isLicensingBlocked: false,
    ecrlvService: { fee: { label: '', value: 990 } } as AvailableService,
    year: 2025,
    ...input,
  });

it.each<[string, Partial<CheckoutBuildInput>, number[]]>([
  ['the licensing with what it needs', {}, [1, 2]],
  ['all that can be paid of a blocked vehicle', { isLicensingBlocked: true }, [2, 3]],
  ['what was selected before, but for what is being paid', { checkoutDebits: selected(3, 4) }, [3]],
  ['nothing selected from an earlier answer', { checkoutDebits: [debit(3, { debits_batch_id: 6 })] }, [1, 2]],
  [
    'no licensing that was selected before the vehicle was blocked',
    { checkoutDebits: selected(1, 2), isLicensingBlocked: true },
    [2],
  ],
  ['its own rule where nothing is left of a selection', { checkoutDebits: selected(4) }, [1, 2]],
])('begins with %s', (_, input, ids) => expect(build(input).debits.map(({ id }) => id)).toEqual(ids));

it('sells the document and services as items without an id', () => {
  const document = build({ checkoutType: 'ECRLV', disabledPaymentMethods: ['PIX', 'BOLETO'] });
  expect(document).toMatchObject({
    isDigitalDocument: true,
    availablePaymentMethods: ['CREDIT_CARD', 'INSTALLMENT_BILLET'],
    debits: [{ description: 'CRLV DIGITAL [2025]', amount: 990, debitType: 'ECRLV' }],
  });

  const servicesPayload = { description: 'Assistência 100km', price: 1690 } as ServicesPayload;
  const item: Partial<CheckoutItem> = { description: 'Assistência 100km', amount: 1690, debitType: 'SERVICE' };
  expect(build({ checkoutType: 'SERVICE', servicesPayload }).debits).toEqual([expect.objectContaining(item)]);
  expect(build({ checkoutType: 'ASSIST', servicesPayload }).debits).toEqual([expect.objectContaining(item)]);
  expect(build({ checkoutType: 'ASSIST' }).debits).toEqual([]);
});
