/*
 * Follows a SIM loan after its proposal: the code by SMS, the documents, the vehicle's photos, the
 * signature and the statuses that come later. openLoan signs a person in, puts a loan with the
 * wanted status into the fake backend and mounts the loan's screen. The tests then act as the
 * person while they change the loan in the backend, make single requests fail or hold them back.
 * Permissions for location and camera are granted by default, and a test refuses one for a single
 * call where it needs to.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { chooseFile } from '@test/files';
import { moveLoan, newLoan } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getCurrentPositionAsync } from 'expo-location';

import { lookAgain } from '@/api/queryClient';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { devicePermissions } from '@/platform/devicePermissions';

import type { SimLoan } from './simClient';

// Accuracy is an empty object, so reading a level from it gives undefined instead of throwing. The
// fixed position is what the upload is expected to carry.
jest.mock('expo-location', () => ({
  Accuracy: {},
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: -23.5, longitude: -46.6, altitude: 760 } })),
}));

const PARTNER = '/refi-service/v1/partner/sim';
/**
 * In the order in which 'advance' moves a loan, so a status's index is the number of moves it
 * takes to get there.
 */
const STEPS: SimLoan['status'][] = ['AUTENTICACAO', 'DOCUMENTOS', 'VISTORIA', 'ASSINATURA_CONTRATO', 'EM_ANDAMENTO'];

beforeEach(() => {
  // Changes the shared array itself, so that the searches after a failed request don't wait.
  PAUSES_BEFORE_LOOKS.fill(0);
  jest.spyOn(devicePermissions, 'location').mockResolvedValue('before');
  jest.spyOn(devicePermissions, 'camera').mockResolvedValue('granted');
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});

/** Opens the loan of a person who has reached this status with SIM. */
const openLoan = async (status: SimLoan['status'], given?: Partial<SimLoan>) => {
  const { phone } = await signIn({ plate: 'EMP1A29' });
  const ids = { id: 1, externalId: 'proposta-1', userPhone: phone, cpf: '52998224725', fullName: 'Maria Souza' };
  backend.db.loans[phone] = newLoan({ partner: 'SIM', amount: 20_000, ...ids });
  // VISTORIA has index 2 and takes two moves. AUTENTICACAO has index 0, so the loan stays as it
  // was made.
  for (let step = STEPS.indexOf(status); step > 0; step -= 1) moveLoan(backend, phone, 'advance');
  // Applied after the moves, so a test can replace even the status, for example with one that
  // STEPS doesn't have.
  Object.assign(backend.db.loans[phone], given);
  await mount('SimStack', { screen: 'SimPosPedido' });
  return phone;
};

const callsTo = (path: string) => backend.requests.filter((request) => request.path === PARTNER + path);
/**
 * Fails the next matching request and no more. Status 0 stands for a connection that broke, other
 * numbers for an answer from the server.
 */
const fail = (method: string, path: string, status: number) =>
  backend.faults.push({ method, path: PARTNER + path, status, times: 1 });

describe('the code by SMS', () => {
  const type = async (code: string) => fireEvent.changeText(await screen.findByLabelText('Código de 5 dígitos'), code);

  it('is told from a connection that failed, and a right one leads to the documents', async () => {
    // The type wants a text for the phone. The cast lets a number through, to show that the code
    // can be sent with it as well.
    const phone = await openLoan('AUTENTICACAO', { userPhone: 11987654321 as never });
    await press('Receber código via SMS');
    await waitFor(() => expect(backend.db.simCodes[phone]).toBeDefined());
    const { code } = backend.db.simCodes[phone]!;

    // Four digits send nothing. The fifth one sends the code by itself, which is why no button is
    // pressed after typing.
    await type(code.slice(0, 4));
    expect(callsTo('/token-validate')).toHaveLength(0);
    await type('00000');
    expect(await screen.findByText('Ops! Código inválido!')).toBeOnTheScreen();
    await press('Valeu, Tarvio!');

    // The right code meets a broken connection. The person gets another try with it, and isn't
    // told that the code is wrong.
    fail('POST', '/token-validate', 0);
    await type(code);
    await press('Tentar de novo');
    expect(screen.queryByText('Ops! Código inválido!')).toBeNull();
    expect(await screen.findByText('Envio digital de documentos')).toBeOnTheScreen();
    // The list of steps changes as soon as SIM reports it.
    expect(await screen.findAllByLabelText('Concluído')).toHaveLength(1);
  });

  it('says that no SMS went out, or that its code has run out, and sends another at once', async () => {
    const phone = await openLoan('AUTENTICACAO');
    fail('GET', '/send-token', 500);
    await press('Receber código via SMS');
    expect(await screen.findByText(/Não conseguimos enviar o código/)).toBeOnTheScreen();
    await press('Reenviar código via SMS');
    expect(await screen.findByRole('button', { name: /^Aguarde/ })).toBeDisabled();

    const sent = backend.db.simCodes[phone]!;
    // Dates the code back to 1970, so that it has run out although it is the right one.
    sent.sentAt = new Date(0).toISOString();
    await type(sent.code);
    expect(await screen.findByText('Este código não vale mais. Peça outro.')).toBeOnTheScreen();
    // The button was disabled with a waiting time before. An expired code lifts that, so the press
    // works at once.
    await press('Reenviar código via SMS');
    await waitFor(() => expect(backend.db.simCodes[phone]!.code).not.toBe(sent.code));
  });
});

