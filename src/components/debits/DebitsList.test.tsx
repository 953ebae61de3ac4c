import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { DebitsList } from './DebitsList';

const NOTHING_OWED = 'Nenhuma multa nem imposto pra pagar!';

const openHome = async (plate: string) => {
  await signIn({ plate });
  await mount('TabOutlet');
};

it('shows the debits by group, with due dates, the fee and a total that holds it', async () => {
  await openHome('ABC1D23');

  expect(await screen.findByText(/^Licenciamento \d{4}$/)).toBeOnTheScreen();
  expect(screen.getByText('Venceu em')).toBeOnTheScreen();
  expect(screen.getByText('R$ 160,22')).toBeOnTheScreen();
  expect(screen.getByText('R$ 39,90')).toBeOnTheScreen();
  expect(screen.getByText('R$ 200,12')).toBeOnTheScreen();
  expect(screen.getByText('R$ 1.155,02')).toBeOnTheScreen();
  expect(screen.queryByRole('checkbox')).toBeNull();
});

it.each([
  ['LIV1A00', NOTHING_OWED],
  ['ERR5D00', 'Detran fora do ar'],
  ['GOI8A19', 'Estamos acelerando para chegar em Goiás'],
  ['PRC6C17', 'Em processamento'],
])('says what is true of %s', async (plate, text) => {
  await openHome(plate);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.queryAllByText(NOTHING_OWED)).toHaveLength(text === NOTHING_OWED ? 1 : 0);
});

it.each([
  ['the vehicle', '/get-vehicle/*', 403],
  ['the debits', '/v2/car/license-plate/*', 500],
])('tells that %s could not be loaded, and tries again', async (_, path, status) => {
  backend.faults.push({ method: 'GET', path, status, times: 1 });
  await openHome('ABC1D23');

  expect(await screen.findByText('Ops! Algo deu errado…')).toBeOnTheScreen();
  expect(screen.queryByText(NOTHING_OWED)).toBeNull();
  await press('Tentar de novo');
  expect(await screen.findByText('R$ 1.155,02')).toBeOnTheScreen();
});

it('has words of its own where the service sends empty ones', async () => {
  const body = { error: { user_error: { title: '', msg: '' } } };
  backend.faults.push({ method: 'GET', path: '/v2/car/license-plate/*', status: 500, body, times: 1 });
  await openHome('ABC1D23');
  expect(await screen.findByText('Ops! Algo deu errado…')).toBeOnTheScreen();
  expect(screen.getByText('Os débitos do seu veículo aparecerão aqui.')).toBeOnTheScreen();
});

it.each([
  [undefined, 'R$ 1.155,02'],
  [false, 'Situação do Veículo'],
])('is hidden only where the service says so: %s', async (show_debits, text) => {
  Object.assign(backend.db.debits.ABC1D23!, { show_debits });
  await openHome('ABC1D23');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryAllByText('Débitos do veículo')).toHaveLength(show_debits === false ? 0 : 1));
});

it('shows the debits also where nobody knows how the licensing stands', async () => {
  backend.faults.push({ method: 'GET', path: '/v3/vehicle/*', status: 500, times: 1 });
  await openHome('ABC1D23');
  expect(await screen.findByText('R$ 1.155,02')).toBeOnTheScreen();
  await waitFor(() => expect(backend.faults[0]!.times).toBe(0));
  expect(screen.getByText('R$ 1.155,02')).toBeOnTheScreen();
});

it('keeps its header over a failure where the experiment says so', async () => {
  await setRemoteValues({ test_ab_home_screen_error_data_handler: true });
  await openHome('ERR5D00');
  expect(await screen.findByText(/^O Detran não está respondendo/)).toBeOnTheScreen();
  expect(screen.getByText('Débitos do veículo')).toBeOnTheScreen();
});

it('shows three debits of a group until more are asked for', async () => {
  await openHome('MUL4T04');
  await fireEvent.press(await screen.findByText('Ver mais'));
  expect(screen.getByText('Estacionar na calçada')).toBeOnTheScreen();
  expect(screen.queryByText('Ver mais')).toBeNull();
});

it('explains itself, a fee and a discount', async () => {
  await openHome('IPV5A16');
  for (const [opener, explanation, button] of [
    ['O que são débitos?', /^Os débitos do seu veículo são/, 'Valeu, Tarvio!'],
    ['Desconto na cota única', /^Quem paga o IPVA inteiro/, 'Entendi!'],
  ] as const) {
    await fireEvent.press(await screen.findByLabelText(opener)); // oxlint-disable-line no-await-in-loop
    expect(screen.getByText(explanation)).toBeOnTheScreen();
    await fireEvent.press(screen.getByText(button)); // oxlint-disable-line no-await-in-loop
    expect(screen.queryByText(explanation)).toBeNull();
  }
  await fireEvent.press(screen.getByText('Serviço Tarvio Licenciamento'));
  expect(screen.getByText(/O valor é de R\$ 39,90\. .* emitir, em poucos cliques, o documento/)).toBeOnTheScreen();
});

it.each([
  ['RefactoredCheckout', 'Escolher débitos', []],
  ['CheckoutStack', 'Escolher débitos', ['NewCheckout']],
  ['CheckoutStack', 'Pix', []],
] as const)('leads to %s by "%s"', async (route, text, featureTags) => {
  await signIn({ plate: 'ABC1D23', featureTags: [...featureTags] });
  await mountUnder('Home', <DebitsList />, ['RefactoredCheckout', 'CheckoutStack']);
  await fireEvent.press(await screen.findByText(text));
  expect(await screen.findByText(route)).toBeOnTheScreen();
});

it.each([
  ['RNF3F13', ['R$ 553,79', 'R$ 553,79']],
  ['ABC1D23', ['R$ 160,22', 'R$ 1.115,12']],
])('shows %s without fees where the experiment leaves them out', async (plate, amounts) => {
  await setRemoteValues({ test_ab_tariff_removal_layout: true });
  await openHome(plate);
  await screen.findByText('Total');
  await screen.findAllByText(amounts[1]!);
  for (const amount of amounts) expect(screen.getAllByText(amount).length).toBeGreaterThan(0);
  expect(screen.queryByText(/^(Serviço |Tarifa)/)).toBeNull();
});
