import { press } from '@test/actions';
import { backend } from '@test/backend';
import { hurryPayments } from '@test/checkout';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { buildAssistenciaServicePayload } from '@/api/checkout/assistancePayload';
import { renew } from '@/api/queryClient';
import { WAITS } from '@/api/waits';
import type { CheckoutParams } from '@/navigation/routes';
import { store } from '@/store/store';

const CPF = '52998224725';
const APPROVED = '4556 3600 0000 0115';

const openCheckout = async (plate: string, params?: CheckoutParams) => {
  await signIn({ plate, email: 'maria@exemplo.com.br' });
  await mount('RefactoredCheckout', params);
};
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const typePayer = async () => {
  await type('Nome completo*', 'Maria Souza');
  await type('CPF*', CPF);
};
const typeAddress = async () => {
  await type('CEP*', '01310100');
  await waitFor(() => expect(screen.getByLabelText('Cidade*')).toHaveDisplayValue('São Paulo'));
  await type('Nº*', '1578');
};
const orders = () =>
  Object.values(backend.db.orders)
    .flat()
    .filter(({ userId }) => userId);
const SUMMARY = 'Ver resumo do pedido';

beforeEach(hurryPayments);

it('pays by Pix, once the order was summed up', async () => {
  await openCheckout('ABC1D23');
  await press(/^Pix/);
  await screen.findByRole('tab', { name: 'Pix', selected: true });
  await screen.findByText('Tarifa de serviço');
  expect(screen.getByRole('button', { name: SUMMARY })).toBeDisabled();
  await type('Nome completo*', 'Maria Souza');
  await type('CPF*', '11111111111');
  await press(SUMMARY);
  expect(await screen.findByText('CPF inválido')).toBeOnTheScreen();

  await type('CPF*', CPF);
  await press(SUMMARY);
  await press('Cancelar');
  expect(screen.queryByText('Confirmar Pagamento')).toBeNull();
  await press(SUMMARY);
  expect(await screen.findByText('Valor total do pedido')).toBeOnTheScreen();
  await press('Gerar código Pix');
  await screen.findByText('Recebemos o seu pedido');
  expect(orders()).toEqual([expect.objectContaining({ total_price: 115_502, payment_method: 'PIX' })]);
});

it('names a payer again only for the CPF with which they paid', async () => {
  await openCheckout('ABC1D23');
  await press(/^Pix/);
  await typePayer();
  await press(SUMMARY);
  await press('Gerar código Pix');
  await screen.findByText('Recebemos o seu pedido');
  await cleanup();

  await openCheckout('MUL4T04');
  await press(/^Pix/);
  const name = await screen.findByLabelText('Nome completo*');
  expect(name).toHaveDisplayValue('');
  await type('CPF*', CPF);
  expect(name).toHaveDisplayValue('Maria Souza');
  await type('CPF*', '11122233396');
  expect(name).toHaveDisplayValue('');
});

it('leaves a payer’s name that was typed before its CPF, though the app ended in between', async () => {
  const openPix = async () => {
    await openCheckout('ABC1D23');
    await press(/^Pix/);
    return screen.findByLabelText('Nome completo*');
  };
  await openPix();
  await type('Nome completo*', 'João Lima');
  await cleanup();
  const name = await openPix();
  await type('CPF*', '11122233396');
  expect(name).toHaveDisplayValue('João Lima');

  await cleanup();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  expect(await openPix()).toHaveDisplayValue('');
});

it('leaves no payer’s name beside another CPF after a reload, nor after a refusal', async () => {
  const openPix = async () => {
    await cleanup();
    await openCheckout('ABC1D23');
    await press(/^Pix/);
    return screen.findByLabelText('Nome completo*');
  };
  await openPix();
  await typePayer();
  await openPix();
  await type('CPF*', '11122233396');
  const name = await openPix();
  expect(name).toHaveDisplayValue('');

  await typePayer();
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status: 422, times: 1 });
  await press(SUMMARY);
  await press('Gerar código Pix');
  await press('Valeu, Tarvio!');
  await type('CPF*', '11122233396');
  expect(name).toHaveDisplayValue('');
});