describe('files', () => {
  // Waits for the delete button, which shows that the file is attached. Without this, the next
  // attachment could start too early.
  const attach = async (title: string) => {
    await press(`${title}: Enviar documento`);
    await press('Continuar');
    await screen.findByRole('button', { name: `${title}: Excluir` });
  };

  it('go out together with the device’s place, again as a whole after a failure, and lead to the next step', async () => {
    await openLoan('DOCUMENTOS');
    await press('Enviar');
    // The files are handed out in this order, so the vehicle's document gets crlv.pdf and the two
    // sides of the identity document get the photos.
    const copies = ['crlv.pdf', 'frente.jpg', 'verso.jpg'].map((name) => chooseFile(name));
    await attach('Impresso ou digital');
    await attach('Frente do documento');
    // One of three files is still missing, so nothing can be sent yet.
    expect(screen.getByRole('button', { name: 'Confirmar e enviar' })).toBeDisabled();
    await attach('Verso do documento');

    // The place is part of the upload's signature. First the permission is refused, then the
    // position can't be found, and in both cases no file may leave the device.
    jest.mocked(devicePermissions.location).mockResolvedValueOnce('denied');
    await press('Confirmar e enviar');
    expect(await screen.findByText(/sua localização precisa/)).toBeOnTheScreen();
    jest.mocked(getCurrentPositionAsync).mockRejectedValueOnce(new Error('sem sinal'));
    await press('Confirmar e enviar');
    expect(await screen.findByText(/Não conseguimos saber onde você está/)).toBeOnTheScreen();
    expect(callsTo('/files')).toHaveLength(0);

    fail('POST', '/files', 500);
    await press('Confirmar e enviar');
    expect(await screen.findByText(/tente de novo em instantes/)).toBeOnTheScreen();
    await press('Confirmar e enviar');
    expect(await screen.findByText('• Foto do motor do veículo')).toBeOnTheScreen();
    // The failed request and its repetition. The second is checked below, since it must carry all
    // three files again and not just a rest.
    expect(callsTo('/files')).toHaveLength(2);
    expect(callsTo('/files')[1]!.body).toMatchObject({
      proposalId: 'proposta-1',
      document: '52998224725',
      signature: { geoLocation: { latitude: -23.5, longitude: -46.6 } },
      files: [
        { type: 'DOC_IDENTIDADE_FRENTE', fileName: 'frente.jpg', data: btoa('foto') },
        { type: 'DOC_IDENTIDADE_VERSO', fileName: 'verso.jpg' },
        { type: 'CRLV', fileName: 'crlv.pdf', name: 'crlv.pdf' },
      ],
    });
    // Once the files have arrived, the app's copies of them are deleted from the device.
    await waitFor(() => expect(copies.some(({ exists }) => exists)).toBe(false));
  });

  const takePhotos = async () => {
    await press('Enviar');
    for (const title of ['Foto do motor', 'Foto da traseira']) {
      // oxlint-disable-next-line no-await-in-loop -- one photo after the other
      await takePhoto(title);
    }
  };

  it('count as sent where the loan has moved on meanwhile, but not where SIM is behind', async () => {
    const phone = await openLoan('VISTORIA');
    await takePhotos();
    // DOCUMENTOS comes before VISTORIA, so this status is no proof that the photos arrived, and
    // the person is asked to try again.
    Object.assign(backend.db.loans[phone]!, { status: 'DOCUMENTOS' });
    await press('Confirmar e enviar');
    expect(await screen.findByText(/tente de novo em instantes/)).toBeOnTheScreen();
    // A status after VISTORIA means that the photos are no longer needed, so the app goes on as if
    // this upload had succeeded.
    Object.assign(backend.db.loans[phone]!, { status: 'ASSINATURA_CONTRATO' });
    await press('Confirmar e enviar');
    expect(await screen.findByText('Assinatura com selfie')).toBeOnTheScreen();
  });

  it('hold nobody up where their way takes long, and stay attached', async () => {
    await openLoan('VISTORIA');
    await takePhotos();
    // The upload gets no answer until release() is called below.
    const upload = backend.hold(`${PARTNER}/files`);
    // Fake timers start after the photos are attached and end right after the wait, so the other
    // steps run in real time.
    jest.useFakeTimers();
    await press('Confirmar e enviar');
    await waitFor(() => expect(callsTo('/files')).toHaveLength(1));
    expect(screen.queryByText('Cancelar envio')).toBeNull();
    // The button to cancel isn't there at first, but it is after 20 seconds. The async form lets
    // promises settle between the timers, and act applies the resulting updates.
    await act(() => jest.advanceTimersByTimeAsync(20_000));
    jest.useRealTimers();
    await press('Cancelar envio');
    expect(screen.queryByText('Carregando...')).toBeNull();
    // Cancelling ends the wait but keeps the photos, so the same ones can be sent again without
    // taking them anew.
    expect(screen.getByRole('button', { name: 'Foto do motor: Excluir' })).toBeOnTheScreen();

    upload.release();
    await press('Confirmar e enviar');
    expect(await screen.findByText('Assinatura com selfie')).toBeOnTheScreen();
  });

  it('aren’t asked for before SIM’s number of the loan is there', async () => {
    // externalId goes into the upload as proposalId, so without it the files would belong to no
    // proposal.
    const phone = await openLoan('DOCUMENTOS', { externalId: undefined });
    await press('Enviar');
    expect(await screen.findByText(/ainda não tem um número/)).toBeOnTheScreen();
    Object.assign(backend.db.loans[phone]!, { externalId: 'proposta-1' });
    // The retry fetches the loan again and finds the number that was added meanwhile.
    await press('Tentar de novo');
    expect(await screen.findByRole('button', { name: 'Impresso ou digital: Enviar documento' })).toBeOnTheScreen();
  });
});

