import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { findListed } from '@/api/orders/order';
import { createStack } from '@/design-system/createStack';
import { useParams } from '@/hooks/navigation/useParams';
import { useOrders } from '@/hooks/orders/useOrders';

import { ProgramedPaymentContext, type ProgramedPaymentStackParams } from './flow';
import { ProgramedPaymentFinished } from './ProgramedPaymentFinished';
import { ProgramedPaymentInfos } from './ProgramedPaymentInfos';
import { ProgramedPaymentScheduler } from './ProgramedPaymentScheduler';
import { ProgramedPaymentSteps } from './ProgramedPaymentSteps';

const Stack = createStack<ProgramedPaymentStackParams>();

/** Schedules the payment of the next IPVA instalments after the person has paid one. */
export const ProgramedPayment = () => {
  const navigation = useNavigation();
  const { order: given, stepsVisible, updateProgramedPayment } = useParams<'ProgramedPayment'>();
  const order = findListed(useOrders().data, given?.id) ?? given;

  // A link opens this screen without an order.
  const isMissing = !order;
  useEffect(() => {
    if (isMissing) navigation.navigate('TabOutlet', { screen: 'Orders' }, { pop: true });
  }, [isMissing, navigation]);
  if (isMissing) return null;

  const first = updateProgramedPayment ? 'ProgramedPaymentScheduler' : 'ProgramedPaymentInfos';
  return (
    <ProgramedPaymentContext value={{ order }}>
      <Stack.Navigator
        initialRouteName={stepsVisible ? 'ProgramedPaymentSteps' : first}
        screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}
      >
        <Stack.Screen name="ProgramedPaymentSteps" component={ProgramedPaymentSteps} />
        <Stack.Screen name="ProgramedPaymentInfos" component={ProgramedPaymentInfos} />
        <Stack.Screen name="ProgramedPaymentScheduler" component={ProgramedPaymentScheduler} />
        <Stack.Screen name="ProgramedPaymentFinished" component={ProgramedPaymentFinished} />
      </Stack.Navigator>
    </ProgramedPaymentContext>
  );
};
