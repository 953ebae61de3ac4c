import type { ComponentType } from 'react';

import { createStack } from '@/design-system/createStack';
import type { SuhaiStackParams } from '@/navigation/routes';

import { Conditions24hPdfView, GeneralConditionsPdfView } from '../documents/conditions';
import { PolicyPdfSuhai, SuccessPdfSuhai } from '../documents/ownDocuments';
import { InsuranceOrderScreen } from './InsuranceOrderScreen';
import { MeuSeguroAllInstallmentsScreen } from './MeuSeguroAllInstallmentsScreen';
import { MeuSeguroSuhaiScreen } from './MeuSeguroSuhaiScreen';

const Stack = createStack<SuhaiStackParams>();

/** What follows the purchase of an insurance, and the documents that belong to it. */
export const SuhaiStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
    {(Object.entries(screens) as [keyof SuhaiStackParams, ComponentType][]).map(([name, component]) => (
      <Stack.Screen key={name} name={name} component={component} />
    ))}
  </Stack.Navigator>
);

const screens: Record<keyof SuhaiStackParams, ComponentType> = {
  MeuSeguroSuhaiScreen,
  MeuSeguroAllInstallmentsScreen,
  PolicyPdfSuhai,
  // An order moves on while it shows: whichever it was opened by, its screen tells what it is at now.
  VistoriaPosPedido: InsuranceOrderScreen,
  AguardandoPagamentoSuhaiScreen: InsuranceOrderScreen,
  StatusConcluidoSuhaiScreen: InsuranceOrderScreen,
  StatusNegadoSuhaiScreen: InsuranceOrderScreen,
  SuccessPdfSuhai,
  GeneralConditionsPdfView,
  Conditions24hPdfView,
};