/**
 * Declared below its first use in takePhotos. That works because the tests run after the whole
 * module has loaded.
 */
const takePhoto = async (title: string) => {
  await press(`${title}: Enviar foto`);
  await press('Continuar');
  await press('Tirar foto');
  await screen.findByRole('button', { name: `${title}: Excluir` });
};

it('opens the camera only with both permissions, and lets the person out of it', async () => {
  await openLoan('VISTORIA');
  await press('Enviar');
  await press('Foto do motor: Enviar foto');
  // Refuses the location for one call, while the camera stays granted. One missing permission is
  // enough to keep the camera closed.
  jest.mocked(devicePermissions.location).mockResolvedValueOnce('denied');
  await press('Continuar');
  expect(await screen.findByText(/localização e câmera.* precisa, não a aproximada/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Tirar foto' })).toBeNull();

  // The refusal is used up, so this try gets the default from beforeEach and the camera opens.
  await press('Tentar novamente');
  await screen.findByRole('button', { name: 'Tirar foto' });
  await press('Cancelar');
  expect(await screen.findByRole('button', { name: 'Continuar' })).toBeOnTheScreen();
});

it('has a contract signed only after it was shown, as it is now, and knows that a cancelled signature may have come', async () => {
  const phone = await openLoan('ASSINATURA_CONTRATO');
  // The contract can't be loaded at first. The page offers a retry before it asks for anything
  // else.
  fail('GET', '/contract-summary', 500);
  await press('Continuar para assinatura');
  await press('Tentar de novo');
  await screen.findByText('Abra as Condições de Contratação antes de assinar.');
  await takePhoto('Selfie para assinatura');
  // Looks the checkbox up each time, as its state changes with the steps below.
  const agreement = () => screen.getByRole('checkbox');
  // The selfie alone doesn't allow consent: the contract must have been opened first.
  expect(agreement()).toBeDisabled();

  const read = async () => {
    await press('Condições de Contratação', 'link');
    await screen.findByTestId('web-view');
    // The page below the contract has a back button too, so the last one found belongs to the
    // contract on top.
    await act(async () => fireEvent.press(screen.getAllByRole('button', { name: 'Voltar' }).at(-1)!));
    // Having opened the contract isn't consent yet. Sending takes the tick that follows.
    expect(screen.getByRole('button', { name: 'Confirmar e enviar' })).toBeDisabled();
    await fireEvent.press(agreement());
  };
  await read();
  // The contract is fetched again on sending, to compare it with the one shown. If that fails,
  // nothing is signed.
  fail('GET', '/contract-summary', 0);
  await press('Confirmar e enviar');
  expect(await screen.findByText(/Confira sua conexão/)).toBeOnTheScreen();
  // A new amount changes the contract's text. The consent given to the former text is then taken
  // back, and the person must open the contract and agree once more.
  backend.db.loans[phone]!.approvedAmount = 5000;
  await press('Confirmar e enviar');
  expect(await screen.findByText(/^As Condições de Contratação mudaram/)).toBeOnTheScreen();
  expect(agreement()).toBeDisabled();
  expect(agreement()).not.toBeChecked();
  expect(callsTo('/files')).toHaveLength(0);

  await read();
  // Never released, so the app can't know whether the signature arrived. The message after
  // cancelling has to leave that open.
  backend.hold(`${PARTNER}/files`);
  jest.useFakeTimers();
  await press('Confirmar e enviar');
  await waitFor(() => expect(callsTo('/files')).toHaveLength(1));
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  jest.useRealTimers();
  await press('Cancelar envio');
  expect(screen.getByText(/o contrato pode já ter sido assinado/)).toBeOnTheScreen();
  // Moves the loan from ASSINATURA_CONTRATO to EM_ANDAMENTO, as if the cancelled upload had
  // arrived after all. The screen notices this without another press.
  moveLoan(backend, phone, 'advance');
  expect(await screen.findByText(/está sendo analisada pelo Empréstimo SIM/)).toBeOnTheScreen();
});

// Each row has a status, a text that the screen must show and the button that leads on. ALGO_NOVO
// is a status the app doesn't know, and it must still give a usable screen.
it.each<[string, string, string]>([
  ['CREDITO_APROVADO', 'Recebimento do dinheiro', 'Baixar app do SIM'],
  ['CONCLUIDO', 'Pedido concluído', 'Baixar app do SIM'],
  ['PENDENCIAS', 'Análise do crédito', 'Lembrar mais tarde'],
  ['NEGADO', 'Cancelado', 'Veja outras opções'],
  ['ALGO_NOVO', 'Em andamento', 'Falar com Empréstimo SIM'],
])('shows a loan that is %s as “%s”, with a way on', async (status, tip, action) => {
  await openLoan('EM_ANDAMENTO', { status } as Partial<SimLoan>);
  expect(await screen.findByRole('button', { name: action })).toBeOnTheScreen();
  // The text may appear more than once, for example in the list of steps too, so the first match
  // is enough.
  expect(screen.getAllByText(tip)[0]).toBeOnTheScreen();
});

it('leads who is refused while the app is open to what the others lend', async () => {
  const phone = await openLoan('EM_ANDAMENTO');
  await screen.findByText('Etapas do empréstimo');
  moveLoan(backend, phone, 'deny');
  // Has the app fetch the loan again after the change in the backend, so the refusal shows on a
  // screen that is already open.
  await act(() => lookAgain(['creditas']));
  await press('Veja outras opções');
  await press('Simular empréstimo');
  expect(await screen.findByLabelText('Qual é seu CPF?')).toBeOnTheScreen();
});

it('says where the loan can’t be fetched, under its header, and tries again', async () => {
  // Must be set before openLoan, because mounting the screen already fetches the loan. The retry
  // then finds the fault used up.
  backend.faults.push({ method: 'GET', path: '/refi-service/v1/refi/phone/*', status: 0, times: 1 });
  await openLoan('EM_ANDAMENTO');
  await press('Tentar de novo');
  expect(await screen.findByText('Etapas do empréstimo')).toBeOnTheScreen();
});
