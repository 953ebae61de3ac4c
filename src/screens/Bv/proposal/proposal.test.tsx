import { press } from '@test/actions';
import { backend } from '@test/backend';
import { openBvSimulation, signInWithSimulation } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import type { SimulationEntity } from '@/api/loans/simulation';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { BvBankMMKVKAutofillKeys, MMKVAutoFillKeys } from '@/platform/autofill/keys';

const {
  proposalPersonalInformation: person,
  proposalBankDetails: bank,
  quotationVehicle: vehicle,
  proposalVehicleInformation,
  loanInformation: loan,
} = BvBankMMKVKAutofillKeys;

/** Fills the device's memory with answers to all of BV's questions. */
const remember = () => {
  const answers: [Parameters<typeof MMKVAccessInterface.set>[0], string | number | boolean][] = [
    [MMKVAutoFillKeys.fullName, 'Maria Souza'],
    [MMKVAutoFillKeys.birthday, '01/01/1990'],
    [MMKVAutoFillKeys.email, 'maria@exemplo.com'],
    [person.professionalType, 'ASSALARIADO'],
    [person.incomeAmount, 6000],
    [person.motherName, 'Lina Corvale'],
    [person.biologicalSex, 'F'],
    [person.maritalStatus, 2],
    [person.profession, 4],
    [person.numberMonthsWorked, 'BETWEEN_ONE_AND_TWO_YEARS'],
    [person.totalAssets, 10_000],
    [person.documentType, 2],
    [person.documentNumber, '01234567890'],
    [person.documentIssueDate, '18/04/2016'],
    [person.documentIssueState, 'SP'],
    [person.nameIssuingAgency, 'SSP'],
    [person.birthCountry, 'Brasileira'],
    [person.birthState, 'RJ'],
    [person.birthCity, '1'],
    [person.address.zipcode, '01310100'],
    [person.address.number, '156'],
    [bank.bank, '903'],
    [bank.agency, '1878'],
    [bank.account, '1881018'],
    [bank.accountDigit, 'X'],
    [bank.accountType, 'Corrente'],
    [vehicle.brand, 'TOYOTA'],
    [vehicle.model, 'Hilux'],
    [vehicle.type, 'Manual'],
    [vehicle.version, 'Hilux 2.0 Manual'],
    [vehicle.borrowerVehicleOwner, true],
    [proposalVehicleInformation.fuelType, 'Diesel'],
    [loan.loanAmount, 20_000],
    [loan.loanTerm, 36],
  ];
  for (const [key, value] of answers) MMKVAccessInterface.set(key, value, '52998224725');
};

const STEPS = [
  'Queremos saber um pouco mais sobre você',
  'Seu documento pessoal',
  'Seu endereço',
  'Dados bancários para recebimento',
];

/** Opens BV's offer from the offers of all lenders, and goes through all steps to the confirmation. */
const openConfirmation = async () => {
  const { phone } = await signInWithSimulation();
  remember();
  const { simulationPayload, simulationResponse } = backend.db.simulations[0] as SimulationEntity;
  const { proposalDetails } = simulationResponse!.offers[36]!.find(({ partner }) => partner === 'BV')!.offer;
  await mount('BvBankCOPYStack', {
    screen: 'BvBankPickedQuotationDetailScreen',
    params: { selectedPlan: proposalDetails!, simulationPayload },
  });
  await press('Escolher proposta');
  await goThrough(STEPS);
  await screen.findByText('Confirme as informações');
  return { phone, proposalDetails };
};

/** Goes through the steps with these titles. All their answers are already filled in. */
const goThrough = async (titles: string[]) => {
  for (const title of titles) {
    // oxlint-disable-next-line no-await-in-loop -- one after another
    await screen.findByText(title);
    // oxlint-disable-next-line no-await-in-loop
    await waitFor(() => expect(screen.getByRole('button', { name: 'Avançar' })).toBeEnabled());
    // oxlint-disable-next-line no-await-in-loop
    await press('Avançar');
  }
};

const PROPOSALS = '/refi-service/v1/refi/bv';
const sent = () => backend.requests.filter(({ path }) => path === PROPOSALS);

it('sends the chosen offer with the answers of its simulation, once the box is ticked, also from its details', async () => {
  const { phone, proposalDetails } = await openConfirmation();
  expect(await screen.findByText('Assalariado')).toBeOnTheScreen();
  expect(await screen.findByText('Banco da Serra')).toBeOnTheScreen();
  expect(screen.getByText('Ag. 1878')).toBeOnTheScreen();
  expect(screen.getByText('c/c 1881018-X')).toBeOnTheScreen();

  await press(/WhatsApp/, 'checkbox');
  expect(screen.getByRole('button', { name: 'Confirmar' })).toBeDisabled();
  await press('Ver detalhes da proposta');
  await screen.findByText('Custos do empréstimo');
  expect(screen.queryByRole('button', { name: 'Escolher proposta' })).toBeNull();
  await press('Voltar');

  await press(/WhatsApp/, 'checkbox');
  await press('Ver detalhes da proposta');
  await press('Escolher proposta');
  expect(await screen.findByText('Analisando sua proposta')).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
  expect(sent()[0]!.body).toMatchObject({
    proposalDetails,
    vehicle: { plate: 'EMP1A29' },
    bank: { bank: '903', agency: '1878', agencyDigit: '', accountDigit: 'X', accountType: 'Corrente' },
    user: {
      name: 'Maria Souza',
      cpf: '52998224725',
      incomeAmount: 6000,
      profession: 4,
      document: { code: 2, number: '01234567890' },
      address: { state: 'SP', complement: 'Não informado', rawViaCep: { uf: 'SP' } },
    },
  });
  expect(backend.db.loans[phone]).toMatchObject({ partner: 'BV', status: 'PENDENTE', amount: 20_000 });
});

it('takes only a refusal for one: after a failure all is there for another try', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await openConfirmation();
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 500, times: 1 });
  await press('Ver detalhes da proposta');
  await press('Escolher proposta');
  expect(await screen.findByText(/O que você preencheu continua aqui/)).toBeOnTheScreen();
  // The error is at the end of the page, and the button to the details is above it.
  const scroller = ScrollView.prototype as unknown as { scrollToEnd: () => void };
  const scrollToEnd = jest.spyOn(scroller, 'scrollToEnd').mockImplementation();
  await fireEvent(screen.getByText('Confirme as informações'), 'contentSizeChange', 390, 1600);
  expect(scrollToEnd).toHaveBeenCalled();

  // By this time, the former proposal would have appeared in the list.
  const later = Date.now() + 20_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 422, times: 1 });
  await press('Confirmar');
  expect(await screen.findByText('Empréstimo não aprovado')).toBeOnTheScreen();
});

it('asks BV anew for its offers where the chosen one is gone', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  remember();
  await signIn({ plate: 'EMP1A29', cpf: '52998224725' });
  await openBvSimulation();
  await goThrough(['Sobre o veículo que será usado como garantia', 'Vamos falar de valores']);
  await press(/^Banco BV: 36/);
  await press('Enviar');
  await goThrough(STEPS);
  const simulations = () => backend.requests.filter(({ path }) => path.endsWith('/bv/simulation'));
  expect(simulations()).toHaveLength(1);
  backend.faults.push({ method: 'POST', path: '/refi-service/v2/partner/bv/proposal', status: 400, times: 1 });
  await press('Confirmar');
  await screen.findByText(/volte e escolha a oferta de novo/);
  await waitFor(() => expect(simulations()).toHaveLength(2));
});
