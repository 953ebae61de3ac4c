import { press } from '@test/actions';
import { backend } from '@test/backend';
import { chooseFile } from '@test/files';
import { haveLoan, offerFor } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { getScreenNameAccordingBvBankProposalStatus } from '@/components/orders/openUnifiedOrder';

import type { BvLoan } from '../bvClient';

const UPLOADS = '/refi-service/v2/partner/bv/upload/documents';

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});

/** Opens a loan that BV has approved, or one with a later status. */
const openLoan = async (status: BvLoan['status'] = 'CREDITO_APROVADO', granted: Partial<BvLoan> = {}) => {
  const { phone } = await signIn({ plate: 'EMP1A29' });
  const { proposalDetails } = offerFor('BV', 20_000, 36);
  const { loanTermAmount: approvedInstallmentValue, monthlyInterestRate: monthlyPercentage } = proposalDetails!;
  const asked = { amount: 20_000, installment: 36, approvedInstallmentValue, monthlyPercentage, proposalDetails };
  Object.assign(haveLoan(phone, { partner: 'BV', ...asked }, ['advance']), { status, ...granted });
  await mount('BvBankStack', { screen: getScreenNameAccordingBvBankProposalStatus({ status })! });
  return phone;
};

it.each<[BvLoan['status'], string | RegExp]>([
  ['PENDENTE', 'Analisando sua proposta'],
  ['EM_ANDAMENTO', /Seu pedido de empréstimo está em andamento/],
  ['DOCUMENTOS_ENVIADOS', /Seus documentos foram enviados/],
  ['CONCLUIDO', 'Dinheiro pago'],
  ['NEGADO', 'Empréstimo não aprovado'],
])('says how a proposal stands that is %s', async (status, text) => {
  await openLoan(status);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

/** Values that BV doesn't send. */
const SILENT = { approvedInstallment: undefined, approvedInstallmentValue: undefined, totalPayableAmount: undefined };

it.each<[string, Partial<BvLoan>, string[], (string | RegExp)[]]>([
  ['all of it', {}, ['36 parcelas de', 'R$ 20.000,00', 'Ver detalhes da proposta'], []],
  [
    'all of it, in texts',
    { approvedAmount: '20000.00', monthlyPercentage: '1.89', totalPayableAmount: '29624.40' } as object,
    ['R$ 20.000,00', 'R$ 29.624,40'],
    [],
  ],
  ['all of it, and leaves the rest open', SILENT, ['36 parcelas de', 'Total a pagar', 'Ver detalhes da proposta'], []],
  [
    'less, for a shorter time',
    { approvedAmount: 15_000, approvedInstallment: 24, approvedInstallmentValue: 800, totalPayableAmount: 19_200 },
    ['24 parcelas de', 'R$ 800,00', 'R$ 15.000,00', 'R$ 19.200,00'],
    ['Ver detalhes da proposta'],
  ],
  [
    'less, and leaves the rest open',
    { ...SILENT, approvedAmount: 15_000 },
    ['R$ 15.000,00'],
    [/parcelas de/, 'Total a pagar', 'Ver detalhes da proposta'],
  ],
])('shows what BV grants of what was asked for: %s', async (_, granted, shown, absent) => {
  await openLoan('CREDITO_APROVADO', granted);
  await screen.findByText('Crédito aprovado!');
  for (const text of shown) expect(screen.getByText(text)).toBeOnTheScreen();
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
});

const attach = async (title: string) => {
  await press(`${title}: Anexar documento`);
  await press('Continuar');
  await screen.findByRole('button', { name: `${title}: Trocar` });
};

it('asks for the documents, and leads to BV’s chat, also where the remote values come late', async () => {
  const openPage = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openLoan();
  await screen.findByText('Crédito aprovado!');
  expect(screen.queryByRole('button', { name: 'Enviar' })).toBeNull();
  await act(() => setRemoteValues({}));
  expect(await screen.findByRole('button', { name: 'Enviar' })).toBeOnTheScreen();
  await press('Falar com o BV');
  await waitFor(() => expect(openPage).toHaveBeenCalledWith(expect.stringMatching(/^http.*empr%C3%A9stimo/)));
});

it('counts the documents as sent once all are, and sends again only the one that failed', async () => {
  await setRemoteValues({ feature_flag_upload_documentos_bv: true });
  const phone = await openLoan();
  expect(await screen.findByText(/^Proposta válida até/)).toBeOnTheScreen();
  await press('Enviar');
  const copies = ['rg.jpg', 'crlv.jpg'].map((name) => chooseFile(name));
  await attach('Documento de identificação');
  expect(screen.getByRole('button', { name: 'Confirmar e enviar' })).toBeDisabled();
  await attach('Documento do Veículo');

  backend.faults.push({ method: 'POST', path: UPLOADS, status: 500, times: 1 });
  await press('Confirmar e enviar');
  expect(await screen.findByText(/^Não foi enviado: Documento do Veículo/)).toBeOnTheScreen();
  expect(backend.db.loans[phone]!.status).toBe('CREDITO_APROVADO');

  await press('Confirmar e enviar');
  expect(await screen.findByText(/Seus documentos foram enviados/)).toBeOnTheScreen();
  const sent = backend.requests.filter(({ path }) => path === UPLOADS).map(({ body }) => body);
  expect(sent).toMatchObject([
    { documentType: 'CRLV', refiId: 7, status: 'CREDITO_APROVADO', fileType: 'image/jpeg', file: btoa('foto') },
    { documentType: 'RG_CPF' },
    { documentType: 'CRLV' },
  ]);
  await waitFor(() => expect(copies.some(({ exists }) => exists)).toBe(false));
});

it('counts the documents as sent where BV refuses them because it has them', async () => {
  await setRemoteValues({ feature_flag_upload_documentos_bv: true });
  const phone = await openLoan();
  await press('Enviar');
  for (const title of ['Documento de identificação', 'Documento do Veículo']) {
    chooseFile('documento.jpg');
    await attach(title); // oxlint-disable-line no-await-in-loop
  }
  Object.assign(backend.db.loans[phone]!, { status: 'EM_ANDAMENTO' });
  backend.faults.push({ method: 'POST', path: UPLOADS, status: 409, times: 2 });
  await press('Confirmar e enviar');
  expect(await screen.findByText(/Seu pedido de empréstimo está em andamento/)).toBeOnTheScreen();
});

it('follows a proposal that moves on while its page is open', async () => {
  await setRemoteValues({ feature_flag_upload_documentos_bv: true });
  const phone = await openLoan();
  await press('Enviar');
  await screen.findByText('Escolha os documentos para enviar');
  Object.assign(backend.db.loans[phone]!, { status: 'NEGADO' });
  await press('Voltar');
  expect(await screen.findByText('Empréstimo não aprovado')).toBeOnTheScreen();
});

it('says where the loan can’t be fetched, and tries again', async () => {
  backend.faults.push({ method: 'GET', path: '/refi-service/v1/refi/phone/*', status: 0, times: 1 });
  await openLoan();
  await press('Tentar de novo');
  expect(await screen.findByText('Crédito aprovado!')).toBeOnTheScreen();
});
