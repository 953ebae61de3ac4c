import type { ComponentType } from 'react';

import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Layout } from '@/components/layout/Layout';
import { SimpleHeader } from '@/design-system';
import { createStack } from '@/design-system/createStack';

import { CheckoutProvider } from '../order/CheckoutProvider';
import { STACK } from '../order/flows';
import { useStartCheckout } from '../state/useStartCheckout';
import type { CheckoutStackParams, CheckoutStep } from './routes';

const Stack = createStack<CheckoutStackParams>();

/** The checkout in steps. */
export const CheckoutStack = () => {
  const { type, isBuilt, isError, refetch } = useStartCheckout();
  return (
    <CheckoutProvider flow={STACK}>
      {isBuilt ? (
        <Stack.Navigator
          initialRouteName={type === 'DEBITS' ? 'CheckoutItemsSelection' : 'CheckoutPayment'}
          screenOptions={{ headerShown: false, animation: 'none', contentStyle: { backgroundColor: 'white' } }}
        >
          {(Object.entries(steps) as [CheckoutStep, ComponentType][]).map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
      ) : (
        <Layout noPadding neutral_lightest>
          <SimpleHeader title="Pagamento" />
          {isError ? (
            <ScreenMessage
              title="Não conseguimos preparar seu pagamento"
              text="Faltam informações do seu veículo. Confira sua conexão e tente de novo."
              action="Tentar de novo"
              onPress={refetch}
            />
          ) : (
            <Loading />
          )}
        </Layout>
      )}
    </CheckoutProvider>
  );
};

/** Stands where a step is still being built. */
const ComingStep = () => (
  <Layout noPadding neutral_lightest>
    <SimpleHeader title="Pagamento" />
  </Layout>
);

const steps: Record<CheckoutStep, ComponentType> = {
  CheckoutItemsSelection: ComingStep,
  CheckoutPayment: ComingStep,
  BilletForm: ComingStep,
  CreditCardForm: ComingStep,
  PixForm: ComingStep,
  InstallmentBilletForm: ComingStep,
  CheckoutConfirmSummary: ComingStep,
  OrderWithoutEmission: ComingStep,
};
