import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { Box, colors, PageHeader } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useOrdersNotification } from '@/hooks/orders/useOrdersNotification';

import { useLookAgain, useOpenReceipts, useWayBack } from './hub';
import { OrdersPageBody } from './OrdersPageBody';

/** "Meus Pedidos": everything that the person has bought or applied for. */
export const Orders = () => {
  const openReceipts = useOpenReceipts();
  const hasReceipts = useTestABConfig().testABComprovantesNoApp === 'test';
  const { hasOrderReceitsNotification } = useOrdersNotification().hasOrderNotification;
  useMarkFinishedSeen();
  useLookAgain();

  return (
    <Box flex={1} bg={colors.neutral_white}>
      <PageHeader
        title="Meus Pedidos"
        leftIcon="Dinheiro2"
        {...useWayBack()}
        {...(hasReceipts && {
          rightIcon: 'Documento',
          rightIconText: 'Comprovantes',
          rightIconBadgeVisible: hasOrderReceitsNotification,
          onRightIconPress: openReceipts,
        })}
      />
      <OrdersPageBody />
    </Box>
  );
};

/** While the person looks at the list, finished orders count as seen, even new ones. */
const useMarkFinishedSeen = () => {
  const isFocused = useIsFocused();
  const { hasOrderNotification, setOldFinishedOrdersIds } = useOrdersNotification();
  const isNews = isFocused && hasOrderNotification.hasFinishedOrderNotification;
  const mark = useEffectEvent(setOldFinishedOrdersIds);
  useEffect(() => {
    if (isNews) mark();
  }, [isNews]);
};
