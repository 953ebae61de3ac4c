import type { SimulationInput } from '@/api/loans/simulation';

/** A person's answers for a loan of R$ 20.000,00 from all three lenders. */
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
