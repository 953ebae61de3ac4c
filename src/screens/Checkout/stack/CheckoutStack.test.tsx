/*
 * Walks the checkout from step to step as a person would, by visible texts and labels, against a
 * test backend. A test changes `backend.db`, queues answers in `backend.faults` or passes
 * experiments, opens the checkout, and then reads the result from the screen and from the orders
 * that the backend holds. Steps that are covered by a later one stay mounted, so several helpers
 * take the last match of a text or label. Amounts in the backend are whole cents: 115_502 there is
 * R$ 1.155,02 on the screen.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { hurryPayments } from '@test/checkout';
import { mount, mountOverTabs, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renew } from '@/api/queryClient';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

const CPF = '52998224725';
/**
 * Orders paid with this number go through, and the summary shows it as 'Visa **** 0115'. The
 * number that ends in 0222 further down is the refused one.
 */
const APPROVED = '4556 3600 0000 0115';

/**
 * The experiments and the session have to be in place before the mount, so that the first render
 * already sees them. The wait at the end is for the title only: the debits may still be loading,
 * so tests wait for a checkbox or for the store themselves. It suits orders of debits, because an
 * order of the document never shows this title.
 */
const openCheckout = async (plate: string, experiments: object = {}) => {
  await setRemoteValues({ ...experiments });
  await signIn({ plate, email: 'maria@exemplo.com.br' });
  await mountOverTabs('CheckoutStack');
  await screen.findByText('Selecione o que deseja pagar');
};
/** The current step is over the others, so its field is the last one. */
const type = (label: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getAllByLabelText(label).at(-1)!, text);
/**
 * Waits until there is at least one such button, then presses the last one, which belongs to the
 * step on top. It doesn't check that the step really changes, so it also serves to submit an
 * incomplete form.
 */
const goOn = async () => fireEvent.press((await screen.findAllByRole('button', { name: 'Continuar' })).at(-1)!);
/**
 * Flattens the lists of orders into one and drops those without a `userId`, so that tests can
 * count or compare just the orders that belong to a user.
 */
const orders = () =>
  Object.values(backend.db.orders)
    .flat()
    .filter(({ userId }) => userId);

/**
 * Needs the card's form on the screen already, because `type` doesn't wait for a field. The postal
 * code makes the form look up the address, so the house number is typed only once the city has
 * arrived. The label 'Número' matches as a whole text and therefore not 'Número do cartão'.
 */
const typeCard = async (number: string) => {
  await type('Número do cartão', number);
  await type('Data de validade', '1231');
  await type('CVV', '123');
  await type('Nome do titular', 'MARIA SOUZA');
  await type('CPF do titular do cartão', CPF);
  await type('CEP', '01310100');
  await waitFor(() => expect(screen.getAllByLabelText('Cidade').at(-1)).toHaveDisplayValue('São Paulo'));
  await type('Número', '1578');
};

beforeEach(hurryPayments);

/**
 * Looks once and doesn't wait, so the text must be there by the time of the call. Where it comes
 * later, the tests await a `findBy` query first.
 */
const shown = (text: string | RegExp) => expect(screen.getAllByText(text).at(-1)).toBeOnTheScreen();

it('pays by Pix, from the debits to the code', async () => {
  await openCheckout('ABC1D23');
  await goOn();
  await press(/^Pix/);
  await goOn();
  // Nothing has been typed yet, so going on must stay on this form and mark its three required
  // fields: the name, the payer's CPF and the CPF/CNPJ. They are filled in right below.
  expect(await screen.findAllByText('Esse campo é obrigatório')).toHaveLength(3);
  await type('Nome completo', 'Maria Souza');
  await type('Seu CPF', CPF);
  await type(/^CPF\/CNPJ/, CPF);
  await goOn();
  await press('Gerar o PIX');
  await screen.findByText('Recebemos o seu pedido');
  expect(orders()).toEqual([expect.objectContaining({ total_price: 115_502, payment_method: 'PIX' })]);
  expect(screen.getByText(/^Pague os R\$ 1\.155,02 via/)).toBeOnTheScreen();

  await press('Copiar código PIX');
  await press('Copiado!');
  await press('Fechar');
  expect((await screen.findAllByText('Em processamento')).length).toBeGreaterThan(0);
});

