import { NavigationContainer } from '@react-navigation/native';
import { use, useState } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { CheckoutDebts } from '@/components/debits/CheckoutDebts';
import { createStack } from '@/design-system/createStack';
import { useDebits } from '@/hooks/debits/useDebits';
import { ServerData } from '@/navigation/ServerData';
import { store } from '@/store/store';
import { verifyUser } from '@/store/user/actions';

const Stack = createStack();

const signedIn = store.dispatch(verifyUser());

/** The checkout's list of debits, for a vehicle with many of them. */
export const DebitsSelection = () => {
  use(signedIn);
  return (
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="RefactoredCheckout" component={Checkout} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  );
};

const Checkout = () => (
  <ServerData>
    <ScrollView>
      <Debits />
    </ScrollView>
  </ServerData>
);

const Debits = () => {
  const [isPaymentEnabled, setIsPaymentEnabled] = useState(false);
  return useDebits().isLoading ? null : (
    <CheckoutDebts
      isPaymentEnabled={isPaymentEnabled}
      setIsPaymentEnabled={setIsPaymentEnabled}
      setSelectedPaymentMethod={() => undefined}
    />
  );
};
