import { screen } from '@testing-library/react-native';

import type { RefiDTO } from '@/api/loans/refi';

import { type LoanMove, movedLoan, newLoan } from '../backend/seed/loans';
import { makeToken } from '../backend/signedIn';
import { backend, fetchFromBackend } from './backend';
import { type Applicant, fillIn } from './fillIn';
import { loanAnswers } from './loanAnswers';
import { mount, signIn } from './mount';

export { moveLoan } from '../backend/loans';
export { newLoan } from '../backend/seed/loans';
export { offerFor } from '../backend/seed/offers';

/** Signs in a person who has simulated a loan before. */
export const signInWithSimulation = async () => {
  const user = await signIn({ plate: 'EMP1A29' });
  await fetchFromBackend('/refi-service/v4/simulation', {
    method: 'POST',
    headers: { Authorization: `Bearer ${makeToken(user.id)}`, 'Content-Type': 'application/json' },
    body: JSON.stringify(loanAnswers(user.lastVehicleId!)),
  });
  backend.requests.length = 0;
  return user;
};

/** Opens BV's own simulation behind its first question: the CPF that it checks. */
export const openBvSimulation = async (cpf = '52998224725') => {
  await mount('BvBankStack', { screen: 'BvBankQuotationCPFScreen' });
  await fillIn({ cpf } as Applicant);
  await screen.findByText('Sobre o veículo que será usado como garantia');
};

/** Gives a person a loan in the state after these moves. */
export const haveLoan = (phone: string, proposal: Parameters<typeof newLoan>[0], moves: LoanMove[] = []): RefiDTO =>
  (backend.db.loans[phone] = moves.reduce(movedLoan, newLoan({ id: 7, userPhone: phone, ...proposal })));
