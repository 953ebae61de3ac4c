import { press } from '@test/actions';
import { backend } from '@test/backend';
import { haveLoan, signInWithSimulation } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { SimulationEntity } from '@/api/loans/simulation';

const open = () => mount('MultiRefiStack', { screen: 'MultiRefiQuotations' });

const amountField = () => screen.findByLabelText('Valor da simulação');

const changeAmount = async (centavos: string) => {
  await fireEvent.changeText(await amountField(), centavos);
  await fireEvent(await amountField(), 'blur');
};

const recalculations = () => backend.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);

it('begins anew where no simulation is kept, and says why a vehicle isn’t taken', async () => {
  await signIn({ plate: 'EMP3C31' });
  backend.faults.push({ method: 'GET', path: '/refi-service/v2/credit/available', status: 503, times: 1 });
  await open();
  expect(await screen.findByRole('button', { name: 'Fechar' })).toBeOnTheScreen();
  await press('Tentar de novo');
  await press('Simular empréstimo');
  expect(await screen.findByText('Este veículo tem mais de 20 anos de fabricação.')).toBeOnTheScreen();
});

it.each<[string, (simulation: SimulationEntity) => void]>([
  ['that another person made with the vehicle', (simulation) => (simulation.userId = 'antes')],
  ['that is told of though another made it', ({ simulationPayload: { user } }) => (user.phone = '11900000000')],
  ['that doesn’t say whose it is', ({ simulationPayload }) => (simulationPayload.user = {} as never)],
])('begins anew in place of a simulation %s', async (_, change) => {
  await signInWithSimulation();
  change(backend.db.simulations[0]!);
  await open();
  expect(await screen.findByRole('button', { name: 'Simular empréstimo' })).toBeOnTheScreen();
  expect(recalculations()).toHaveLength(0);
});

it('makes the last simulation anew, and keeps to the amount and the term that the person asks for', async () => {
  await signInWithSimulation();
  const { simulationPayload, simulationResponse } = backend.db.simulations[0]!;
  // The service may store only what was asked for, as a text.
  Object.assign(simulationPayload, { intendedCredit: '20000.00' });
  delete simulationResponse!.loanAmount;
  await open();
  await press('48x', 'radio');
  expect(await screen.findAllByRole('button', { name: /48 parcelas de/ })).toHaveLength(2);

  await changeAmount('499999');
  expect(screen.getByText(/^De R\$ 5.000,00 até/)).toBeOnTheScreen();
  await changeAmount('1000000');
  await waitFor(() => expect(screen.getByRole('button', { name: /Creditas: 48 parcelas de R\$ 3/ })).toBeOnTheScreen());
  expect(recalculations()).toMatchObject([{ intendedCredit: 20_000 }, { intendedCredit: 10_000 }]);

  await cleanup();
  await open();
  expect(await screen.findByRole('radio', { name: '48x' })).toBeChecked();
});

it('leads nobody to an offer for another amount than they see', async () => {
  await signInWithSimulation();
  await open();
  await fireEvent.changeText(await amountField(), '1000000');
  const answer = backend.hold('/refi-service/v4/simulation/*');
  const offer = screen.getByRole('button', { name: /SIM: 36 parcelas/ });
  await fireEvent(await amountField(), 'blur');
  await fireEvent.press(offer);
  answer.release();
  await press(/SIM: 36 parcelas de R\$ 4/);
  await waitFor(() => expect(screen.queryByText('Ofertas encontradas')).toBeNull());
  expect(recalculations()).toHaveLength(2);
});

it('takes the answers of the simulation along, to a lender and back to the questions', async () => {
  await signInWithSimulation();
  await open();
  await press(/Creditas: 36 parcelas/);
  await press('Escolher proposta');
  expect(await screen.findByText('Maria Souza')).toBeOnTheScreen();
  await press('Voltar');
  await press('Voltar');
  await press('Alterar dados');
  expect(await screen.findByLabelText('Qual é seu CPF?')).toHaveDisplayValue('529.982.247-25');
});

