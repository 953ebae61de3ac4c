import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';

import { sendEventByMatchRouteNameWithEventBvBankStack } from '@/analytics/funnels/loans';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { PersonForm } from '@/components/forms/PersonForm';
import { createStack } from '@/design-system/createStack';
import type { PersonOfForm } from '@/hooks/autofill/personOfForm';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import type { BvBankCOPYStackParams, BvBankStackParams } from '@/navigation/routes';

import { type BvFormValues, useBvForm } from './bvForm';
import { BvBankPickedQuotationDetailOnDepthScreen } from './offer/BvBankPickedQuotationDetailOnDepthScreen';
import { BvBankPickedQuotationDetailScreen } from './offer/BvBankPickedQuotationDetailScreen';
import { BvBankProposalBankDetailsScreen } from './proposal/BvBankProposalBankDetailsScreen';
import { BvBankProposalConfirmationScreen } from './proposal/BvBankProposalConfirmationScreen';
import { BvBankProposalPersonalAddressScreen } from './proposal/BvBankProposalPersonalAddressScreen';
import { BvBankProposalPersonalDocumentScreen } from './proposal/BvBankProposalPersonalDocumentScreen';
import { BvBankProposalPersonalInformationScreen } from './proposal/BvBankProposalPersonalInformationScreen';
import { useBvNavigation } from './routes';

const Stack = createStack<BvBankStackParams>();

type Screens = Partial<Record<keyof BvBankStackParams, ComponentType>>;

/** The steps from the chosen offer to the proposal. They are the same, wherever the person found the offer. */
export const proposalSteps = {
  BvBankPickedQuotationDetailScreen,
  BvBankPickedQuotationDetailOnDepthScreen,
  BvBankProposalPersonalInformationScreen,
  BvBankProposalPersonalDocumentScreen,
  BvBankProposalPersonalAddressScreen,
  BvBankProposalBankDetailsScreen,
  BvBankProposalConfirmationScreen,
} satisfies Record<keyof BvBankCOPYStackParams, ComponentType>;

type BvStepsProps = { steps: Screens; form: UseFormReturn<BvFormValues>; person?: PersonOfForm };

/** A stack of steps that share one form. It starts with the first step. */
export const BvSteps = ({ steps, ...form }: BvStepsProps) => (
  <PersonForm {...form} cpf="user.cpf" others={OF_LOAN}>
    <Stack.Navigator
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}
      screenLayout={({ route: { name }, children }) => <StillOpen needs={NEEDS[name]}>{children}</StillOpen>}
      layout={({ state, children }) => <Reported route={state.routes[state.index]!}>{children}</Reported>}
    >
      {(Object.entries(steps) as [keyof BvBankStackParams, ComponentType][]).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  </PersonForm>
);

/** The account's phone number, the vehicle, and the wished loan. Who owns the vehicle depends on the borrower. */
const OF_LOAN = [
  'user.phone',
  ...(['vehicleId', 'plate', 'state', 'modelYear', 'brand', 'model', 'type', 'version', 'fuel'] as const).map(
    (name) => `vehicle.${name}` as const,
  ),
  'credit',
] as const;

type Need = 'isEligible' | 'proposalDetails';

/** What each step needs from an earlier one. Another CPF has neither. */
const NEEDS: Partial<Record<keyof BvBankStackParams, Need>> = {
  BvBankQuotationVehicleGeneralInformationScreen: 'isEligible',
  BvBankQuotationLoanInformationScreen: 'isEligible',
  BvBankQuotationLoadingResultScreen: 'isEligible',
  BvBankQuotationResultListScreen: 'isEligible',
  BvBankPickedQuotationDetailScreen: 'isEligible',
  BvBankPickedQuotationDetailOnDepthScreen: 'isEligible',
  BvBankProposalPersonalInformationScreen: 'proposalDetails',
  BvBankProposalPersonalDocumentScreen: 'proposalDetails',
  BvBankProposalPersonalAddressScreen: 'proposalDetails',
  BvBankProposalBankDetailsScreen: 'proposalDetails',
  BvBankProposalConfirmationScreen: 'proposalDetails',
};

type StillOpenProps = { needs?: Need; children: ReactNode };

/** A browser can open a step even after its form's data are gone. */
const StillOpen = ({ needs, children }: StillOpenProps) => {
  const navigation = useBvNavigation();
  const { getValues } = useBvForm();
  const [isOpen] = useState(() => !needs || Boolean(getValues(needs)));
  const isUnchecked = !isOpen && needs === 'isEligible';
  useLeadOn(isUnchecked, () => navigation.navigate('BvBankQuotationCPFScreen', undefined, { pop: true }));
  const leave = useLeaveToServices();
  if (isOpen) return children;
  return isUnchecked ? null : (
    <ScreenMessage
      title="Esta proposta já terminou"
      text="Acompanhe seu pedido de empréstimo em Serviços. Lá você também pode fazer outra simulação."
      action="Ir para Serviços"
      onPress={leave}
    />
  );
};

/** Reports each opened step to the analytics, also when the person goes back. */
const Reported = ({ route, children }: { route: { name: string }; children: ReactNode }) => {
  useEffect(() => sendEventByMatchRouteNameWithEventBvBankStack(route.name), [route]);
  return children;
};
