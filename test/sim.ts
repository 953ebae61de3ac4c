import { screen, waitFor } from '@testing-library/react-native';

import type { SimulationEntity } from '@/api/loans/simulation';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import {
  type AutofillKey,
  BvBankMMKVKAutofillKeys,
  EmprestimoSimMMKVKAutofillKeys as own,
} from '@/platform/autofill/keys';

import { press } from './actions';
import { backend } from './backend';
import { signInWithSimulation } from './loans';
import { mount } from './mount';

const shared = BvBankMMKVKAutofillKeys.proposalPersonalInformation;

/** The steps of a proposal to SIM, each with answers that the device may remember. */
const STEPS: [title: string, answers: [AutofillKey, string | number][]][] = [
  [
    'Queremos saber um pouco mais sobre você',
    [
      [shared.motherName, 'Lina Beatriz Corvale'],
      [shared.biologicalSex, 'F'],
      [own.proposalPersonalInformation.maritalStatus, '2'],
      [own.proposalPersonalInformation.profession, '4'],
      [shared.totalAssets, 10_000],
    ],
  ],
  [
    'Sobre seu documento de identidade (RG)',
    [
      [shared.documentNumber, '181881818'],
      [shared.documentIssueDate, '18/04/2016'],
      [shared.documentIssueState, 'SP'],
      [shared.nameIssuingAgency, 'SSP'],
      [shared.birthState, 'RJ'],
      [shared.birthCity, '1'],
    ],
  ],
  [
    'Seu endereço',
    [
      [shared.address.zipcode, '01310100'],
      [shared.address.number, '156'],
    ],
  ],
  [
    'Dados bancários para recebimento do dinheiro',
    [
      [own.proposalBankDetails.bank, '903'],
      [own.proposalBankDetails.agency, '1878'],
      [own.proposalBankDetails.account, '1881018'],
      [own.proposalBankDetails.accountDigit, '8'],
    ],
  ],
];

/** Chooses an offer of SIM and goes through that many steps of its proposal. The device remembers the answers. */
export const openSimProposal = async (steps: number) => {
  const { phone } = await signInWithSimulation();
  const { simulationPayload, simulationResponse } = backend.db.simulations[0] as SimulationEntity;
  const walked = STEPS.slice(0, steps);
  for (const [key, value] of walked.flatMap(([, answers]) => answers))
    MMKVAccessInterface.set(key, value, '52998224725');
  const { offer } = simulationResponse!.offers[36]!.find(({ partner }) => partner === 'SIM')!;
  await mount('SimStack', {
    screen: 'SimProposalBankDetailsScreen',
    params: { selectedPlan: offer, simulationPayload },
  });
  await press('Escolher proposta');
  for (const [title] of walked) {
    // oxlint-disable no-await-in-loop -- one step after another
    await screen.findByText(title);
    await waitFor(() => expect(screen.getByRole('button', { name: 'Avançar' })).toBeEnabled());
    await press('Avançar');
    // oxlint-enable no-await-in-loop
  }
  return { phone, details: offer.proposalDetails! };
};
