import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { expectErrors } from '@test/errors';
import { chooseFile } from '@test/files';
import { haveLoan, moveLoan } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, screen, waitFor } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { Linking } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import type { CreditasLoan } from '@/api/loans/creditasClient';
import type { CreditasStackParams } from '@/navigation/routes';
import { forgetUserData } from '@/platform/personState';

expectErrors(/Endereço recusado/);

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
jest.mock('react-native-view-shot', () => ({ captureRef: jest.fn() }));

type Moves = Parameters<typeof haveLoan>[2] & {};

/** Opens a loan with this progress. */
const open = async (name: keyof CreditasStackParams, moves: Moves, changes: Partial<CreditasLoan> = {}) => {
  const { phone } = await signIn({ plate: 'EMP1A29' });
  const loan = haveLoan(phone, { partner: 'CREDITAS', externalId: 'c-7', amount: 20_000 }, moves);
  Object.assign(loan, changes);
  await mount('RefiServiceStackScreen', { screen: name });
  return phone;
};

const steps = (count: number): Moves => Array.from({ length: count }, () => 'advance');

it.each<[string, Moves, Partial<CreditasLoan>, string, string | undefined]>([
  ['the photos', steps(1), {}, 'Envio de fotos do veículo', 'Tirar fotos'],
  ['the documents', steps(2), {}, 'Envio digital de documentos', 'Enviar'],
  ['documents that were sent', steps(3), {}, 'Envio digital de documentos', undefined],
  ['the signature', steps(4), {}, 'Assinatura digital do contrato', 'Ir para e-mail'],
  ['the money', steps(5), {}, 'Receba o dinheiro', undefined],
  ['the end', steps(6), {}, 'Concluído', 'Baixar app da Creditas'],
  ['a pause', [...steps(1), 'dropout'], {}, 'Pausado', 'Quero continuar'],
  ['an approval alone', steps(1), { timeline: undefined }, 'Empréstimo aprovado', undefined],
  ['a proposal that ran out', [], { status: 'EXPIRADO' }, 'Proposta expirada', undefined],
  ['something under way', steps(4), { timeline: undefined }, 'Em andamento', undefined],
])('says where the loan stands, and what is to be done: %s', async (_, moves, changes, tip, action) => {
  await open('RefiLoanTimelineScreen', moves, changes);
  expect((await screen.findAllByText(tip))[0]).toBeOnTheScreen();
  const actions = ['Tirar fotos', 'Enviar', 'Ir para e-mail', 'Baixar app da Creditas', 'Quero continuar'];
  expect(actions.filter((name) => screen.queryByRole('button', { name }))).toEqual(action ? [action] : []);
});

it.each([
  ['https://vistoria.exemplo/7', true],
  ['http://vistoria.exemplo/7', false],
  ['tel:190', false],
])('opens the page for the photos only where it is safe: %s', async (collateralInspectionLink, isOpened) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);
  await open('RefiLoanTimelineScreen', steps(1), { collateralInspectionLink });
  await press('Tirar fotos');
  expect(openURL).toHaveBeenCalledTimes(isOpened ? 1 : 0);
});

it('sends each document by itself, again only the one that failed, and counts them as sent once Creditas has them', async () => {
  const phone = await open('CreditasFullDialogEmprestimoAprovado', steps(2));
  await press('Ver a proposta completa');
  await press('Enviar');
  for (const title of ['Documento de identificação', 'Comprovante de residência', 'Comprovante de renda']) {
    chooseFile(`${title}.jpg`);
    // oxlint-disable-next-line no-await-in-loop -- one after another
    await press(`${title}: Anexar documento`);
    // oxlint-disable-next-line no-await-in-loop
    await press('Continuar');
    // oxlint-disable-next-line no-await-in-loop
    await screen.findByRole('button', { name: `${title}: Trocar` });
  }
  const path = '/refi-service/v1/refi/creditas/upload/documents';
  const fail = () => backend.faults.push({ method: 'POST', path, status: 500, times: 1 });
  fail();
  await press('Confirmar e enviar');
  expect(await screen.findByText(/^Não foi enviado: /)).toBeOnTheScreen();
  // This time, only the answer gets lost.
  fail();
  moveLoan(backend, phone, 'advance');
  await press('Confirmar e enviar');

  expect(await screen.findByText(/Seus documentos estão sendo analisados/)).toBeOnTheScreen();
  expect(backend.db.loans[phone]?.status).toBe('DOCUMENTOS_ENVIADOS');
  expect(backend.requests.filter((request) => request.path === path)).toHaveLength(4);
  await press('Voltar');
  expect(await screen.findByText('Seu empréstimo foi aprovado!')).toBeOnTheScreen();
});