it('selects what has to be paid together, and says so', async () => {
  await openCheckout('ABC1D23');
  // All debits start selected. Taking out this instalment, which the licensing depends on, has to
  // take out the licensing as well.
  await press(/^3ª parcela/, 'checkbox');
  shown('Esse débito é necessário para licenciar seu veículo. Por isso, o licenciamento saiu da seleção.');
  await fireEvent.press(screen.getAllByLabelText('Fechar').at(-1)!);
  expect(screen.getByRole('checkbox', { name: /^Licenciamento/ })).not.toBeChecked();

  // With the instalment, the licensing and now this debit out of the selection, there must be no
  // way to go on. Ticking the licensing then brings back what it requires, and the total is R$
  // 1.155,02 again, the same as for the untouched selection in the Pix test.
  await press(/^Estacionar/, 'checkbox');
  expect(screen.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await press(/^Licenciamento/, 'checkbox');
  shown('Já selecionamos os débitos obrigatórios para você licenciar seu veículo.');
  await fireEvent.press(screen.getAllByLabelText('Fechar').at(-1)!);
  expect(screen.getByRole('button', { name: 'Total R$ 1.155,02, ver resumo' })).toBeOnTheScreen();

  await press(/^Ver detalhes: Estacionar/);
  expect(await screen.findByText('Data / Hora da infração')).toBeOnTheScreen();
});

it('says so where the licensing gives way to another debit', async () => {
  await openCheckout('IPV5A16');
  // The licensing has to be seen ticked first, otherwise the last check of this test would also
  // pass if it had never been selected.
  expect(await screen.findByRole('checkbox', { name: /^Licenciamento/ })).toBeChecked();
  await press(/^1ª parcela/, 'checkbox');
  shown(/^Tiramos o licenciamento da seleção/);
  expect(screen.getByRole('checkbox', { name: /^Licenciamento/ })).not.toBeChecked();
});

it('says beforehand that a licensing brings no document, or has to wait', async () => {
  // Set before the checkout opens, because the note depends on the vehicle's state. The licensing
  // stays payable here, while for the second vehicle it has no checkbox at all.
  backend.db.vehicles[101]!.uf = 'RJ';
  await openCheckout('ABC1D23');
  expect(await screen.findByText(/^O Documento para esse veículo não é emitido/)).toBeOnTheScreen();
  expect(screen.getByRole('checkbox', { name: /^Licenciamento/ })).toBeChecked();

  await openCheckout('BLQ2B02');
  expect(await screen.findByText(/^Para pagar seu licenciamento/)).toBeOnTheScreen();
  expect(screen.queryByRole('checkbox', { name: /^Licenciamento/ })).toBeNull();
});

it('shows a selection that is fixed as it is', async () => {
  await openCheckout('ABC1D23');
  // The store gets the debits after the title is on the screen. Slicing the list earlier could fix
  // a selection with too few of them.
  await waitFor(() => expect(store.getState().checkout.debits).toHaveLength(4));
  const { debits } = store.getState().checkout;
  // Keeps the first three of the four debits and marks the selection as fixed. From then on there
  // are no checkboxes, and the fourth debit, 'Estacionar', isn't listed at all instead of being
  // shown unticked.
  await act(() => store.dispatch(updateCheckoutState({ fromCta: true, debits: debits.slice(0, 3) })));
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(screen.queryByText(/^Estacionar/)).toBeNull();
  expect(screen.getByText('Documento do veículo (CRLV digital)')).toBeOnTheScreen();
});

it('offers no way to pay that one of the debits forbids, and says why', async () => {
  await openCheckout('RNF3F13', { test_ab_two_credit_cards: 'test' });
  await goOn();
  expect(await screen.findByText(/^Multas Renainf só podem/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /^Boleto/ })).toBeDisabled();
  expect(screen.getByRole('button', { name: /^2 Cartões/ })).toBeEnabled();
});