it('says so where the order changes while somebody reads its summary', async () => {
  await openCheckout('MUL4T04');
  await press(/^Pix/);
  await typePayer();
  await press(SUMMARY);
  const pay = await screen.findByRole('button', { name: 'Gerar código Pix' });
  expect(screen.queryByText(/^Seu pedido foi atualizado/)).toBeNull();
  const fees = { pix: { value: 100 } };
  backend.faults.push({ method: 'POST', path: '/v2/checkout/fee', status: 200, body: { fees }, times: 1 });
  await act(() => renew(['tariffService']));
  await screen.findByText(/^Seu pedido foi atualizado/);
  await act(() => renew(['tariffService']));
  await waitFor(() => expect(screen.queryByText(/^Seu pedido foi atualizado/)).toBeNull());

  backend.db.debits.MUL4T04!.debits_groups[0]!.debits[0]!.inProcess = true;
  await act(() => renew(['vehicleDebits']));
  await screen.findByText(/^Seu pedido foi atualizado/);

  // This press comes too soon: nobody can have read the warning yet.
  await fireEvent.press(pay);
  expect(pay).toBeDisabled();
  expect(orders()).toEqual([]);
  await waitFor(() => expect(pay).toBeEnabled());
  const body = { error: { name: 'Refused', suggestedMessage: 'Hoje não.' } };
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status: 422, body, times: 1 });
  await fireEvent.press(pay);
  await screen.findByText('Hoje não.');
  await press('Valeu, Tarvio!');
  // The person has read the warning, so it must not show again.
  expect(screen.queryByText(/^Seu pedido foi atualizado/)).toBeNull();
  await press(SUMMARY);
  await press('Gerar código Pix');
  await screen.findByText('Recebemos o seu pedido');
  expect(orders()).toEqual([expect.objectContaining({ total_price: 78_217 })]);
});

it('asks for the instalments of a card, and keeps what was typed where that is refused', async () => {
  await openCheckout('MUL4T04');
  await press('Pagar débitos');
  await type('Número do cartão*', '4556 3600 0000 0222');
  await type('Nome do titular do cartão*', 'MARIA SOUZA');
  await type('CPF do titular*', CPF);
  await type('Validade*', '1231');
  await type('Cód. Segurança*', '123');
  await typeAddress();
  await press(SUMMARY);
  await press('Escolha a quantidade de parcelas');
  await press(/^3x de/, 'radio');
  await press('Escolher');
  expect(await screen.findByText('Total: R$ 1.017,24')).toBeOnTheScreen();
  expect(screen.getByText('3x de R$ 339,08, total R$ 1.017,24')).toBeOnTheScreen();
  expect(screen.queryByText('Escolha a quantidade de parcelas')).toBeNull();

  await press(SUMMARY);
  await press('Confirmar e pagar');
  expect(await screen.findByText(/^Seu banco recusou/)).toBeOnTheScreen();
  await press('Valeu, Tarvio!');
  await type('Número do cartão*', APPROVED);
  await press(SUMMARY);
  await press('Confirmar e pagar');
  await screen.findByText(/^Seu cartão foi autorizado/);
  expect(orders()).toEqual([expect.objectContaining({ total_price: 101_724, payment_installments: 3 })]);
});

it('asks who hasn’t proven to own the vehicle for its owner’s CPF and its RENAVAM', async () => {
  await openCheckout('LIV1A00', { digitalDocument: true, shouldAskCpfAndRenavam: true });
  await press(/^Pix/);
  await typePayer();
  await type('CPF/CNPJ do proprietário do veículo*', '11122233396');
  await type('Renavam*', backend.db.vehicles[102]!.renavam);
  await press(SUMMARY);
  await press('Gerar código Pix');
  expect(await screen.findByText('O CPF informado não é o do proprietário do veículo.')).toBeOnTheScreen();
  expect(orders()).toEqual([]);
});

