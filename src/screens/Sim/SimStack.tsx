import type { ComponentType } from 'react';
import { FormProvider, useForm } from 'react-hook-form';

import { createStack } from '@/design-system/createStack';
import type { SimStackParams } from '@/navigation/routes';

import { SimErrorScreen } from './outcome/SimErrorScreen';
import { SimBankAccountInfo } from './proposal/SimBankAccountInfo';
import { SimDocumentInfo } from './proposal/SimDocumentInfo';
import { SimPersonalAddress } from './proposal/SimPersonalAddress';
import { SimPersonalInfo } from './proposal/SimPersonalInfo';
import type { SimProposalFormValues } from './simForm';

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

const steps: Partial<Record<keyof SimStackParams, ComponentType>> = {
  SimPersonalInfo,
  SimDocumentInfo,
  SimPersonalAddress,
  SimBankAccountInfo,
  SimErrorScreen,
};