it('splits the order between two cards, and forgets all of it where another way is chosen', async () => {
  await openCheckout('MUL4T04', { test_ab_two_credit_cards: 'test' });
  await goOn();
  await press(/^2 Cartões/);
  // Below the minimum of R$ 1,00 for each card, so the form must refuse to go on although the
  // card's data is complete.
  await type('Valor', 'R$ 0,50');
  await typeCard(APPROVED);
  await goOn();
  shown('Cada cartão precisa pagar ao menos R$ 1,00');
  // More than the whole order. The form must cut it down so that the second card still pays its
  // minimum, which is why that card's amount is R$ 1,00 and can't be edited.
  await type('Valor', 'R$ 5000,00');
  await goOn();
  await press(/^12x de R\$/, 'radio');
  await press('Escolher');
  expect(await screen.findByDisplayValue('R$ 1,00')).toBeDisabled();
  await typeCard('5198 6300 0000 0112');
  await goOn();
  await press(/^1x de R\$ 1,06/, 'radio');
  await press('Escolher');
  await screen.findByText('2 Cartões');
  shown('Visa **** 0115');
  shown('Mastercard **** 0112');
  // The total of both cards with interest. The second card pays R$ 1,06 of it for its R$ 1,00,
  // which leaves R$ 1.192,65 for the twelve instalments of the first.
  shown('R$ 1.193,71');

  await fireEvent.press(screen.getByRole('link', { name: /^Alterar: Cartão de crédito/ }));
  await press(/^Pix/);
  await type('Nome completo', 'Maria Souza');
  await type('Seu CPF', CPF);
  await goOn();
  await screen.findByText('Gerar o PIX');
  // The same order by Pix costs no interest. If something of the split were left over, the old
  // total of R$ 1.193,71 would still be on one of the mounted steps, which the next line rules
  // out.
  shown('R$ 912,33');
  expect(screen.queryByText(/1\.193/)).toBeNull();
});

it('keeps what was typed where a card is refused, and takes another', async () => {
  await openCheckout('MUL4T04');
  await goOn();
  await press(/^Cartão de crédito/);
  expect(await screen.findByRole('button', { name: 'Escolher' })).toBeDisabled();
  await press(/^3x de/, 'radio');
  await press('Escolher');
  await screen.findByText('Insira os dados do seu cartão');
  await typeCard('4556 3600 0000 0222');
  // The next field is in the address.
  expect(screen.getByLabelText('CPF do titular do cartão')).toHaveProp('returnKeyType', 'next');
  await goOn();
  await press('Confirmar e pagar');
  expect(await screen.findByText(/^Seu banco recusou/)).toBeOnTheScreen();
  // A refusal must leave no order behind, or the second attempt below would make two.
  expect(orders()).toEqual([]);
  await press('Valeu, Tarvio!');

  await press('Voltar');
  expect(await screen.findByDisplayValue('4556 3600 0000 0222')).toBeOnTheScreen();
  await type('Número do cartão', APPROVED);
  await goOn();
  await press('Confirmar e pagar');
  await screen.findByText(/^Seu cartão foi autorizado/);
  expect(orders()).toHaveLength(1);
});

it('asks for the code of a saved card, and for what its skipped form would have', async () => {
  // The second card is the main one, so the summary proposes 1881 first. The test then changes to
  // 4242, which makes the card that is deleted later the chosen one and leaves another to fall
  // back on.
  backend.db.savedCards['usuario-de-teste'] = ['4242', '1881'].map((cardLastDigits) => ({
    brand: 'Visa',
    cardLastDigits,
    userPhone: '11987654321',
    mainCard: cardLastDigits === '1881',
  }));
  await openCheckout('ABC1D23', { test_ab_save_creditcard: true });
  await goOn();
  await press(/^Cartão de crédito/);
  await press(/^2x de/, 'radio');
  await press('Escolher');
  await screen.findByText('Visa **** 1881');
  await press(/^Alterar: Cartão/, 'link');
  await press(/4242/, 'radio');
  await press('Confirmar e pagar');
  // A saved card skips the card's form, where the CPF/CNPJ would have been asked. The summary asks
  // for it instead and doesn't open the CVV drawer before it is filled in.
  expect(await screen.findByText('Esse campo é obrigatório')).toBeOnTheScreen();
  await type(/^CPF\/CNPJ/, CPF);
  await press('Confirmar e pagar');
  expect(await screen.findByRole('button', { name: 'Confirmar' })).toBeDisabled();
  await type('CVV', '321');

  // The card was deleted on another phone.
  const cards = backend.db.savedCards['usuario-de-teste']!;
  // Changes the backend's own list in place and removes 4242, the card about to be charged. The
  // summary must then return to 1881, and the CVV typed for the deleted card must not count for
  // it: the button is disabled until a new one is typed.
  cards.splice(0, 1);
  await press('Confirmar');
  await screen.findByText(/^Este cartão não está mais salvo/);
  await press('Valeu, Tarvio!');
  await screen.findByText('Visa **** 1881');
  await press('Confirmar e pagar');
  expect(await screen.findByRole('button', { name: 'Confirmar' })).toBeDisabled();
  await type('CVV', '123');
  await press('Confirmar');
  await screen.findByText(/^Seu cartão foi autorizado/);
  expect(orders()).toHaveLength(1);
});