it('closes the payment for who selects other debits, but not for news, and forgets nothing typed', async () => {
  await openCheckout('MUL4T04');
  await press(/^Pix/);
  await typePayer();
  backend.db.debits.MUL4T04!.debits_groups[0]!.debits[0]!.inProcess = true;
  await act(() => renew(['vehicleDebits']));
  expect((await screen.findAllByText('R$ 782,17')).length).toBeGreaterThan(0);
  expect(screen.getByLabelText('Nome completo*')).toHaveDisplayValue('Maria Souza');

  await press(/^Avançar o sinal/, 'checkbox');
  expect(screen.queryByText(SUMMARY)).toBeNull();
  await press('Pagar débitos');
  expect(await screen.findByLabelText('Nome completo*')).toHaveDisplayValue('Maria Souza');
  expect((await screen.findAllByText('R$ 488,70')).length).toBeGreaterThan(0);
});

it('tells no amount that lacks its fee, nor one of debits that are outdated', async () => {
  await openCheckout('MUL4T04');
  await press('Pagar débitos');
  await press('Escolha as parcelas');
  await press(/^3x de/, 'radio');
  await press('Escolher');
  await press('Pix', 'tab');
  await typePayer();
  await press('Cartão de crédito', 'tab');
  expect(await screen.findByText('Total: R$ 1.017,24')).toBeOnTheScreen();

  const fee = backend.hold('/v2/checkout/fee');
  backend.db.debits.MUL4T04!.debits_groups[0]!.debits[0]!.inProcess = true;
  await act(() => renew(['vehicleDebits']));
  expect(await screen.findByLabelText('Calculando o valor do pedido')).toBeOnTheScreen();
  expect(screen.queryByText(/^(3x de|Total)/)).toBeNull();
  fee.release();
  expect(await screen.findByText('Total: R$ 872,11')).toBeOnTheScreen();

  await press('Pix', 'tab');
  expect(screen.getByRole('button', { name: SUMMARY })).toBeEnabled();
  backend.faults.push({ method: 'GET', path: '/v2/car/*', status: 500, times: 9 });
  await act(() => renew(['vehicleDebits']));
  expect(await screen.findByText(/^Não conseguimos calcular/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: SUMMARY })).toBeDisabled();
});

const BLOCKS = [{ type: 'JUDICIAL', title: 'Restrição judicial', description: '' }];
const RESTRICTIONS = '/v2/vehicle/id/101/restrictions';

