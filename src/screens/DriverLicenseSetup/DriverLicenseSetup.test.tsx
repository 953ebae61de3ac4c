/*
 * Runs the licence setup through mounted screens against a fake backend, from typing the CPF or
 * reading a QR code up to the selfie or the home screen. The tests check three sides of each path:
 * what the person sees, which requests reached the backend, and what the analytics got. Much of it
 * concerns failures, such as a lost connection, a refusal, an outdated app or a cancelled camera,
 * and what must survive them. Native parts like the camera and the opening of links are mocked,
 * and the scanner's callbacks are called by hand.
 */
import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { OPEN_LICENSE, signInWithLicense } from '@test/license';
import { mount, signIn } from '@test/mount';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { type Barcode, useBarcodeScannerOutput } from 'react-native-vision-camera-barcode-scanner';

import { MMKVDriversLicenseKeys } from '@/hooks/driversLicense/useDriverLicense';
import { devicePermissions } from '@/platform/devicePermissions';
import { getMMKVInstance } from '@/platform/fastStore';
import { openReading, QrCodeReaderModule, ReadingCancelled } from '@/platform/qrCodeReader';
import { store } from '@/store/store';

const CPF = '12345678909';
const NUMBER = 'Número da CNH (Nº registro)';
const SELFIE = 'Para continuar,\nvocê deve tirar uma\nfoto sua';
const type = async (label: string, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);
/**
 * A function, not a constant, so each call reads the user as the backend holds it at that moment.
 */
const user = () => backend.db.users['11987654321']!;
/**
 * The bodies of the licence requests in the order they were sent. Failed tries count too, which
 * matters wherever a test picks one by its index.
 */
const setups = () => backend.requests.filter(({ path }) => path.startsWith('/cnh/')).map(({ body }) => body);

/** Sets the data that the services need for a licence in each state. */
const askFor = (inputs: Record<string, string[]>) => {
  // Only the inputs are replaced; the rest of the setup data is copied, so the screens still find
  // what they need.
  const { setupMoment } = store.getState().onboarding;
  const cnh = { ...setupMoment.cnh, inputs };
  store.dispatch({ type: 'VALUE_PROPOSITION_SUCCESS', onboarding: { setupMoment: { ...setupMoment, cnh } } });
};

it('sets the licence up while signing up: what is typed stays until it is accepted', async () => {
  await signIn({ firstLogin: true });
  // An old answer about the points of a former licence.
  getMMKVInstance().set(MMKVDriversLicenseKeys.scoreAlertCheck, false);
  await mount('UserInputCpf', { stateSelected: 'SP' });
  // The last check digit is wrong. For 123456789 the weighted sums are 210 and then 255, with the
  // remainders 1 and 2 modulo 11, which give the digits 0 and 9. So only the ending 09 passes.
  await type('Número de CPF', '123.456.789-00');
  expect(screen.getByText('Etapa 7 de 8')).toBeOnTheScreen();
  await press('Próximo');
  expect(screen.getByText('CPF inválido')).toBeOnTheScreen();
  await type('Número de CPF', '123.456.789-09');
  await press('Próximo');

  // An accepted CPF clears the old answer, so the alert about missing points can appear for the
  // new licence.
  expect(getMMKVInstance().getBoolean(MMKVDriversLicenseKeys.scoreAlertCheck)).toBeUndefined();

  // Ten digits are one too few. The screen must refuse them itself, which the empty list of
  // requests proves.
  await type(NUMBER, '1234567890');
  // Earlier screens of the stack stay mounted and have a button of the same name, so the last
  // match is the one on top.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Próximo' }).at(-1)!);
  expect(screen.getByText('CNH inválida')).toBeOnTheScreen();
  expect(setups()).toEqual([]);
  await type(NUMBER, '12345678901');
  // Exactly one request fails without a response. The next try goes through, so the test can
  // compare the two.
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 0, times: 1 });
  await fireEvent.press(screen.getAllByRole('button', { name: 'Próximo' }).at(-1)!);
  await press('Valeu, Tarvio!');
  // A lost connection is no answer from the service, so the sign-up must stay open here. A
  // refusal, in the tests further down, ends it.
  expect(user().firstLogin).toBe(true);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Voltar' }).at(-1)!);
  await press('Próximo');
  expect(await screen.findByLabelText(NUMBER)).toHaveProp('value', '12345678901');

  await fireEvent.press(screen.getAllByRole('button', { name: 'Próximo' }).at(-1)!);
  expect(await screen.findByText(SELFIE)).toBeOnTheScreen();
  // Index 1 is the second try; index 0 is the one that failed on purpose.
  expect(setups()[1]).toMatchObject({ cpf: CPF, state: 'SP', cnh: '12345678901', withoutCnh: false, rg: '' });
  await waitFor(() => expect(user()).toMatchObject({ firstLogin: false, cpf: CPF, state: 'SP' }));
  await expectEvent('amplitude', { event: 'Adicionou CNH' });
  expect(JSON.stringify(backend.events)).not.toContain(CPF);
});

