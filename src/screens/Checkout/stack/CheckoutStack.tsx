/*
 * Starts the checkout and shows its steps as a stack of screens, all inside one provider so that
 * they share the same payment context. Until the order is built, an opening view takes the
 * navigator's place and gets the error state and the means to retry. An order of debits begins at
 * the selection and any other at the payment method.
 */
import type { ComponentType } from 'react';

import { LateFindings } from '@/components/debits/LateFindings';
import { createStack } from '@/design-system/createStack';
import type { CheckoutStackParams } from '@/navigation/routes';

import { CheckoutOpening } from '../order/CheckoutOpening';
import { CheckoutProvider } from '../order/CheckoutProvider';
import { STACK } from '../order/flows';
import { useStartCheckout } from '../state/useStartCheckout';
import { CheckoutConfirmSummary } from './confirm/CheckoutConfirmSummary';
import { OrderWithoutEmission } from './confirm/OrderWithoutEmission';
import { CreditCardForm } from './forms/CreditCardForm';
import { BilletForm, InstallmentBilletForm, PixForm } from './forms/payerForms';
import { CheckoutPayment } from './payment/CheckoutPayment';
import type { CheckoutStep } from './routes';
import { CheckoutItemsSelection } from './selection/CheckoutItemsSelection';

const Stack = createStack<CheckoutStackParams>();

/** Each card has its own form. Every other step exists only once. */
const idOf = (params?: object) => String((params as { card?: number } | undefined)?.card ?? 0);

/** The checkout in steps. */
export const CheckoutStack = () => {
  // The navigator reads its initial route only when it mounts, so it must not be drawn before
  // `isBuilt`, when `type` might still change.
  const { type, isBuilt, isError, refetch } = useStartCheckout();
  return (
    <CheckoutProvider flow={STACK}>
      {isBuilt ? (
        <Stack.Navigator
          initialRouteName={type === 'DEBITS' ? 'CheckoutItemsSelection' : 'CheckoutPayment'}
          screenOptions={{ headerShown: false, animation: 'none', contentStyle: { backgroundColor: 'white' } }}
        >
          {(Object.entries(steps) as [CheckoutStep, ComponentType][]).map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} getId={({ params }) => idOf(params)} />
          ))}
        </Stack.Navigator>
      ) : (
        <CheckoutOpening isError={isError} refetch={refetch} />
      )}
      {isBuilt && type === 'DEBITS' && <LateFindings />}
    </CheckoutProvider>
  );
};

/**
 * The keys are the route names, and the `Record` type makes the compiler demand a component for
 * each step. A screen's id is its `card` parameter, or '0' without one, so `{ card: 1 }` opens a
 * second card form instead of reusing the first.
 */
const steps: Record<CheckoutStep, ComponentType> = {
  CheckoutItemsSelection,
  CheckoutPayment,
  BilletForm,
  CreditCardForm,
  PixForm,
  InstallmentBilletForm,
  CheckoutConfirmSummary,
  OrderWithoutEmission,
};
