/*
 * Runs the checkout's list of debits against the fake backend and the real store. openCheckout
 * signs in, puts a selection into the store and mounts the screen. The tests then press what a
 * person would press, and check the texts, the selected ids in the store, or the calls of two
 * mocks. Those mocks take the place of the parent's setters, so pressing a button doesn't itself
 * move the screen on to the payment.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renew } from '@/api/queryClient';
import { useDebits } from '@/hooks/debits/useDebits';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { type CheckoutState, updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

import { CheckoutDebts } from './CheckoutDebts';

const setIsPaymentEnabled = jest.fn();
const setSelectedPaymentMethod = jest.fn();

/**
 * The state is written after signing in and before the mount, so the screen starts with that
 * selection. 'TabOutlet' is there for the tests that leave the checkout: they look for its name on
 * the screen.
 */
const openCheckout = async (plate: string, state: Partial<CheckoutState> = {}, isPaymentEnabled = false) => {
  await signIn({ plate });
  store.dispatch(updateCheckoutState(state));
  await mountUnder('RefactoredCheckout', <Checkout isPaymentEnabled={isPaymentEnabled} />, ['TabOutlet']);
};

/** The real screen sells nothing before the debits have loaded. */
const Checkout = ({ isPaymentEnabled }: { isPaymentEnabled: boolean }) => {
  const actions = { setIsPaymentEnabled, setSelectedPaymentMethod };
  return useDebits().isLoading ? null : <CheckoutDebts isPaymentEnabled={isPaymentEnabled} {...actions} />;
};

/**
 * Flattens the groups of a vehicle into one list, in the form in which the store holds selected
 * debits. The objects are the backend's own, so a change to them shows in its next answer.
 */
const debitsOf = (plate: string) => backend.db.debits[plate]!.debits_groups.flatMap(({ debits }) => debits);
/**
 * Reads the store anew on each call, so it gives the selection after the latest press.
 */
const selectedIds = () => store.getState().checkout.debits.map(({ id }) => id);

// The mocks are shared by all tests. Without this, the counts and arguments of an earlier test
// would still be there.
beforeEach(jest.clearAllMocks);

