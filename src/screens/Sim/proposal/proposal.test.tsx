import { press } from '@test/actions';
import { backend } from '@test/backend';
import { newLoan, signInWithSimulation } from '@test/loans';
import { mount } from '@test/mount';
import { screen, waitFor } from '@testing-library/react-native';

import type { SimulationEntity } from '@/api/loans/simulation';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { BvBankMMKVKAutofillKeys, EmprestimoSimMMKVKAutofillKeys } from '@/platform/autofill/keys';

const shared = BvBankMMKVKAutofillKeys.proposalPersonalInformation;
const own = EmprestimoSimMMKVKAutofillKeys;

/** The device remembers all that SIM asks. */
const remember = () => {
  const answers: [Parameters<typeof MMKVAccessInterface.set>[0], string | number][] = [
    [shared.motherName, 'Lina Beatriz Corvale'],
    [shared.biologicalSex, 'F'],
    [own.proposalPersonalInformation.maritalStatus, '2'],
    [own.proposalPersonalInformation.profession, '4'],
    [shared.totalAssets, 10_000],
    [shared.documentNumber, '181881818'],
    [shared.documentIssueDate, '18/04/2016'],
    [shared.documentIssueState, 'SP'],
    [shared.nameIssuingAgency, 'SSP'],
    [shared.birthState, 'RJ'],
    [shared.birthCity, '1'],
    [shared.address.zipcode, '01310100'],
    [shared.address.number, '156'],
    [own.proposalBankDetails.bank, '903'],
    [own.proposalBankDetails.agency, '1878'],
    [own.proposalBankDetails.account, '1881018'],
    [own.proposalBankDetails.accountDigit, '8'],
  ];
  for (const [key, value] of answers) MMKVAccessInterface.set(key, value);
};

/** Opens an offer of SIM, and leads through all steps to the last look. */
const openConfirmation = async () => {
  const { phone, lastVehicleId } = await signInWithSimulation();
  remember();
  const { simulationPayload, simulationResponse } = backend.db.simulations[lastVehicleId!] as SimulationEntity;
  const { offer } = simulationResponse!.offers[36]!.find(({ partner }) => partner === 'SIM')!;
  await mount('SimStack', {
    screen: 'SimProposalBankDetailsScreen',
    params: { selectedPlan: offer, simulationPayload },
  });
  await press('Escolher proposta');
  for (const title of STEPS) {
    // oxlint-disable-next-line no-await-in-loop -- one after another
    await screen.findByText(title);
    // oxlint-disable-next-line no-await-in-loop
    await waitFor(() => expect(screen.getByRole('button', { name: 'Avançar' })).toBeEnabled());
    // oxlint-disable-next-line no-await-in-loop
    await press('Avançar');
  }
  await screen.findByText('Confirme as informações');
  return { phone, details: offer.proposalDetails! };
};

const STEPS = [
  'Queremos saber um pouco mais sobre você',
  'Sobre seu documento de identidade (RG)',
  'Seu endereço',
  'Dados bancários para recebimento do dinheiro',
];

const PROPOSALS = '/refi-service/v1/refi/sim';
const sent = () => backend.requests.filter(({ path }) => path === PROPOSALS);

it('sends the offer that was chosen with all that was answered, as it shows, and leads on to the code', async () => {
  const { phone, details } = await openConfirmation();
  expect(screen.getByText('R$ 20.000,00')).toBeOnTheScreen();
  expect(screen.getByText('Rua das Palmeiras, 156')).toBeOnTheScreen();
  expect(await screen.findByText('Banco da Serra')).toBeOnTheScreen();

  await press('Criar proposta');
  expect(await screen.findByText('Sua proposta de empréstimo foi criada')).toBeOnTheScreen();
  expect(await screen.findByRole('button', { name: 'Receber código via SMS' })).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
  expect(sent()[0]!.body).toMatchObject({
    proposalDetails: details,
    bank: { bank: '903', agency: '1878', account: '1881018', accountDigit: '8' },
    user: {
      cpf: '52998224725',
      birthDate: '01/01/1990',
      incomeAmount: 6000,
      equityValue: 10_000,
      nationality: '23',
      address: { zipcode: '01310100', address: 'Rua das Palmeiras', state: 'SP', complement: '' },
    },
  });
  expect(backend.db.loans[phone]).toMatchObject({ status: 'AUTENTICACAO', amount: 20_000 });
});

it('takes only a refusal for one: after a failure all is there for another try', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  await openConfirmation();
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 500, times: 1 });
  await press('Criar proposta');
  expect(await screen.findByText(/O que você preencheu continua aqui/)).toBeOnTheScreen();

  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 422, times: 1 });
  await press('Criar proposta');
  expect(await screen.findByText('Empréstimo não aprovado')).toBeOnTheScreen();
});

it('finds a proposal that was made though its answer got lost', async () => {
  const { phone } = await openConfirmation();
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 0, times: 1 });
  const lost = backend.hold(PROPOSALS);
  await press('Criar proposta');
  await waitFor(() => expect(sent()).toHaveLength(1));
  backend.db.loans[phone] = newLoan({ partner: 'SIM', id: 7, userPhone: phone });
  lost.release();
  expect(await screen.findByText('Sua proposta de empréstimo foi criada')).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
});
