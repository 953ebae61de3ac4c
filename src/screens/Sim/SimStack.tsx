import type { ComponentType } from 'react';
import { FormProvider, useForm } from 'react-hook-form';

import { createStack } from '@/design-system/createStack';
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
import type { SimProposalFormValues } from './simForm';
import { SimAssinaturaDeContrato } from './uploads/SimAssinaturaDeContrato';
import { SimPickDocuments } from './uploads/SimPickDocuments';
import { SimTakePicturesVehicle } from './uploads/SimTakePicturesVehicle';

const Stack = createStack<SimStackParams>();

/** A loan from SIM. All steps write into one form, which lives as long as the stack. */
export const SimStack = () => (
  <FormProvider {...useForm<SimProposalFormValues>()}>
    <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
      {(Object.entries(steps) as [keyof SimStackParams, ComponentType][]).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  </FormProvider>
);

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