it('holds back who opened it by its address until the vehicle’s blocks are known, and then sells the rest', async () => {
  backend.db.vehicles[101]!.blocks = BLOCKS;
  const restrictions = backend.hold(RESTRICTIONS);
  await openCheckout('ABC1D23');
  expect(await screen.findByRole('checkbox', { name: /^Licenciamento/ })).toBeChecked();
  expect(screen.getByRole('button', { name: 'Pagar débitos' })).toBeDisabled();
  restrictions.release();
  expect(await screen.findByText('Seu veículo possui bloqueio')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Pagar débitos' })).toBeEnabled();
  expect(screen.queryByText('Encontramos bloqueios para o veículo selecionado')).toBeNull();
});

it('sends no licensing again that blocks have kept back, before it knows of none', async () => {
  await openCheckout('ABC1D23');
  await press(/^Pix/);
  await typePayer();
  backend.db.vehicles[101]!.blocks = BLOCKS;
  await press(SUMMARY);
  backend.faults.push({ method: 'GET', path: RESTRICTIONS, status: 500, times: 1 });
  await press('Gerar código Pix');
  expect(await screen.findByText(/não emite o documento dele agora/)).toBeOnTheScreen();
  await press('Valeu, Tarvio!');
  expect(screen.getByRole('button', { name: SUMMARY })).toBeDisabled();
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Tentar de novo' })).at(-1)!);

  expect(await screen.findByText('Seu veículo possui bloqueio')).toBeOnTheScreen();
  expect(screen.getByRole('checkbox', { name: /^Licenciamento/ })).not.toBeChecked();
  await waitFor(() => expect(screen.getByRole('button', { name: SUMMARY })).toBeEnabled());
  expect(screen.getByText(/^Seu pedido foi atualizado/)).toBeOnTheScreen();
  await press(SUMMARY);
  await press('Gerar código Pix');
  await screen.findByText('Recebemos o seu pedido');
  expect(orders()).toEqual([expect.objectContaining({ main_service: 'IPVA', total_price: 95_490 })]);
});

it('knows of a block by the refusal alone while the list of blocks is behind', async () => {
  backend.db.lag = 600_000;
  WAITS.underWay = 90_000;
  await openCheckout('ABC1D23');
  await press(/^Pix/);
  await typePayer();
  backend.db.vehicles[101]!.blocks = BLOCKS;
  await press(SUMMARY);
  await press('Gerar código Pix');
  await screen.findByText(/não emite o documento dele agora/);
  await press('Valeu, Tarvio!');
  expect(await screen.findByText('Seu veículo possui bloqueio')).toBeOnTheScreen();
  expect(screen.getByRole('checkbox', { name: /^Licenciamento/ })).not.toBeChecked();
});

it('chooses no way to pay that is forbidden, not even when it learns of that late', async () => {
  const path = '/v2/car/debits/*';
  const rules = backend.hold(path);
  backend.faults.push({
    method: 'GET',
    path,
    status: 200,
    body: [11, 12, 13, 14].map((id) => ({ id, forbiddenPaymentMethods: ['CARTAO'], message: 'Sem cartão.' })),
    times: 1,
  });
  await openCheckout('MUL4T04');
  await press('Pagar débitos');
  await screen.findByLabelText('Número do cartão*');
  rules.release();
  expect(await screen.findByRole('tab', { name: 'Pix', selected: true })).toBeOnTheScreen();
  expect(screen.queryByRole('tab', { name: 'Cartão de crédito' })).toBeNull();
  expect(store.getState().checkout.selectedPaymentMethods).toEqual(['PIX']);
});

it('splits no boleto below its least value, and leads to the partner with the others', async () => {
  await setRemoteValues({ test_ab_boleto_flex: true });
  await openCheckout('MUL4T04');
  for (const name of [/^Avançar/, /^Dirigir/, /^Estacionar na/]) await press(name, 'checkbox'); // oxlint-disable-line no-await-in-loop
  await press('Pagar débitos');
  await press('Boleto', 'tab');
  expect(await screen.findByText(/^1x de/)).toBeOnTheScreen();
  await press('Parcelado', 'radio');
  await typePayer();
  await typeAddress();
  expect(await screen.findByText(/^O valor mínimo para boleto parcelado/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: SUMMARY })).toBeDisabled();

  await press(/^Avançar/, 'checkbox');
  await press('Pagar débitos');
  await press('Boleto', 'tab');
  await press('Parcelado', 'radio');
  await press(SUMMARY);
  expect(await screen.findByText(/^Ao continuar, você será redirecionado/)).toBeOnTheScreen();
  await press('Confirmar e pagar');
  await screen.findByText('Recebemos o seu pedido');
  expect(orders()).toEqual([expect.objectContaining({ payment_method: 'BOLETO_PARCELADO' })]);
});

const servicesPayload = buildAssistenciaServicePayload({
  itemDescription: 'Assistência 24 horas 100 km',
  price: 1690,
  formattedPrice: 'R$ 16,90',
});

it.each<[string, CheckoutParams, string, string[]]>([
  ['a service by Pix at once', { servicesPayload }, 'Pix', ['Gerar código Pix']],
  [
    'an assistance plan by boleto after its summary',
    { servicesPayload, assistPlans: [{}] },
    'Boleto',
    [SUMMARY, 'Gerar boleto'],
  ],
])('sells %s', async (_, params, method, buttons) => {
  await openCheckout('LIV1A00', params);
  await press('Pagar');
  await press(method, 'tab');
  await typePayer();
  for (const button of buttons) await press(button); // oxlint-disable-line no-await-in-loop
  await screen.findByText('Recebemos o seu pedido');
  expect(orders()).toEqual([expect.objectContaining({ main_service: 'ASSISTENCIA' })]);
});

it('tells who owes nothing from who nobody knows about', async () => {
  backend.faults.push({ method: 'GET', path: '/v2/car/*', status: 500, times: 9 });
  await openCheckout('LIV1A00');
  expect(await screen.findByText('Não foi possível carregar os débitos do seu veículo.')).toBeOnTheScreen();
  backend.faults = [];
  await press('Tentar de novo');
  expect(await screen.findByText('O veículo não possui débitos')).toBeOnTheScreen();
});