it('shows nobody what another person has typed', async () => {
  await signIn();
  await mount('UserInputCnhData', { stateSelected: 'SP', cpf: CPF });
  await type(NUMBER, '12345678901');
  // The screen stays mounted while the account changes, so the empty field shows that the typed
  // number belongs to the person and not to the screen.
  await signIn({ id: 'bia', phone: '21922220002' });
  expect(screen.getByLabelText(NUMBER)).toHaveProp('value', '');
});

it('asks what the state wants, and sends days as they are in Brazil', async () => {
  // The test never fills in "signo", and the request still goes out. An input that the app doesn't
  // know must not block the setup.
  askFor({ MG: ['expirationDate', 'fullName', 'signo'] });
  await signIn();
  await mount('UserInputCnhData', { stateSelected: 'MG', cpf: CPF, editFromHome: true });
  // 29 February doesn't exist in 2023 but does in 2024, so this tells a real calendar check from a
  // mere check of the format.
  await type('Data de validade da sua CNH', '29022023');
  await type('Nome completo\n(Como consta no documento)', 'Maria Souza');
  await press('Próximo');
  expect(screen.getByText('Data ou formato inválido, digite dd/mm/aaaa')).toBeOnTheScreen();
  await type('Data de validade da sua CNH', '29022024');
  await press('Próximo');
  await waitFor(() => expect(setups()).toHaveLength(1));
  // Midnight of that day in Brazil, three hours behind UTC. Midnight in UTC would still be 28
  // February there.
  const moment = '2024-02-29T03:00:00.000Z';
  expect(setups()[0]).toMatchObject({ expirationDate: moment, cnh_expiration_date: moment, fullName: 'Maria Souza' });
});

it('sends the CPF alone where the state wants no more; a refusal for good still ends the sign-up', async () => {
  // No state asks for more data here, so the CPF is the last step and the counter says 7 of 7
  // instead of 7 of 8.
  askFor({});
  await signIn({ firstLogin: true });
  await mount('UserInputCpf', { stateSelected: 'RJ' });
  await type('Número de CPF', '77788899941');
  expect(screen.getByText('Etapa 7 de 7')).toBeOnTheScreen();
  await press('Próximo');
  expect(await screen.findByText('CNH não encontrada')).toBeOnTheScreen();
  // toEqual is strict on purpose: a further field with content in the body would fail the test.
  expect(setups()).toEqual([{ cpf: '77788899941', state: 'RJ' }]);
  await press('Entendi');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  await waitFor(() => expect(user().firstLogin).toBe(false));
  // The sign-up has ended, but no licence was added, so the event for that must be absent.
  expect(JSON.stringify(backend.events)).not.toContain('Adicionou CNH');
});

it('closes the sign-up with a refusal, too, and leaves the next try and the way past the licence open', async () => {
  askFor({});
  await signIn({ firstLogin: true });
  await mount('StateSelector');
  await fireEvent.press(await screen.findByRole('radio', { name: 'Rio de Janeiro' }));
  await press('Próximo');
  await type('Número de CPF', '88899900078');
  await fireEvent.press(screen.getAllByRole('button', { name: 'Próximo' }).at(-1)!);
  await press('Tentar de novo');
  // The sign-up counts as closed although the person chose to try again; the steps after this
  // check that the way back and the way past the licence still work.
  await waitFor(() => expect(store.getState().user.user.firstLogin).toBe(false));
  await fireEvent.press(screen.getAllByRole('button', { name: 'Voltar' }).at(-1)!);
  expect(await screen.findByRole('button', { name: 'Pular cadastro da CNH' })).toBeOnTheScreen();
  await expectEvent('amplitude', { event: 'Visualizou a home pela primeira vez (signup)' });
  expect(JSON.stringify(backend.events)).not.toContain('Adicionou CNH');
});