it('has who paid with their only saved card choose again once that is gone', async () => {
  // The backend holds this very array, so `cards.pop()` further down empties its list. With no
  // card to fall back on, the summary has to close and the choice of payment method has to come
  // back.
  const cards = [{ brand: 'Visa', cardLastDigits: '4242', userPhone: '11987654321', mainCard: true }];
  backend.db.savedCards['usuario-de-teste'] = cards;
  await openCheckout('MUL4T04', { test_ab_save_creditcard: true });
  await goOn();
  await press(/^Cartão de crédito/);
  await press(/^3x de/, 'radio');
  await press('Escolher');
  await press('Confirmar e pagar');
  await type('CVV', '321');
  cards.pop();
  await press('Confirmar');
  await screen.findByText(/^Este cartão não está mais salvo/);
  await press('Valeu, Tarvio!');
  await waitFor(() => expect(screen.queryByText('Confirmar Pagamento')).toBeNull());
  shown('Escolha a forma de pagamento');
});

it('sends nothing that changed while a drawer covered it, but shows what there is to pay now', async () => {
  backend.db.savedCards['usuario-de-teste'] = [
    { brand: 'Visa', cardLastDigits: '4242', userPhone: '11987654321', mainCard: true },
  ];
  await openCheckout('MUL4T04', { test_ab_save_creditcard: true });
  await goOn();
  await press(/^Cartão de crédito/);
  await press(/^3x de/, 'radio');
  await press('Escolher');
  await screen.findByText('R$ 1.017,24');
  await press('Confirmar e pagar');
  await type('CVV', '321');
  // Adds R$ 1.000,00 to a debit while the CVV drawer covers the summary. The total rises by R$
  // 1.115,00, from R$ 1.017,24 to R$ 2.132,24, because the interest of the three instalments grows
  // with it.
  backend.db.debits.MUL4T04!.debits_groups[0]!.debits[0]!.amount += 100_000;
  await act(() => renew(['vehicleDebits']));
  await screen.findByText('R$ 2.132,24');
  // The drawer closes without paying, since the amount is no longer the one that was agreed to.
  // Only a new press on the summary's button agrees to the new total, and the CVV typed before
  // still holds for that second attempt.
  await press('Confirmar');

  expect(screen.queryByRole('button', { name: 'Confirmar' })).toBeNull();
  shown(/^Seu pedido foi atualizado/);
  expect(orders()).toEqual([]);
  const pay = screen.getByRole('button', { name: 'Confirmar e pagar' });
  await waitFor(() => expect(pay).toBeEnabled());
  await fireEvent.press(pay);
  await press('Confirmar');
  await screen.findByText(/^Seu cartão foi autorizado/);
  expect(orders()).toEqual([expect.objectContaining({ total_price: 213_224 })]);
});

it('pays the licensing of a blocked vehicle without the document', async () => {
  await openCheckout('ABC1D23');
  await goOn();
  await press(/^Cartão de crédito/);
  await press(/^1x de/, 'radio');
  await press('Escolher');
  await screen.findByText('Insira os dados do seu cartão');
  await typeCard('4556 3600 0000 0552');
  await type(/^CPF\/CNPJ/, CPF);
  await goOn();
  const blocks = [{ type: 'JUDICIAL', title: 'Restrição judicial', description: 'Procure a vara' }];
  // The blocks arrive only now, when the summary has been reached without them, so it is the order
  // itself that runs into them. Paying on without the document still charges R$ 1.224,32, the R$
  // 1.155,02 of the debits and the fee plus the interest of one instalment.
  backend.db.vehicles[101]!.blocks = blocks;
  await press('Confirmar e pagar');
  // The app may get the blocks while the order is still being placed.
  await act(async () => store.dispatch(requestRestrictionsSuccess(blocks)));
  await screen.findByText('Foi encontrado um bloqueio em seu veículo');
  await screen.findByText('Restrição judicial');
  expect(screen.queryByText(/^Para licenciar o seu veículo/)).toBeNull();
  shown('R$ 1.224,32');
  await press('Continuar sem emissão');
  await screen.findByText(/^Seu cartão foi autorizado/);
  expect(orders()).toEqual([expect.objectContaining({ main_service: 'LICENCIAMENTO', total_price: 122_432 })]);
});

