import { expectEvent, press } from '@test/actions';
import { backend, fetchFromBackend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { act, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { AccessibilityInfo, Linking } from 'react-native';

import type { Insurance } from '@/api/insurance/insurance';
import { lookAgain } from '@/api/queryClient';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';

import { deadlineText } from './deadlineText';

const ID = 8361;
const ORDERS = '/vehicle-insurance-service/v2/insurance/phone/11987654321';

// Turns off pulsing animations, which would continue while a slow machine is drawing.
beforeEach(() => void jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true));

/** The insurer changes the order's status. */
const move = async (...moves: string[]) => {
  // oxlint-disable-next-line no-await-in-loop -- one after another
  for (const name of moves) await fetchFromBackend(`/_local/insurances/${ID}/${name}`, { method: 'POST' });
};

const openOrder = async (moves: string[], insuranceId = ID) => {
  await signIn({ plate: 'APO8H36' });
  await move(...moves);
  await mount('SuhaiStack', { screen: 'VistoriaPosPedido', params: { insuranceId } });
};

it.each([
  [['inspect'], /^Estamos criando um link para você enviar as fotos/, undefined],
  [['sendPhotoLink'], /^Envie as fotos em \d dias$/, 'Enviar fotos'],
  [['askMorePhotos'], /^Envie as fotos em \d dias$/, 'Enviar fotos'],
  [['analysePhotos'], /^A seguradora está analisando as suas fotos/, undefined],
  [['askTracker'], /^Agende a instalação do rastreador em até \d dias$/, 'Agendar instalação'],
  [['scheduleTracker'], /^A instalação do rastreador foi agendada/, undefined],
  [['missTracker'], /^Você perdeu a data agendada/, 'Reagendar instalação'],
])('after %s asks for what the insurer waits for, and for nothing else', async (moves, text, button) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openOrder(moves);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  const wanted = screen.queryByRole('button', { name: /Enviar|gendar/ });
  if (!button) return expect(wanted).toBeNull();
  await press(button);
  return expect(openURL).toHaveBeenCalledWith(expect.stringContaining('/outside/'));
});

it('has a boleto to pay only as long as it is to be paid', async () => {
  await openOrder(['accept']);
  expect(await screen.findByText(/^Pague boleto até \d\d\/\d\d$/)).toBeOnTheScreen();
  await press('Copiar código');
  expect(setStringAsync).toHaveBeenLastCalledWith(backend.db.insurances['11987654321']![0]!.barcodeNumber);

  await move('pay');
  await act(() => lookAgain(['getAllInsurancesSuhai']));
  expect(await screen.findByText('Concluído')).toBeOnTheScreen();
  expect(screen.queryByText(/boleto até|Copiar código/)).toBeNull();
  await press('Meu seguro', 'link');
  expect(await screen.findByText('Ver boletos')).toBeOnTheScreen();
});

it('takes no other order for one that it can’t find', async () => {
  await openOrder(['accept'], 1);
  expect(await screen.findByText('Não encontramos este pedido de seguro.')).toBeOnTheScreen();
  expect(screen.queryByText('Copiar código')).toBeNull();
});

it.each([500, 0])('says that the order didn’t come: %i', async (status) => {
  backend.faults.push({ method: 'GET', path: ORDERS, status, times: 1 });
  await openOrder(['sendPhotoLink']);
  expect(await screen.findByText(/^Não conseguimos carregar o seu seguro/)).toBeOnTheScreen();
  await press('Tentar de novo');
  expect(await screen.findByText('Envio de fotos do veículo')).toBeOnTheScreen();
});

describe('other terms', () => {
  const REFUSE = { method: 'PUT', path: `/vehicle-insurance-service/v1/insurance/${ID}/refuse`, times: 1 };
  const refusals = () => backend.requests.filter(({ path }) => path === REFUSE.path);

  beforeEach(async () => {
    PAUSES_BEFORE_LOOKS.fill(0);
    await openOrder(['offerOtherTerms']);
    expect(await screen.findByText('80% do valor da FIPE')).toBeOnTheScreen();
  });

  it('end the order when they are refused', async () => {
    await press('Recusar');
    expect(await screen.findByText('Você recusou as novas condições da seguradora.')).toBeOnTheScreen();
    expect(screen.queryByText('Recusar')).toBeNull();
    expect(refusals()).toHaveLength(1);
  });

  it('aren’t refused where they have changed since', async () => {
    backend.db.insurances['11987654321']![0]!.percentageCoverage = 90;
    await press('Recusar');
    expect(await screen.findByText('As condições mudaram. Confira antes de recusar.')).toBeOnTheScreen();
    expect(screen.getByText('90% do valor da FIPE')).toBeOnTheScreen();
    expect(refusals()).toHaveLength(0);
  });

  it('aren’t refused again while nobody knows what became of it', async () => {
    backend.faults.push({ ...REFUSE, status: 0 });
    await press('Recusar');
    expect(await screen.findByText(/^Ainda não sabemos se a recusa foi registrada/)).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Recusar' })).toBeNull();
  });

  it('can be refused again after a failure', async () => {
    backend.faults.push({ ...REFUSE, status: 400 });
    await press('Recusar');
    expect(await screen.findByText(/^Não conseguimos registrar a recusa/)).toBeOnTheScreen();
    await press('Recusar');
    expect(await screen.findByText('Você recusou as novas condições da seguradora.')).toBeOnTheScreen();
  });
});

