import type { CreditasProposalInput } from '@/api/loans/creditasClient';
import type { LoanOffer, SimulationInput } from '@/api/loans/simulation';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';

import type { MultiRefiFormValues } from '../form';

/** The answers of a simulation that has offers. */
type Answered = Omit<SimulationInput, 'partner'> & Pick<MultiRefiFormValues, 'creditasProposal'>;

/** True if Creditas asks for the person's profession. It only does so for self-employed people. */
export const isAskedForWork = ({ professionalStatus }: MultiRefiFormValues['user']) =>
  ['LIBERAL', 'AUTONOMO'].includes(professionalStatus ?? '');

/**
 * The proposal's data: the chosen offer and the answers for it. If there are no special answers for Creditas, the vehicle's
 * version is enough.
 */
export const proposalOf = (
  form: MultiRefiFormValues,
  { loanTerm, loanAmount }: LoanOffer,
  { id, licensePlate, manufacturerYear }: VehicleRecord,
): CreditasProposalInput => {
  const { user, vehicle, reason, creditasProposal } = form as Answered;
  // If the person has changed their kind of work since, the former answers about it aren't sent.
  const { jobTitle, timeOfEmployment } = (isAskedForWork(user) && creditasProposal?.borrower) || {};
  return {
    data: {
      purpose: reason,
      borrower: {
        fullName: user.name,
        cpf: user.cpf,
        birthDate: user.dateOfBirth,
        email: user.email,
        cellphone: user.phone,
        postalCode: user.zipcode,
        monthlyIncome: user.monthlyIncome,
        professionalStatus: user.professionalStatus,
        jobTitle: jobTitle ?? '',
        timeOfEmployment: timeOfEmployment || undefined,
        optIns: { whatsApp: true },
      },
      collateral: {
        licensePlate,
        brand: vehicle.brand,
        modelVersion: vehicle.version,
        modelYear: vehicle.modelYear,
        manufacturingYear: manufacturerYear,
        state: vehicle.state,
        borrowerVehicleOwner: vehicle.owner,
        ...vehicle.creditas,
      },
      conditions: { installment: { term: loanTerm } },
      intendedCredit: { amount: loanAmount },
    },
    extraInfos: { vehicleId: id },
  };
};