it('asks again for the rules of the instalments where it lacks them', async () => {
  const path = '/checkout/creditcard/rules';
  // Fails the first request only. Two requests in the list show that the app asked again by
  // itself, and the twelve options show that it used the second answer.
  backend.faults.push({ method: 'GET', path, status: 500, times: 1 });
  await openCheckout('MUL4T04');
  await goOn();
  await press(/^Cartão de crédito/);
  await waitFor(() => expect(backend.requests.filter((request) => request.path === path)).toHaveLength(2));
  expect(await screen.findAllByRole('radio')).toHaveLength(12);
});

it('splits nothing of which the fee is unknown', async () => {
  // With the fee unknown, there is no total to divide, so the button is disabled and the field for
  // the amount comes later. One failure is enough to see both states.
  backend.faults.push({ method: 'POST', path: '/v2/checkout/fee', status: 400, times: 1 });
  await openCheckout('MUL4T04', { test_ab_two_credit_cards: 'test' });
  await goOn();
  await press(/^2 Cartões/);
  expect((await screen.findAllByRole('button', { name: 'Continuar' })).at(-1)).toBeDisabled();
  expect(await screen.findByLabelText('Valor')).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: 'Continuar' }).at(-1)).toBeEnabled();
});

it.each([
  [400, undefined],
  [200, {}],
  [200, { error: 'indisponível' }],
])('shows no amount while the fee’s service answers %d with %j, and asks it again', async (status, body) => {
  // An answer with status 200 but no fee in it has to count as a failure too, just like a 400. The
  // button to try again must appear in all three cases, and after it the options can be chosen as
  // usual.
  backend.faults.push({ method: 'POST', path: '/v2/checkout/fee', status, body, times: 6 });
  await openCheckout('MUL4T04');
  await goOn();
  await press(/^Cartão de crédito/);
  await press('Tentar de novo');
  await press(/^1x de/, 'radio');
  expect(screen.getByRole('button', { name: 'Escolher' })).toBeEnabled();
});

it('leads back to the debits where another order has them by now', async () => {
  await openCheckout('MUL4T04');
  await goOn();
  await press(/^Pix/);
  await type('Nome completo', 'Maria Souza');
  await type('Seu CPF', CPF);
  await goOn();
  await screen.findByText('Gerar o PIX');
  // Marks all debits of the vehicle as taken while the summary is open. Renewing the query is what
  // lets the app notice, and it must then leave the summary for the selection.
  for (const { debits } of backend.db.debits.MUL4T04!.debits_groups) for (const debit of debits) debit.inProcess = true;
  await act(() => renew(['vehicleDebits']));
  await waitFor(() => expect(screen.queryByText('Gerar o PIX')).toBeNull());
  shown('Selecione o que deseja pagar');
  shown('Em processamento');
});

it('sells the document, whose first step is how to pay', async () => {
  // Doesn't use `openCheckout`, which waits for the title of the debits step. Here the first step
  // is the payment method, so the test presses one without going on first. The price is 990 + 349
  // = 1339 cents, R$ 13,39.
  await signIn({ plate: 'LIV1A00', email: 'maria@exemplo.com.br' });
  await mount('CheckoutStack', { digitalDocument: true });
  await press(/^Boleto/);
  await type('Seu nome completo', 'Maria Souza');
  await type('Seu CPF', CPF);
  await type(/^CPF\/CNPJ/, CPF);
  await goOn();
  await press('Gerar o boleto');
  await screen.findByText('Copiar código de barras');
  expect(orders()).toEqual([expect.objectContaining({ main_service: 'ECRLV', total_price: 990 + 349 })]);
});
