import type { CreditasProposalInput } from '@/api/loans/creditasClient';
import type { LoanOffer, SimulationInput } from '@/api/loans/simulation';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';

import type { MultiRefiFormValues } from '../form';

/** The answers of a simulation, once there are offers for it. */
type Answered = Omit<SimulationInput, 'partner'> & Pick<MultiRefiFormValues, 'creditasProposal'>;

/** Whether Creditas wants to know what somebody does for a living: only of those who work for themselves. */
export const isAskedForWork = ({ professionalStatus }: MultiRefiFormValues['user']) =>
  ['LIBERAL', 'AUTONOMO'].includes(professionalStatus ?? '');

/**
 * The proposal as it goes out: the offer that was chosen, and the answers that it was made from. Without any for Creditas
 * alone, the vehicle's version says all.
 */
export const proposalOf = (
  form: MultiRefiFormValues,
  { loanTerm, loanAmount }: LoanOffer,
  { id, licensePlate, manufacturerYear }: VehicleRecord,
): CreditasProposalInput => {
  const { user, vehicle, reason, creditasProposal } = form as Answered;
  // Who was asked once may have changed since what they live on.
  const { jobTitle, timeOfEmployment } = isAskedForWork(user) ? creditasProposal.borrower : {};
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
