import { type ComponentType, type ReactNode, useState } from 'react';
import { useForm } from 'react-hook-form';

import { PersonForm } from '@/components/forms/PersonForm';
import { createStack } from '@/design-system/createStack';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import type { SimStackParams } from '@/navigation/routes';

import { SimPosPedido } from './followUp/SimPosPedido';
import { SimPickedQuotationDetailOnDepthScreen } from './offer/SimPickedQuotationDetailOnDepthScreen';
import { SimProposalBankDetailsScreen } from './offer/SimProposalBankDetailsScreen';
import { SimErrorScreen } from './outcome/SimErrorScreen';
import { SimProposalCreatedScreen } from './outcome/SimProposalCreatedScreen';
import { SimBankAccountInfo } from './proposal/SimBankAccountInfo';
import { SimConfirmData } from './proposal/SimConfirmData';
import { SimDocumentInfo } from './proposal/SimDocumentInfo';
import { SimPersonalAddress } from './proposal/SimPersonalAddress';
import { SimPersonalInfo } from './proposal/SimPersonalInfo';
import { useSimNavigation } from './routes';
import { type SimProposalFormValues, useSimForm } from './simForm';
import { SimAssinaturaDeContrato } from './uploads/SimAssinaturaDeContrato';
import { SimPickDocuments } from './uploads/SimPickDocuments';
import { SimTakePicturesVehicle } from './uploads/SimTakePicturesVehicle';

const Stack = createStack<SimStackParams>();

/** A loan from SIM. All steps share one form, which lives as long as the stack. */
export const SimStack = () => (
  <PersonForm form={useForm<SimProposalFormValues>()} cpf="simulationPayload.user.cpf" others={OF_OFFER}>
    <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
      {(Object.entries(steps) as [keyof SimStackParams, ComponentType][]).map(([name, component]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          layout={FORM_STEPS.includes(name) ? ({ children }) => <AfterOffer>{children}</AfterOffer> : undefined}
        />
      ))}
    </Stack.Navigator>
  </PersonForm>
);

const OF_OFFER = ['proposalDetails', 'simulationPayload'] as const;

/** The steps that fill the form. The form starts with the offer. */
const FORM_STEPS: (keyof SimStackParams)[] = [
  'SimPickedQuotationDetailOnDepthScreen',
  'SimPersonalInfo',
  'SimDocumentInfo',
  'SimPersonalAddress',
  'SimBankAccountInfo',
  'SimConfirmData',
];

/**
 * After the proposal, the form's data are gone, but a browser can still open its steps. Then they start again with the
 * offer.
 */
const AfterOffer = ({ children }: { children: ReactNode }) => {
  const navigation = useSimNavigation();
  const { getValues } = useSimForm();
  const [hasOffer] = useState(() => Boolean(getValues('proposalDetails')));
  useLeadOn(!hasOffer, () => navigation.popTo('SimProposalBankDetailsScreen'));
  return hasOffer ? children : null;
};

const steps: Record<keyof SimStackParams, ComponentType> = {
  SimProposalBankDetailsScreen,
  SimPickedQuotationDetailOnDepthScreen,
  SimPersonalInfo,
  SimDocumentInfo,
  SimPersonalAddress,
  SimBankAccountInfo,
  SimConfirmData,
  SimPosPedido,
  SimPickDocuments,
  SimTakePicturesVehicle,
  SimAssinaturaDeContrato,
  SimProposalCreatedScreen,
  SimErrorScreen,
};