it('selects what has to be paid together, says so, and pays it', async () => {
  await openCheckout('ABC1D23');
  const licensing = await screen.findByRole('checkbox', { name: /^Licenciamento/ });
  const pay = screen.getByRole('button', { name: 'Pagar débitos' });
  expect(pay).toBeDisabled();
  expect(screen.getByText('Selecione ao menos um débito para realizar o pagamento')).toBeOnTheScreen();

  // One press on the licensing selects all four debits, since it can't be paid without the others.
  // The message explains that until it is dismissed.
  await fireEvent.press(licensing);
  expect(screen.getByText(/^Para licenciar seu veículo, é necessário/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Valeu, Tarvio'));
  expect(screen.queryByText(/^Para licenciar seu veículo, é necessário/)).toBeNull();
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(4);
  expect(screen.getByText('Subtotal')).toBeOnTheScreen();
  expect(screen.getByText('R$ 1.155,02')).toBeOnTheScreen();

  await fireEvent.press(screen.getByText('Pix'));
  expect(setSelectedPaymentMethod).toHaveBeenCalledWith('PIX');
  await fireEvent.press(pay);
  // The count covers everything since the test began, the press on Pix included. The prop itself
  // stays false, so the list can still be changed below.
  expect(setIsPaymentEnabled).toHaveBeenCalledTimes(2);

  // Without this debit, the licensing can't be paid. The fine can.
  await fireEvent.press(screen.getByText('4ª parcela'));
  // Debit 3 was pressed, and the licensing, which is debit 1, went with it. The subtotal falls
  // from R$ 1.155,02 to R$ 542,53.
  expect(selectedIds()).toEqual([2, 4]);
  expect(screen.getByText('R$ 542,53')).toBeOnTheScreen();
  expect(screen.getByText(/^O licenciamento ficou fora da seleção.*R\$\s542,53/)).toBeOnTheScreen();
});

it('holds the licensing back while nobody knows whether the vehicle is blocked', async () => {
  // Two failures are enough for the error message to appear. The request after "Tentar de novo"
  // then gets a proper answer.
  backend.faults.push({ method: 'GET', path: '/v2/vehicle/id/101/restrictions', status: 500, times: 2 });
  await openCheckout('ABC1D23', { debits: debitsOf('ABC1D23').filter(({ id }) => id === 1) });
  const licensing = await screen.findByRole('checkbox', { name: /^Licenciamento/ });
  const pay = screen.getByRole('button', { name: 'Pagar débitos' });
  expect(await screen.findByText(/^Não conseguimos consultar os bloqueios/)).toBeOnTheScreen();
  expect(licensing).toBeChecked();
  expect(pay).toBeDisabled();

  // A selected licensing can still be taken out while the blocks are unknown. Once it is out, it
  // can't be chosen again until the retry succeeds.
  await fireEvent.press(licensing);
  expect(licensing).toBeDisabled();
  await press('Tentar de novo');
  await waitFor(() => expect(licensing).toBeEnabled());
  await fireEvent.press(licensing);
  expect(pay).toBeEnabled();
});

// The single payment is debit 161. Choosing an instalment replaces it with 166 instead of adding
// to it, so the two are never paid together.
it('offers one payment or several as a choice', async () => {
  await openCheckout('IPV5A16');
  await fireEvent.press(await screen.findByRole('radio', { name: /^Cota única/ }));
  expect(selectedIds()).toEqual([161]);
  await fireEvent.press(screen.getByRole('checkbox', { name: /^5ª parcela/ }));
  expect(selectedIds()).toEqual([166]);
  expect(screen.getByText('Ou')).toBeOnTheScreen();
});

it('lets nobody pay what is being paid already', async () => {
  // The selection starts with all debits of the vehicle, including the one in process, which must
  // not stay checked.
  await openCheckout('PRC6C17', { debits: debitsOf('PRC6C17') });
  const inProcess = await screen.findByRole('checkbox', { name: /^Avançar o sinal/ });
  expect(inProcess).toBeDisabled();
  expect(inProcess).not.toBeChecked();
  // Pressing the text of the blocked row has to leave the subtotal as it is.
  await fireEvent.press(screen.getByText('Avançar o sinal vermelho'));
  expect(screen.getByText('Subtotal')).toBeOnTheScreen();
  expect(screen.getAllByText('R$ 130,16')).toHaveLength(3);

  // Changes the backend's data and then renews the query, as if the other payments had begun while
  // the screen was open.
  for (const debit of debitsOf('PRC6C17')) debit.inProcess = true;
  await act(() => renew(['vehicleDebits']));
  expect(await screen.findByText(/^Todos os débitos do seu veículo já estão em processamento/)).toBeOnTheScreen();
  expect(screen.queryByText(/^Selecione ao menos um débito/)).toBeNull();
});

it('lets go of the licensing when the vehicle turns out to be blocked', async () => {
  await openCheckout('ABC1D23', { debits: debitsOf('ABC1D23') });
  // Waits for the full sum of all four debits, so that the blocks arrive when the licensing is
  // already selected.
  await screen.findByText('R$ 1.155,02');
  const blocks = [{ type: 'JUDICIAL', title: 'Restrição judicial', description: '' }];
  await act(() => store.dispatch(requestRestrictionsSuccess(blocks)));

  // Only the licensing, debit 1, goes. The others don't depend on it, though it depends on them.
  expect(selectedIds()).toEqual([2, 3, 4]);
  expect(screen.getByRole('checkbox', { name: /^Licenciamento/ })).toBeDisabled();
  expect(screen.getByText('Para pagar seu licenciamento, você precisa desbloquear seu veículo.')).toBeOnTheScreen();

  expect(screen.getByText('Encontramos bloqueios para o veículo selecionado')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Fechar'));
  // Closing the message about the blocks leaves the checkout.
  expect(screen.getByText('TabOutlet')).toBeOnTheScreen();
});

it('tells of RENAINF fines that the licensing brought to light', async () => {
  await openCheckout('NOV9R20', { debits: debitsOf('NOV9R20') });
  await fireEvent.press(await screen.findByText('Ir para débitos'));
  expect(screen.getByText('TabOutlet')).toBeOnTheScreen();
});

it('greys the payment methods that can not pay what is selected, and says why', async () => {
  // The total is in cents: 58_369 is shown as R$ 583,69.
  await openCheckout('RNF3F13', { debits: debitsOf('RNF3F13'), total: 58_369 });
  expect(await screen.findByText(/^Multas Renainf só podem/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /^Boleto/ })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Pix' })).toBeEnabled();
  expect(screen.getAllByText('R$ 29,90')).toHaveLength(2);
  expect(screen.getByText('R$ 583,69')).toBeOnTheScreen();
});

it('leaves out what can not be paid in the app where the experiment says so', async () => {
  await setRemoteValues({ test_ab_debits_blocks_licensing: { test: true, value: 'hidden' } });
  // Debit 2 alone stays payable. Its row has to appear first, so that the absence of the others
  // isn't just a list that hasn't loaded.
  for (const debit of debitsOf('ABC1D23')) debit.isPayable = debit.id === 2;
  await openCheckout('ABC1D23');
  expect(await screen.findByText('3ª parcela')).toBeOnTheScreen();
  expect(screen.queryByText(/^(4ª parcela|Licenciamento|Multas)/)).toBeNull();
});

it('shows only the payment once that is open', async () => {
  // The last argument opens the payment from the start, which the mocked setter could not do.
  await openCheckout('ABC1D23', { debits: debitsOf('ABC1D23'), total: 115_502 }, true);
  await screen.findByText('3ª parcela');
  expect(screen.queryByText(/^(Pagar débitos|Meios de pagamento|Subtotal)$/)).toBeNull();
});

it('sells the digital document, or a service, in place of debits', async () => {
  await openCheckout('ABC1D23', { isDigitalDocument: true, total: 990 });
  // The pattern asks for four digits, so a name without a year fails. The year itself is left
  // open.
  expect(await screen.findByText(/^CRLV Digital \d{4}$/)).toBeOnTheScreen();
  expect(screen.getByText('R$ 9,90')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Pagar'));
  expect(setIsPaymentEnabled).toHaveBeenCalledWith(true);

  // Switches from the document to a service in the same mounted screen. This payload brings its
  // own heading and a price that is already formatted.
  const servicesPayload = { headerName: 'Assistência 24h', itemDescription: 'Plano anual', formattedPrice: 'R$ 99,00' };
  await act(() => store.dispatch(updateCheckoutState({ isDigitalDocument: false, servicesPayload } as never)));
  expect(screen.getByText('Assistência 24h')).toBeOnTheScreen();
  expect(screen.getByText('R$ 99,00')).toBeOnTheScreen();
});

it.each([true, false])(
  'sells the document of a vehicle that owes nothing, whether or not debits are shown: %s',
  async (show_debits) => {
    // Has to be changed before openCheckout, which loads the debits.
    backend.db.debits.LIV1A00!.show_debits = show_debits;
    await openCheckout('LIV1A00', { isDigitalDocument: true, total: 990 });
    const pay = await screen.findByRole('button', { name: 'Pagar' });
    // The button may be found while it is still disabled, and a press would then do nothing.
    await waitFor(() => expect(pay).toBeEnabled());
    await fireEvent.press(pay);
    expect(setIsPaymentEnabled).toHaveBeenCalledWith(true);
  },
);

it('sells no document before it knows of which year that is', async () => {
  // One failure is enough for the retry button to appear in place of the document. After the press
  // the request succeeds, and the name has its year.
  backend.faults.push({ method: 'GET', path: '/v3/vehicle/*', status: 500, times: 1 });
  await openCheckout('LIV1A00', { isDigitalDocument: true, total: 990 });
  await fireEvent.press(await screen.findByText('Tentar de novo'));
  expect(await screen.findByText(/^CRLV Digital \d{4}$/)).toBeOnTheScreen();
});