it.each([
  ['advance', 'Etapas do empréstimo'],
  ['deny', 'Crédito não liberado'],
] as const)('leads on by itself once Creditas has decided: %s', async (move, text) => {
  await open('RefiOngoingSimulationScreen', [move]);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

it('waits for the answer to a proposal that Creditas has only just got', async () => {
  const { phone } = await signIn({ plate: 'EMP1A29' });
  Object.assign(haveLoan(phone, { partner: 'CREDITAS' }), { status: 'NOVO' });
  jest.useFakeTimers();
  await mount('RefiServiceStackScreen', { screen: 'RefiOngoingSimulationScreen' });
  await screen.findByText('Analisando sua proposta');
  haveLoan(phone, { partner: 'CREDITAS' }, ['deny']);
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  jest.useRealTimers();
  expect(await screen.findByText('Crédito não liberado')).toBeOnTheScreen();
});

it('shows who comes late the way to a loan that is further on', async () => {
  await open('RefiOngoingSimulationScreen', steps(3));
  await press('Acompanhar meu pedido');
  expect(await screen.findByText('Etapas do empréstimo')).toBeOnTheScreen();
});

it('promises no loan of R$ 0,00 where Creditas doesn’t say all of its terms', async () => {
  await open('CreditasFullDialogEmprestimoAprovado', steps(1), { approvedInstallment: undefined });
  expect(await screen.findByText('Seu empréstimo foi aprovado!')).toBeOnTheScreen();
  expect(screen.queryByText(/R\$\s0,00|Envie essa proposta/)).toBeNull();
});

it('shares a picture of what was approved', async () => {
  await setRemoteValues({ compartilhamento_das_condicoes_comerciais_aprovacao: true });
  const picture = new File(Paths.cache, 'proposta.jpg');
  await picture.write('foto');
  jest.mocked(captureRef).mockResolvedValue(picture.uri);
  await open('CreditasFullDialogEmprestimoAprovado', steps(1));
  await press(/Envie essa proposta/);
  await waitFor(() => expect(shareAsync).toHaveBeenCalledWith(expect.any(String), { dialogTitle: expect.any(String) }));
  await expectEvent('amplitude', {
    event: 'Crédito_Clicou_no_compartilhamento_da_condição_comercial',
    properties: { Tela: 'FullDialog' },
  });
  await press('Ver a proposta completa');
  expect(await screen.findByText('Etapas do empréstimo')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /Envie essa proposta/ })).toBeOnTheScreen();

  // The app that received the file may read it later.
  const shared = new File(jest.mocked(shareAsync).mock.lastCall![0]);
  expect(shared.exists).toBe(true);
  await act(forgetUserData);
  expect(shared.exists).toBe(false);
});

it.each(['RefiLoanTimelineScreen', 'RefiOngoingSimulationScreen'] as const)(
  'tells that there is no loan, with a way back: %s',
  async (name) => {
    await signIn({ plate: 'EMP1A29' });
    await mount('RefiServiceStackScreen', { screen: name });
    expect(await screen.findByText('Não conseguimos mostrar o seu pedido de empréstimo agora.')).toBeOnTheScreen();
    expect(screen.getByTestId('header-left-icon')).toBeOnTheScreen();
  },
);

it('says nothing of the loan before the vehicle is known, as after a reload', async () => {
  const vehicle = backend.hold('/get-vehicle/*');
  await open('RefiLoanTimelineScreen', steps(1));
  expect(await screen.findByLabelText('Carregando')).toBeOnTheScreen();
  vehicle.release();
  expect(await screen.findByText('Etapas do empréstimo')).toBeOnTheScreen();
});

it.each([
  ['/refi-service/v2/credit/available', 503],
  ['/refi-service/v2/credit/available', 200],
  ['/refi-service/v1/refi/phone/*', 503],
  ['/refi-service/v1/refi/phone/*', 500],
])('takes no failure and no empty answer for the lack of a loan: %s %s', async (path, status) => {
  backend.faults.push({ method: 'GET', path, status, body: {}, times: 1 });
  await open('RefiLoanTimelineScreen', steps(1));
  expect(await screen.findByText('Não conseguimos mostrar o seu pedido de empréstimo agora.')).toBeOnTheScreen();
  await press('Tentar de novo');
  expect(await screen.findByText('Etapas do empréstimo')).toBeOnTheScreen();
});
