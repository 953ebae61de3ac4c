/*
 * Walks through the quotation from the CPF page to the start of the proposal against a fake
 * backend, and checks the screens, the requests and the answers remembered on the device. A fault
 * has to be pushed before the press that triggers its request. Each one here applies a single
 * time, so the next try gets the backend's usual answer.
 */
import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { openBvSimulation } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';

const PARTNER = '/refi-service/v2/partner/bv';
const { quotationVehicle: vehicle, loanInformation: loan, proposalVehicleInformation } = BvBankMMKVKAutofillKeys;

beforeEach(() => {
  // Several tests cause failures on purpose, and their output would otherwise fill the console.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});

/**
 * Options may come from the backend after the list opens, so this waits for the option to appear.
 */
const choose = async (label: RegExp, option: string) => {
  await press(label);
  await fireEvent.press(await screen.findByText(option));
};

/**
 * Gives a snapshot of the calls so far. Inside `waitFor` it must be called anew, in the callback.
 */
const callsTo = (path: string) => backend.requests.filter((request) => request.path === PARTNER + path);

const openCpf = async (cpf: string) => {
  await signIn({ plate: 'EMP1A29' });
  await mount('BvBankStack');
  await press('Simular empréstimo');
  await fireEvent.changeText(await screen.findByLabelText('Qual é seu CPF?'), cpf);
};

/**
 * Checks the half-way state too: sharing alone must leave the button disabled.
 */
const agree = async () => {
  await press(/^Autorizo/, 'checkbox');
  expect(screen.getByRole('button', { name: 'Avançar' })).toBeDisabled();
  await press(/^Declaro/, 'checkbox');
};

it('asks about a CPF only with both consents, and takes only a “no” for one', async () => {
  await openCpf('529.982.247-25');
  await agree();
  // A 200 with an empty body is neither yes nor no. It must end as a failure that can be tried
  // again, not as a refusal.
  backend.faults.push({ method: 'GET', path: `${PARTNER}/cpf/eligibilty`, status: 200, body: {}, times: 1 });
  await press('Avançar');
  expect(await screen.findByText(/O que você preencheu continua aqui/)).toBeOnTheScreen();
  await press('Avançar');
  expect(await screen.findByText('Sobre o veículo que será usado como garantia')).toBeOnTheScreen();
  await expectEvent('amplitude', { event: 'Visualizou a tela de dados do veículo na simulação - BV' });
});

it('tells somebody to whom BV doesn’t lend', async () => {
  await openCpf('222.333.444-05');
  await agree();
  await press('Avançar');
  expect(await screen.findByText('Empréstimo não aprovado')).toBeOnTheScreen();
  // `Tela` names the screen where the refusal arose, which tells this one apart from a refusal
  // after the simulation.
  await expectEvent('amplitude', {
    event: 'Visualizou tela de proposta negada BV',
    properties: { Tela: 'BvBankQuotationCPFScreen' },
  });
});

it('takes the answer about one CPF for no other that was typed meanwhile', async () => {
  await openCpf('529.982.247-25');
  await agree();
  const field = screen.getByLabelText('Qual é seu CPF?');
  // Holding the answer keeps the request open while the CPF in the field changes.
  const answer = backend.hold(`${PARTNER}/cpf/eligibilty`);
  await press('Avançar');
  // The request must be out before the field changes, or it would already carry the second CPF.
  await waitFor(() => expect(callsTo('/cpf/eligibilty')).toHaveLength(1));
  await fireEvent.changeText(field, '222.333.444-05');
  answer.release();
  // Once the loader is gone, the late answer has been handled. Had its yes been used, the vehicle
  // page would open; instead the second press asks about the new CPF, which is refused.
  await waitFor(() => expect(screen.queryByText('Carregando...')).toBeNull());
  await press('Avançar');
  expect(await screen.findByText('Empréstimo não aprovado')).toBeOnTheScreen();
});

/** Opens the page about the vehicle. The device remembers its answers. */
const openVehicle = async (loanAmount = 20_000) => {
  const answers: [Parameters<typeof MMKVAccessInterface.set>[0], string | number | boolean][] = [
    [vehicle.brand, 'TOYOTA'],
    [vehicle.model, 'Hilux'],
    [vehicle.type, 'Manual'],
    [vehicle.version, 'Hilux 2.0 Manual'],
    [vehicle.borrowerVehicleOwner, false],
    [proposalVehicleInformation.fuelType, 'Diesel'],
    [loan.loanAmount, loanAmount],
    [loan.loanTerm, 36],
  ];
  // The answers are saved under the same CPF that signs in below, and before the form opens to
  // read them.
  for (const [key, value] of answers) MMKVAccessInterface.set(key, value, '52998224725');
  await signIn({ plate: 'EMP1A29', cpf: '52998224725' });
  await openBvSimulation();
  // The required fields have no other source here, so an enabled button shows that the remembered
  // answers were filled in.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Avançar' })).toBeEnabled());
};

it('fills in nothing that was answered about another vehicle', async () => {
  // The remembered answers belong to vehicle 1, not to the one that signs in. The form must start
  // empty, and the stored brand must be gone as well.
  MMKVAccessInterface.set(vehicle.vehicleId, 1);
  MMKVAccessInterface.set(vehicle.brand, 'TOYOTA');
  await signIn({ plate: 'EMP1A29' });
  await openBvSimulation();
  expect(await screen.findByRole('button', { name: /^Qual é a marca\?: Escolha/ })).toBeOnTheScreen();
  expect(MMKVAccessInterface.get(vehicle.brand)).toBeNull();
});

it('says that the vehicle isn’t there, on which all lists hang', async () => {
  // Only the first request for the vehicle fails, so the retry brings it and the brand can be
  // chosen.
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 403, times: 1 });
  await signIn({ plate: 'EMP1A29' });
  await openBvSimulation();
  await screen.findByText('Não conseguimos carregar seu veículo.');
  await press('Tentar de novo');
  await waitFor(() => expect(screen.getByRole('button', { name: /^Qual é a marca/ })).toBeEnabled());
});

