import { StyleSheet, View } from 'react-native';

import { Badge } from '@/design-system/Badge';
import { useOrdersNotification } from '@/hooks/orders/useOrdersNotification';

/** A dot on the tab's icon while there is news in the orders. */
export const OrdersNews = () => {
  const { hasFinishedOrderNotification, hasOrderReceitsNotification } = useOrdersNotification().hasOrderNotification;
  if (!hasFinishedOrderNotification && !hasOrderReceitsNotification) return null;
  return (
    // A screen reader reads this together with the tab's label.
    <View role="img" aria-label="Novidades em" style={StyleSheet.absoluteFill}>
      <Badge badgeSize={8} right={-4} />
    </View>
  );
};
