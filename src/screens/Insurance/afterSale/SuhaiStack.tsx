import type { ComponentType } from 'react';

import { createStack } from '@/design-system/createStack';
import type { SuhaiStackParams } from '@/navigation/routes';

import { Conditions24hPdfView, GeneralConditionsPdfView } from '../documents/conditions';
import { PolicyPdfSuhai, SuccessPdfSuhai } from '../documents/ownDocuments';
import { InsuranceOrderScreen } from './InsuranceOrderScreen';
import { MeuSeguroAllInstallmentsScreen } from './MeuSeguroAllInstallmentsScreen';
import { MeuSeguroSuhaiScreen } from './MeuSeguroSuhaiScreen';

const Stack = createStack<SuhaiStackParams>();

/** The screens after the purchase of an insurance, and its documents. */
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
  // An order's status may change while its screen is open. So all these routes use one screen, which shows the current
  // status.
  VistoriaPosPedido: InsuranceOrderScreen,
  AguardandoPagamentoSuhaiScreen: InsuranceOrderScreen,
  StatusConcluidoSuhaiScreen: InsuranceOrderScreen,
  StatusNegadoSuhaiScreen: InsuranceOrderScreen,
  SuccessPdfSuhai,
  GeneralConditionsPdfView,
  Conditions24hPdfView,
};
