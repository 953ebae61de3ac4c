import type { ComponentType } from 'react';

import { PersonForm } from '@/components/forms/PersonForm';
import { LoanEntrance } from '@/components/loans/LoanEntrance';
import { createStack } from '@/design-system/createStack';
import type { MultiRefiStackParams } from '@/navigation/routes';

import { CreditasLoanPickedSimulation } from './creditas/CreditasLoanPickedSimulation';
import { CreditasLoanResultScreenCopy } from './creditas/CreditasLoanResultScreenCopy';
import { CreditasLoanSeccondFormPersonalDetails } from './creditas/CreditasLoanSeccondFormPersonalDetails';
import { MultiRefiQuotations } from './offers/MultiRefiQuotations';
import * as personQuestions from './oneByOne/personQuestions';
import * as plainQuestions from './oneByOne/plainQuestions';
import * as vehicleQuestions from './oneByOne/vehicleQuestions';
import { MultiRefiError } from './outcome/MultiRefiError';
import { MultiRefiRejectForAllPartners } from './outcome/MultiRefiRejectForAllPartners';
import { MultiRefiFipeMolicar } from './pages/MultiRefiFipeMolicar';
import { MultiRefiIntendedCredit } from './pages/MultiRefiIntendedCredit';
import { MultiRefiPersonalInfo } from './pages/MultiRefiPersonalInfo';
import { MultiRefiProfessionalInfo } from './pages/MultiRefiProfessionalInfo';
import { MultiRefiVehicleInfo } from './pages/MultiRefiVehicleInfo';
import { MultiRefiValueProposition } from './start/MultiRefiValueProposition';
import { useNewMultiRefiForm } from './useNewMultiRefiForm';

const Stack = createStack<MultiRefiStackParams>();

/** A loan secured by the vehicle: the questions, the offers of all lenders, and a proposal to Creditas. */
export const MultiRefiStack = () => (
  <PersonForm {...useNewMultiRefiForm()} cpf="user.cpf" others={OF_LOAN}>
    <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
      {(Object.entries(steps) as [keyof MultiRefiStackParams, ComponentType][]).map(([name, component]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          layout={ENTRANCES.includes(name) ? ({ children }) => <LoanEntrance>{children}</LoanEntrance> : undefined}
        />
      ))}
    </Stack.Navigator>
  </PersonForm>
);

/** The account's phone number, the vehicle, and the wished loan. Who owns the vehicle depends on the borrower. */
const OF_LOAN = [
  'user.phone',
  ...(['vehicleId', 'plate', 'modelYear', 'state', 'brand', 'version', 'fipeCode', 'creditas'] as const).map(
    (name) => `vehicle.${name}` as const,
  ),
  'reason',
  'intendedCredit',
  'loanTerm',
] as const;

const ENTRANCES: (keyof MultiRefiStackParams)[] = ['MultiRefiValueProposition', 'MultiRefiQuotations'];

const steps: Record<keyof MultiRefiStackParams, ComponentType> = {
  MultiRefiValueProposition,
  MultiRefiPersonalInfo,
  MultiRefiProfessionalInfo,
  MultiRefiFipeMolicar,
  MultiRefiVehicleInfo,
  MultiRefiIntendedCredit,
  ...personQuestions,
  ...plainQuestions,
  ...vehicleQuestions,
  MultiRefiQuotations,
  MultiRefiError,
  MultiRefiRejectForAllPartners,
  CreditasLoanPickedSimulation,
  CreditasLoanSeccondFormPersonalDetails,
  CreditasLoanResultScreenCopy,
};