it('keeps what hangs on a choice that is made again', async () => {
  await openVehicle();
  await press(/^Qual é o modelo/);
  // Hilux is already the chosen model. The button stays enabled only if type and version weren't
  // cleared.
  await press('Hilux', 'radio');
  expect(screen.getByRole('button', { name: 'Avançar' })).toBeEnabled();
});

it('takes away what hangs on a changed choice, and offers a list again that didn’t come', async () => {
  await openVehicle();
  // Pushed before the brand changes, because that choice is what loads the models.
  backend.faults.push({ method: 'GET', path: `${PARTNER}/vehicles/models-types`, status: 500, times: 1 });
  await choose(/^Qual é a marca/, 'FORD');
  expect(screen.getByRole('button', { name: 'Avançar' })).toBeDisabled();
  await press('Tentar de novo');
  // A field's accessible name ends in its value or its prompt, so `: Escolha` matches only while
  // nothing is chosen.
  await choose(/^Qual é o modelo\?: Escolha/, 'Ka');
  await choose(/^Qual é o tipo\?: Escolha/, 'Manual');
  await choose(/^Qual é a versão\?: Escolha/, 'Ka 1.0 Manual');
  // Only the type changes here, so brand and model stay while the version goes back to its prompt,
  // on the page and on the device.
  await choose(/^Qual é o tipo/, 'Automático');
  expect(await screen.findByRole('button', { name: /^Qual é a versão\?: Escolha/ })).toBeEnabled();
  expect(MMKVAccessInterface.get(vehicle.version)).toBeNull();
});

it('offers a model whose name is a number, and leaves out what has no name', async () => {
  const nameless = { value: 'x' };
  const type = [nameless, { label: 'Manual', value: 'Manual' }];
  // Of these three models one remains. The first has no label, and KA has a label but no type with
  // one. That leaves 2008, whose label is a number, and with the prompt it makes two radios.
  const modelsAndTypes = [
    { model: nameless, type },
    { model: { label: 2008, value: '2008' }, type },
    { model: { label: 'KA', value: 'KA' }, type: [nameless] },
  ];
  const path = `${PARTNER}/vehicles/models-types`;
  backend.faults.push({ method: 'GET', path, status: 200, body: { modelsAndTypes }, times: 1 });
  await signIn({ plate: 'EMP1A29' });
  await openBvSimulation();
  await choose(/^Qual é a marca/, 'FORD');
  await press(/^Qual é o modelo\?: Escolha/);
  // The first one asks for a choice.
  expect(await screen.findAllByRole('radio')).toHaveLength(2);
  await press('2008', 'radio');
  await choose(/^Qual é o tipo\?: Escolha/, 'Manual');
});

it('asks for offers again after a failure, and leads from one of them to the proposal', async () => {
  await openVehicle();
  await press('Avançar');
  const amount = await screen.findByLabelText('De quanto você precisa?');
  // Typed digits are cents: 49999 is R$ 499,99, just under the minimum, and 2000000 further down
  // is R$ 20.000,00.
  await fireEvent.changeText(amount, '49999');
  await press('Avançar');
  expect(await screen.findByText('Valor mínimo de R$ 500,00')).toBeOnTheScreen();
  await fireEvent.changeText(amount, '2000000');
  await waitFor(() => expect(screen.queryByText('Valor mínimo de R$ 500,00')).toBeNull());

  backend.faults.push({ method: 'POST', path: `${PARTNER}/simulation`, status: 500, times: 1 });
  await press('Avançar');
  await press('Tentar de novo');
  // The offers cover other terms besides the 36 months that were asked for.
  expect(await screen.findAllByRole('button', { name: /^Banco BV: (24|36|48) parcelas de/ })).toHaveLength(3);
  // One call failed and one was the retry, so index 1 below is the call that succeeded.
  expect(callsTo('/simulation')).toHaveLength(2);
  expect(callsTo('/simulation')[1]!.body).toMatchObject({
    credit: { loanAmount: 20_000, loanTerm: 36 },
    vehicle: { plate: 'EMP1A29', version: 'Hilux 2.0 Manual', borrowerVehicleOwner: false },
  });

  await press(/^Banco BV: 36/);
  await press('Enviar');
  expect(await screen.findByLabelText('Qual seu nome completo?')).toBeOnTheScreen();
});

it('asks for nothing before it has checked the CPF, though a browser can skip that page', async () => {
  await signIn({ plate: 'EMP1A29', cpf: '52998224725' });
  // Mounts the result list directly, as an address in a browser could. The person must land on the
  // CPF page, and no simulation may have been requested.
  await mount('BvBankStack', { screen: 'BvBankQuotationResultListScreen' });
  expect(await screen.findByLabelText('Qual é seu CPF?')).toHaveDisplayValue('529.982.247-25');
  expect(callsTo('/simulation')).toEqual([]);
});

it('takes no offer at all for a refusal', async () => {
  // For this amount the fake backend has no offers. The request succeeds with an empty list, which
  // must lead to the refusal page and not to a retry.
  await openVehicle(900_000);
  await press('Avançar');
  await screen.findByText('Vamos falar de valores');
  await press('Avançar');
  expect(await screen.findByText('Empréstimo não aprovado')).toBeOnTheScreen();
});