it('leads to the store whose version the licence service no longer takes', async () => {
  // The mock keeps the test from opening a real link and lets it count the calls.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  askFor({});
  await signIn();
  await mount('UserInputCpf', { stateSelected: 'RJ', editFromHome: true });
  await type('Número de CPF', '99900011112');
  await press('Próximo');
  await press('Atualizar');
  expect(openURL).toHaveBeenCalledTimes(1);
  // Opening the store must not close the drawer, because the app is still too old when the person
  // returns.
  expect(screen.getByText('Atualize o app')).toBeOnTheScreen();
});

it('needs no new proof for a licence whose holder is known', async () => {
  // The same CPF already has a licence for this account, so the setup leads straight home and
  // skips the selfie that the first test ends with.
  await signInWithLicense(CPF, OPEN_LICENSE);
  await mount('UserInputCnhData', { stateSelected: 'SP', cpf: CPF, editFromHome: true });
  await type(NUMBER, '12345678901');
  await press('Próximo');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
});

it('reads the QR code as often as it takes', async () => {
  jest.spyOn(devicePermissions, 'camera').mockResolvedValue('before');
  const reader = jest.spyOn(QrCodeReaderModule, 'showQrReader');
  await signIn();
  await mount('SetupSelector', { stateSelected: 'PR' });
  await press(/^Tirar foto do QR Code/);
  const read = () => press('Tirar foto do QR code');
  const FAILED = /Não conseguimos ler o QR Code/;

  reader.mockRejectedValueOnce(new Error('Lente suja'));
  await read();
  expect(await screen.findByText(FAILED)).toBeOnTheScreen();
  // Cancelling isn't a failure: it shows no message and also removes the one left by the reading
  // before.
  reader.mockRejectedValueOnce(new ReadingCancelled());
  await read();
  await waitFor(() => expect(screen.queryByText(FAILED)).toBeNull());

  // The reading itself works, but the content is no licence. This failure comes up after the
  // reader has returned, unlike the rejection above.
  reader.mockResolvedValueOnce(btoa('borrado'));
  await read();
  expect(await screen.findByText('Não conseguimos ler o QR Code')).toBeOnTheScreen();
  reader.mockResolvedValueOnce(btoa(`CNH${CPF}PR`));
  await press('Tirar outra foto');
  expect(await screen.findByText(SELFIE)).toBeOnTheScreen();
  expect(store.getState().driverLicense).toMatchObject({ cpf: CPF, state: 'PR' });
  expect(backend.db.driversLicenses).toMatchObject({ 'usuario-de-teste': { cpf: CPF } });
});

it('hands over the bytes of a code as they are, and closes the camera without a word', async () => {
  jest.spyOn(devicePermissions, 'camera').mockResolvedValue('granted');
  await signIn();
  await mount('SetupDriversLicenseQRCodeInstructions', { stateSelected: 'PR' });
  const open = async () => {
    await press('Tirar foto do QR code');
    await waitFor(() => expect(openReading.get()).toBeDefined());
    // The hook gets new callbacks when the scanner is rendered, so the arguments of its last call
    // belong to the reading that is open now. Waiting for openReading first makes sure that there
    // is one.
    return waitFor(() => jest.mocked(useBarcodeScannerOutput).mock.lastCall![0]);
  };
  // Kept after the cancelling, so that its callback can be called when a second reading is already
  // open.
  const first = await open();
  await press('Cancelar');
  expect(screen.queryByText(/Não conseguimos/)).toBeNull();

  const camera = await open();
  // Late errors from the closed camera must be ignored.
  await act(async () => first.onError(new Error('Câmera fechada')));
  // The bytes count from 0 to 255 again and again; the last one, at index 2952, is 136. Many of
  // them aren't valid text, so decoding the code as a string on the way would change them.
  const bytes = Uint8Array.from({ length: 2953 }, (_, index) => index % 256);
  const code = { rawBytes: bytes.buffer } as Barcode;
  await act(async () => {
    // A scan without codes must not end the reading, and the repeated code must not send a second
    // request.
    camera.onBarcodeScanned([]);
    camera.onBarcodeScanned([code]);
    camera.onBarcodeScanned([code]);
  });
  await press('Pular cadastro da CNH');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  const sent = backend.requests.filter(({ path }) => path.endsWith('/setup/qrcode')).map(({ body }) => body);
  // One entry proves that the late error, the empty scan and the duplicate left no trace, and the
  // equal base64 text proves that the bytes arrived unchanged.
  expect(sent).toEqual([{ binBase64: Buffer.from(bytes).toString('base64') }]);
});
