/*
 * Sets up the stack of the orders hub. It opens on the choice of order type, and holds the order
 * list, the receipts and the details of one receipt as further pages.
 */
import { createStack } from '@/design-system/createStack';

import type { OrdersHubParams } from './hub';
import { OrderReceiptDetails } from './OrderReceiptDetails';
import { Orders } from './Orders';
import { OrdersReceipts } from './OrdersReceipts';
import { SelectOrderType } from './SelectOrderType';

/**
 * OrdersHubParams ties each route name to its parameters, so a screen name missing there doesn't
 * compile.
 */
const Stack = createStack<OrdersHubParams>();

/** The orders hub, which leads to the orders and their receipts. */
export const NewOrdersScreen = () => (
  <Stack.Navigator
    initialRouteName="SelectOrderType"
    screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}
  >
    <Stack.Screen name="SelectOrderType" component={SelectOrderType} />
    <Stack.Screen name="NewOrdersList" component={Orders} />
    <Stack.Screen name="OrdersReceipts" component={OrdersReceipts} />
    <Stack.Screen name="OrderReceiptDetails" component={OrderReceiptDetails} />
  </Stack.Navigator>
);
