import type { ComponentType } from 'react';

import { createStack } from '@/design-system/createStack';
import type { CreditasStackParams } from '@/navigation/routes';

import { CreditasLoanPickDocuments } from './documents/CreditasLoanPickDocuments';
import { CreditasFullDialogEmprestimoAprovado } from './outcome/CreditasFullDialogEmprestimoAprovado';
import { CreditasLoanFailureScreen } from './outcome/CreditasLoanFailureScreen';
import { CreditasOngoingSimulationScreen } from './outcome/CreditasOngoingSimulationScreen';
import { RefiContextProvider } from './RefiContext';
import { CreditasLoanTimelineScreen } from './timeline/CreditasLoanTimelineScreen';

const Stack = createStack<CreditasStackParams>();

/** A loan from Creditas, from the sent proposal to the payment of the loan. */
export const CreditasServiceStackScreen = () => (
  <RefiContextProvider>
    <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
      {(Object.entries(steps) as [keyof CreditasStackParams, ComponentType][]).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  </RefiContextProvider>
);

const steps: Record<keyof CreditasStackParams, ComponentType> = {
  RefiOngoingSimulationScreen: CreditasOngoingSimulationScreen,
  RefiLoanFailureScreen: CreditasLoanFailureScreen,
  // Two routes for the same screen. One opens over the message about the approval and goes back to it.
  RefiLoanApprovedScreen: CreditasLoanTimelineScreen,
  RefiLoanTimelineScreen: CreditasLoanTimelineScreen,
  RefiLoanPickDocuments: CreditasLoanPickDocuments,
  CreditasFullDialogEmprestimoAprovado,
};
