import { act, cleanup, screen } from '@testing-library/react-native';
import { useEffect } from 'react';

import { buildAssistenciaServicePayload } from '@/api/checkout/assistancePayload';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { WAITS } from '@/api/waits';
import { ENDINGS } from '@/components/loaders/useLoaderStage';
import { Button, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import type { CheckoutParams } from '@/navigation/routes';
import { type PaymentFormValues, usePaymentForm } from '@/screens/Checkout/form/paymentForm';
import { CheckoutProvider } from '@/screens/Checkout/order/CheckoutProvider';
import { type CheckoutFlow, STACK } from '@/screens/Checkout/order/flows';
import { usePaymentFormContext } from '@/screens/Checkout/order/PaymentContext';
import { chooseInstallments, choosePaymentMethods, splitTotal } from '@/screens/Checkout/state/choices';
import { useCurrentTariffValue } from '@/screens/Checkout/state/rates';
import { useStartCheckout } from '@/screens/Checkout/state/useStartCheckout';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';
import { formatAmount } from '@/utils/money';

import type { User } from '../backend/seed/seed';
import { backend } from './backend';
import { mountUnder, signIn } from './mount';

/**
 * Makes a payment take no longer than its requests. Tests don't have to read the result's texts or wait for lost answers.
 */
export const hurryPayments = () => {
  Object.assign(WAITS, { cardPage: 3000, order: 500, orders: 500, looks: [0, 10, 10], underWay: 0 });
  for (const ending of Object.values(ENDINGS)) ending.lasts = 0;
};

const CPF = '52998224725';
export const APPROVED = '4556 3600 0000 0115';

const cardOf = (creditCardNumber: string) => ({
  creditCardNumber,
  nameCreditCard: 'MARIA SOUZA',
  cpf: CPF,
  cvv: '123',
  expirationDate: '12/31',
});
const address = {
  cep: '01310100',
  address: 'Av. Paulista',
  addressNumber: '1578',
  addressComplement: '',
  addressNeighborhood: 'Bela Vista',
  addressCity: 'São Paulo',
  addressState: 'SP',
};
/** Others pay Pix and boletos for the person. */
const typed: Partial<PaymentFormValues> = {
  pix: { name: 'Caio Brandel', cpf: '12345678909' },
  billet: { name: 'Lina Corvale', cpf: '98765432100' },
  address: [address, address],
  card: [cardOf(APPROVED), cardOf('5198 6300 0000 0112')],
  savedCard: { cvv: '321' },
  vehicle: { vehicleOwnerDocument: CPF, userInputRenavam: '' },
  // Typed for an earlier order, when the account had none.
  user: { name: '', email: 'antes@exemplo.com.br' },
};

/** A checkout without its screens: the choices, the typed data, the total, and the button. */
const Checkout = ({ flow }: { flow: CheckoutFlow }) => {
  const { isBuilt } = useStartCheckout();
  return <CheckoutProvider flow={flow}>{isBuilt && <Pay />}</CheckoutProvider>;
};

let form: ReturnType<typeof usePaymentForm>;
const keepForm = (current: typeof form) => {
  form = current;
};

/** The typed data of the checkout that was opened last. */
export const typedForm = () => form;

const Pay = () => {
  const { processPayment, isPaying } = usePaymentFormContext();
  const { totalWithInterests } = useCheckout();
  const { isKnown } = useCurrentTariffValue();
  const ownForm = usePaymentForm();
  useEffect(() => keepForm(ownForm), [ownForm]);
  return (
    <>
      {isKnown && <Typography>{`Total ${formatAmount(totalWithInterests)}`}</Typography>}
      <Button text="Pagar" onPress={() => void processPayment()} />
      {isPaying && <Typography>Pagando</Typography>}
    </>
  );
};

export type Choice = {
  /** Who pays, if it matters. */
  who?: Partial<User>;
  plate?: string;
  /** The debits that the screen before has selected. Empty if the checkout chooses them itself. */
  selected?: number[];
  sale?: CheckoutParams;
  flow?: CheckoutFlow;
  methods?: CheckoutPaymentMethod[];
  installments?: number[];
  firstShare?: number;
  number?: string;
};

const LEADS_TO = ['TabOutlet', 'FinishPendingOrder', 'OrderDetail', 'CheckoutStack'] as const;

/** Opens a checkout that is ready for the payment. */
export const openCheckout = async ({
  who,
  plate = 'MUL4T04',
  selected = [],
  sale,
  flow = STACK,
  methods = ['PIX'],
  installments = [],
  firstShare,
  number,
}: Choice = {}) => {
  // Some tests open several checkouts, one after the other.
  await cleanup();
  await signIn({ plate, email: 'maria@exemplo.com.br', ...who });
  store.dispatch(updateCheckoutState({ debits: debitsOf(plate).filter(({ id }) => selected.includes(Number(id))) }));
  await mountUnder('RefactoredCheckout', <Checkout flow={flow} />, [...LEADS_TO], sale);
  await screen.findByText('Pagar');
  await act(async () => {
    store.dispatch(choosePaymentMethods(methods));
    installments.forEach((count, card) => store.dispatch(chooseInstallments(count, card)));
    if (firstShare) store.dispatch(splitTotal(firstShare));
    for (const [name, value] of Object.entries(typed)) form.setValue(name as 'pix', value as never);
    if (number) form.setValue('card.0.creditCardNumber', number);
  });
  await screen.findByText(/^Total R\$/);
};

export const orders = () =>
  Object.values(backend.db.orders)
    .flat()
    .filter(({ userId }) => userId);
export const debitsOf = (plate: string) => backend.db.debits[plate]!.debits_groups.flatMap(({ debits }) => debits);
export const posts = () =>
  backend.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/payment'));
export const card: Choice = { methods: ['CREDIT_CARD'], installments: [3] };

/** A plan of the 24-hour assistance. */
export const plan = buildAssistenciaServicePayload({
  itemDescription: 'Assistência 24 horas 100 km',
  price: 1690,
  formattedPrice: 'R$ 16,90',
});
