/*
 * Hosts the insurance purchase as a stack of steps around one shared form. It waits for the
 * vehicle and its insurers, then mounts the steps, keyed by vehicle. Steps that depend on answers
 * or on a chosen plan pass through a guard, which looks at the form, the offers and their expiry
 * on each render and may show another screen in place of the step. The guard is needed because a
 * browser can open a step by its address, without the ones before it.
 */
import { type ComponentType, type ReactNode, useState } from 'react';
import { useWatch } from 'react-hook-form';

import { ResultScreen } from '@/components/feedback/ResultScreen';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { PersonForm } from '@/components/forms/PersonForm';
import { InsuranceOpening } from '@/components/insurance/InsuranceOpening';
import { createStack } from '@/design-system/createStack';
import { useEligibilityInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { MultiInsuranceStackParams } from '@/navigation/routes';

import { type MultiInsuranceFormValues, useNewInsuranceForm } from './form';
import { MultiInsuranceLanding } from './purchase/MultiInsuranceLanding';
import { MultiInsuranceChangeModelScreen } from './purchase/outcome/MultiInsuranceChangeModelScreen';
import { MultiInsuranceError, useIsTaken } from './purchase/outcome/MultiInsuranceError';
import { MultiInsuranceSuccessSuhai } from './purchase/outcome/MultiInsuranceSuccessSuhai';
import { CheckoutConfirm } from './purchase/payment/CheckoutConfirm';
import { CreditCardForm } from './purchase/payment/CreditCardForm';
import { MultiInsuranceCompleteAddressInfoSuhaiPartner } from './purchase/payment/MultiInsuranceCompleteAddressInfoSuhaiPartner';
import { SelectInstallments } from './purchase/payment/SelectInstallments';
import { SelectPaymentMethod } from './purchase/payment/SelectPaymentMethod';
import { MultiInsuranceLoadingQuotation } from './purchase/plans/MultiInsuranceLoadingQuotation';
import { MultiInsuranceQuotationDetailScreen } from './purchase/plans/MultiInsuranceQuotationDetailScreen';
import { MultiInsuranceQuotationScreen } from './purchase/plans/MultiInsuranceQuotationScreen';
import { useAskInsurersAgain } from './purchase/plans/useAskInsurersAgain';
import { questions } from './questions/questions';
import { useHaveOffersExpired, useMutationGetQuotationMultiInsurance, useWillingInsurers } from './quotation';
import { useTellRoutes } from './routeEvents';
import { useInsuranceNavigation } from './routes';

const Stack = createStack<MultiInsuranceStackParams>();

/** The insurance flow, from the first question to the proposal. With another vehicle, it starts again. */
export const MultiInsuranceStackScreen = () => {
  const vehicle = useVehicle();
  const insurers = useEligibilityInsurance();
  // The key remounts the steps for another vehicle, which drops the form and the stack together.
  // Only undefined counts as not loaded: an empty answer from the insurers still opens the flow.
  if (vehicle.data.id && insurers.data !== undefined) return <Steps key={vehicle.data.id} />;

  // Asks again only for what failed, the vehicle first.
  const retry = () => void (vehicle.isError ? vehicle.refetch() : insurers.refetch());
  // While the insurers are being asked again, their earlier failure isn't reported. A false value
  // means that the opening is still waiting.
  const failed = vehicle.isError ? 'vehicle' : insurers.isError && !insurers.isFetching && 'insurers';
  return <InsuranceOpening failed={failed} onRetry={retry} />;
};

/** All steps share one form, which lives as long as the stack. */
const Steps = () => {
  // Only the value at mounting decides the first step, since the state below keeps it. A later
  // change in the insurers doesn't move a person who is already answering.
  const isOffered = useWillingInsurers().length > 0;
  // If no insurer accepts the vehicle, the person shouldn't answer a dozen questions.
  const [first] = useState<keyof MultiInsuranceStackParams>(
    isOffered ? 'MultiInsuranceValueProposition' : 'MultiInsuranceError',
  );
  const listeners = useTellRoutes();
  // The form is outside the navigator, so the answers outlive each single step. The guard is added
  // by route name: a new step that needs answers or a plan must be entered in the lists below, or
  // it opens unguarded.
  return (
    <PersonForm {...useNewInsuranceForm()} cpf="data.user.cpf">
      <Stack.Navigator
        initialRouteName={first}
        screenListeners={listeners}
        screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}
        screenLayout={({ route, children }) =>
          OF_ANSWERS.includes(route.name) ? <WithAnswers step={route.name}>{children}</WithAnswers> : children
        }
      >
        {(Object.entries(steps) as [keyof MultiInsuranceStackParams, ComponentType][]).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </PersonForm>
  );
};

/** The steps to buy the chosen plan. */
const OF_PLAN: (keyof MultiInsuranceStackParams)[] = [
  'MultiInsuranceExtraInfoInsurance',
  'MultiInsuranceCompleteAddressInfoSuhaiPartner',
  'SelectPaymentMethod',
  'SelectInstallment',
  'CreditCardForm',
  'CheckoutConfirm',
];

/** What these steps need of the way to pay. A browser can open those of a failed purchase again. */
const NEEDS: Partial<Record<keyof MultiInsuranceStackParams, 'paymentMethod' | 'chosenInstallment'>> = {
  SelectInstallment: 'paymentMethod',
  CreditCardForm: 'chosenInstallment',
  CheckoutConfirm: 'chosenInstallment',
};

/** These steps, and the offers for the person's answers. */
const OF_ANSWERS: (keyof MultiInsuranceStackParams)[] = [
  'MultiInsuranceQuotationScreen',
  'MultiInsuranceQuotationDetailScreen',
  ...OF_PLAN,
];

/** A browser can open these steps even after the purchase, or after the answers were lost with the stack. */
const WithAnswers = ({ step, children }: { step: keyof MultiInsuranceStackParams; children: ReactNode }) => {
  const navigation = useInsuranceNavigation();
  // Watching these fields renders the guard again as soon as one changes. A plan chosen for one
  // CPF stops counting once the form holds another.
  const [isWhole, context, cpf] = useWatch<MultiInsuranceFormValues, ['isWhole', 'context', 'data.user.cpf']>({
    name: ['isWhole', 'context', 'data.user.cpf'],
  });
  // In a browser, another CPF may have been typed since.
  const hasPlan = context.chosenPlan && context.offeredFor?.user.cpf === cpf;
  const { data: offers, isLoading } = useMutationGetQuotationMultiInsurance();
  const haveExpired = useHaveOffersExpired();
  const leave = useLeaveToServices();
  const need = NEEDS[step];
  // For CheckoutConfirm the need is chosenInstallment, so without it the step isn't payable. Steps
  // that aren't in NEEDS pass.
  const isPayable = !need || Boolean(context[need]);
  // Leads back to the choice of payment if there is a plan but the step lacks its payment data. As
  // a hook, it has to stay above the returns below and gets its condition as an argument.
  useLeadOn(Boolean(hasPlan && !isPayable), () => navigation.navigate('SelectPaymentMethod', undefined, { pop: true }));
  // Comes before the checks of the offers: without whole answers, the person starts at the
  // entrance whatever the offers say.
  if (!isWhole) return <Entrance />;
  // Must precede the next check, because expired offers may still be loaded and would open the
  // step.
  if (haveExpired) return <ExpiredOffers />;
  if (offers || isLoading) {
    // A purchase step without a valid plan, or with its offers still loading, shows the list of
    // offers instead. If only the payment data is missing, this renders nothing while the hook
    // above leads the person on.
    return OF_PLAN.includes(step) && !(hasPlan && offers) ? <MultiInsuranceQuotationScreen /> : isPayable && children;
  }
  // The insurers were asked again but didn't answer.
  if (!context.hasOrdered) return <MultiInsuranceError canAskAgain />;
  // Reached with whole answers, no offers, nothing loading and an order already made.
  return (
    <ScreenMessage
      title="Esta contratação já terminou"
      text="Acompanhe seu pedido em Serviços. Lá você também pode fazer outra cotação."
      action="Ir para Serviços"
      onPress={leave}
    />
  );
};

/**
 * The handler comes from a hook that runs on each render of this component, so the call can't be
 * moved into the press itself.
 */
const ExpiredOffers = () => (
  <ResultScreen
    picture="img/carro-erro.png"
    title="Esta cotação expirou"
    text="Os preços dela não valem mais. Faça outra para ver os de hoje."
    action="Fazer outra cotação"
    onPress={useAskInsurersAgain()}
  />
);

/** An order from before a reload may appear here. */
const Entrance = () => (useIsTaken() ? <MultiInsuranceError /> : <MultiInsuranceLanding />);

/**
 * The record type makes the compiler ask for a component for each route of the stack. The order
 * here isn't the order of the steps: the first screen is set by initialRouteName, and the others
 * are opened by name. The questions are spread last, so a name repeated there would replace the
 * one above.
 */
const steps: Record<keyof MultiInsuranceStackParams, ComponentType> = {
  MultiInsuranceValueProposition: Entrance,
  MultiInsuranceLoadingQuotation,
  MultiInsuranceQuotationScreen,
  MultiInsuranceQuotationDetailScreen,
  MultiInsuranceCompleteAddressInfoSuhaiPartner,
  MultiInsuranceError,
  MultiInsuranceChangeModelScreen,
  SelectPaymentMethod,
  SelectInstallment: SelectInstallments,
  CreditCardForm,
  CheckoutConfirm,
  MultiInsuranceSuccessSuhai,
  ...questions,
};
