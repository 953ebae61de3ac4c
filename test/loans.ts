import type { RefiDTO } from '@/api/loans/refi';
import type { SimulationInput } from '@/api/loans/simulation';

import { type LoanMove, movedLoan, newLoan } from '../backend/seed/loans';
import { makeToken } from '../backend/signedIn';
import { backend, fetchFromBackend } from './backend';
import { signIn } from './mount';

export { moveLoan } from '../backend/loans';
export { newLoan } from '../backend/seed/loans';

/** What somebody answered for a loan of R$ 20.000,00 with all three lenders. */
export const loanAnswers = (vehicleId: number): SimulationInput => ({
  user: {
    name: 'Maria Souza',
    cpf: '52998224725',
    phone: '11987654321',
    email: 'maria@exemplo.com.br',
    dateOfBirth: '01/01/1990',
    monthlyIncome: 6000,
    professionalStatus: 'ASSALARIADO',
    zipcode: '01310100',
    addressInfo: { street: 'Avenida Paulista', city: 'São Paulo', state: 'SP' },
  },
  vehicle: {
    vehicleId,
    plate: 'EMP1A29',
    brand: 'TOYOTA',
    version: 'HILUX SRV',
    state: 'SP',
    modelYear: 2020,
    owner: 'proprio',
  },
  reason: 'DEBTS_PAYMENT',
  intendedCredit: 20_000,
  partner: ['CREDITAS', 'BV', 'SIM'],
});

/** Signs somebody in who has simulated a loan before. */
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

/** Gives somebody a loan that has come so far. */
export const haveLoan = (phone: string, proposal: Parameters<typeof newLoan>[0], moves: LoanMove[] = []): RefiDTO =>
  (backend.db.loans[phone] = moves.reduce(movedLoan, newLoan({ id: 7, userPhone: phone, ...proposal })));