it('tells a failure from a refusal', async () => {
  const path = '/refi-service/v4/simulation/*';
  await signInWithSimulation();
  backend.faults.push({ method: 'PUT', path, status: 200, body: null, times: 1 });
  await open();
  expect(await screen.findByText('Tivemos um problema')).toBeOnTheScreen();
  backend.faults.push({ method: 'PUT', path, status: 400, body: { name: 'RejectForAllPartners' }, times: 1 });
  await press('Tentar de novo');
  expect(await screen.findByText('Ainda não encontramos nenhuma oferta para você')).toBeOnTheScreen();
});

it('shows no offer that its lender left unfinished, nor a term that has no other', async () => {
  await signInWithSimulation();
  const { simulationResponse } = backend.db.simulations[0]!;
  for (const { partner, offer } of Object.values(simulationResponse!.offers).flat()) {
    if (partner !== 'CREDITAS') offer.proposalDetails = { loanTerm: 12 } as never;
  }
  await mount('MultiRefiStack', { screen: 'MultiRefiQuotations', params: { shouldUseCreatedSimulation: true } });
  expect(await screen.findByRole('button', { name: /Creditas: 36 parcelas/ })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /SIM: 36 parcelas/ })).toBeNull();
  expect(screen.queryByRole('radio', { name: '12x' })).toBeNull();
});

it('says where lenders answer without any offer, and leaves the way to another amount', async () => {
  await signInWithSimulation();
  const { simulationPayload, simulationResponse } = backend.db.simulations[0]!;
  const body = { simulationPayload, simulationResponse: { ...simulationResponse, offers: {} } };
  backend.faults.push({ method: 'PUT', path: '/refi-service/v4/simulation/*', status: 200, body, times: 1 });
  await open();
  expect(await screen.findByText('Ainda não encontramos nenhuma oferta para você')).toBeOnTheScreen();
  await changeAmount('1000000');
  expect(await screen.findByText('Ofertas encontradas')).toBeOnTheScreen();
});

it.each<[string, Parameters<typeof haveLoan>[1], string]>([
  ['Creditas', { partner: 'CREDITAS' }, 'Analisando sua proposta'],
  ['SIM', { partner: 'SIM' }, 'Etapas do empréstimo'],
])('leads who has a loan from %s to that, by whatever address', async (_, proposal, text) => {
  const { phone } = await signInWithSimulation();
  haveLoan(phone, proposal);
  backend.faults.push({ method: 'GET', path: '/refi-service/v1/refi/phone/*', status: 503, times: 1 });
  await open();
  await press('Simular empréstimo');
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

it('opens at a term that has offers where the service names none', async () => {
  await signInWithSimulation();
  delete backend.db.simulations[0]!.simulationResponse!.initialTab;
  await mount('MultiRefiStack', { screen: 'MultiRefiQuotations', params: { shouldUseCreatedSimulation: true } });
  expect(await screen.findAllByRole('button', { name: /: \d+ parcelas de/ })).not.toHaveLength(0);
});

it('takes "not found" for no offers, not for a failure', async () => {
  await signIn({ plate: 'EMP1A29' });
  backend.faults.push({ method: 'GET', path: '/refi-service/v2/credit/available', status: 404, times: Infinity });
  await mount('MultiRefiStack');
  await press('Simular empréstimo');
  expect(await screen.findByText('Não temos nenhuma opção para esse veículo ainda')).toBeOnTheScreen();
});

it('learns that no lender takes the vehicle any more', async () => {
  const { lastVehicleId } = await signInWithSimulation();
  await open();
  await screen.findByText('Ofertas encontradas');
  backend.db.lenders[lastVehicleId!] = { CREDITAS: { eligible: false, visible: true } };
  await changeAmount('1000000');
  await press('Tentar de novo');
  await press('Simular empréstimo');
  expect(await screen.findByText('Não temos nenhuma opção para esse veículo ainda')).toBeOnTheScreen();
});