describe('Meu seguro', () => {
  const open = (name: 'MeuSeguroSuhaiScreen' | 'MeuSeguroAllInstallmentsScreen' = 'MeuSeguroSuhaiScreen') =>
    mount('SuhaiStack', { screen: name });

  it('calls whom the insurer names, and shows the policy', async () => {
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
    await signIn({ plate: 'APO8H36' });
    await open();
    expect(await screen.findByText('Ativo')).toBeOnTheScreen();
    await press(/^Roubo e furto/, 'link');
    expect(openURL).toHaveBeenCalledWith('tel:08003278424');
    await expectEvent('amplitude', { event: 'Suhai_Clicou_Telefone_Roubo_e_Furto ' });
    await press('Ver minha apólice');
    expect(await screen.findByText('Apólice Suhai')).toBeOnTheScreen();
  });

  it('is that of the current vehicle, never another’s', async () => {
    const { lastVehicleId: insured } = await signIn({ plate: 'APO8H36' });
    const other = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === 'LIV1A00')!.id;
    await signIn({ vehicleIds: [insured!, other], lastVehicleId: other });
    await open();
    expect(await screen.findByText('Não encontramos um seguro ativo para este veículo.')).toBeOnTheScreen();
    expect(screen.queryByText('Ver boletos')).toBeNull();
  });

  it('says what to do about a suspended policy, and asks again for one that didn’t come', async () => {
    await signIn({ plate: 'APO8H36' });
    await move('suspend');
    backend.faults.push({ method: 'GET', path: '/vehicle-insurance-service/policy/*', status: 500, times: 1 });
    await open();
    await press('Tentar de novo');
    expect(
      await screen.findByText(/^Pague os boletos atrasados até \d\d\/\d\d\/\d{4} para reativar/),
    ).toBeOnTheScreen();
    expect(screen.getByText('Suspenso')).toBeOnTheScreen();
  });

  it('lists the boletos, and opens those that can be', async () => {
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
    await signIn({ plate: 'APO8H36' });
    await move('suspend');
    backend.faults.push({ method: 'GET', path: '/vehicle-insurance-service/v1/installments/*', status: 500, times: 1 });
    await open('MeuSeguroAllInstallmentsScreen');
    expect(await screen.findByText(/^Não conseguimos carregar os boletos/)).toBeOnTheScreen();
    await press('Tentar de novo');
    await press(/Atrasado/, 'link');
    expect(openURL).toHaveBeenCalledWith(expect.stringContaining('/outside/Boleto'));
    expect(screen.queryByRole('link', { name: /Pago/ })).toBeNull();
  });
});

it('fetches the conditions again where something else came', async () => {
  await signIn({ plate: 'SEG5E33' });
  const path = '/vehicle-insurance-service/v1/suhai/general/conditions';
  backend.faults.push({ method: 'GET', path, status: 200, body: {}, times: 1 });
  await mount('SuhaiStack', { screen: 'GeneralConditionsPdfView' });
  await press('Tentar de novo');
  await waitFor(() => expect(screen.queryByText(/^Não conseguimos abrir/)).toBeNull());
  expect(screen.getByText('Condições gerais do seguro')).toBeOnTheScreen();
});

const NOON = new Date(2027, 0, 5, 12).getTime();
const later = (hours: number) => new Date(NOON + hours * 3_600_000).toISOString();

it.each<[string, Partial<Insurance>, string | undefined]>([
  ['in 30 hours', { inspectionDueDate: later(30) }, 'Envie as fotos em 2 dias'],
  ['in 10 hours', { inspectionDueDate: later(10) }, 'Envie as fotos em 1 dia'],
  ['today, at no certain hour', { inspectionDueDate: '2027-01-05' }, 'Envie as fotos em 1 dia'],
  ['3 days ago', { inspectionDueDate: later(-72) }, undefined],
  ['at no date', { inspectionDueDate: 'amanhã' }, undefined],
  ['for a card', { status: 'PAGAMENTO', paymentMethod: 'CARTAO', paymentDueDate: '2027-01-09' }, undefined],
  [
    'for a boleto',
    { status: 'PAGAMENTO', paymentMethod: 'BOLETO', paymentDueDate: '2027-01-09' },
    'Pague boleto até 09/01',
  ],
])('tells a deadline %s', (_, fields, text) => {
  const order = { partner: 'SUHAICAR', status: 'VISTORIA', collateralInspectionLink: 'https://fotos.exemplo' } as const;
  expect(deadlineText({ ...order, ...fields }, NOON)).toBe(text);
});

it('offers another insurance at once to who has refused the new terms', async () => {
  await signIn({ plate: 'APO8H36' });
  await move('offerOtherTerms');
  await mount('TabOutlet', { screen: 'ServicesScreen' });
  await press(/^Seguro Suhai/);
  await press('Recusar');
  expect(await screen.findByText('Você recusou as novas condições da seguradora.')).toBeOnTheScreen();
  expect(await screen.findByText('Faça um novo pedido')).toBeOnTheScreen();
});
