import { useEffect, useEffectEvent, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { ORDER_TABS, type OrderTab } from '@/api/orders/unifiedOrder';
import { TabItem, TabList } from '@/components/bars/TabItem';
import { useUnifiedOrders } from '@/hooks/orders/useUnifiedOrders';

import { OrdersTab } from './OrdersTab';

/**
 * Three tabs, with the orders of the chosen one. The first tab is that of the newest order, if the orders have already
 * loaded.
 */
export const OrdersPageBody = () => {
  const { data, isIncomplete, refetch } = useUnifiedOrders();
  const [current, setCurrent] = useState<OrderTab>(data[0]?.tabOrder ?? 'Em andamento');
  // If a request failed before this page opened, it is sent again automatically.
  const tryAgain = useEffectEvent(() => void (isIncomplete && refetch()));
  useEffect(() => tryAgain(), []);

  const choose = (tab: OrderTab) => {
    sendEvent('CLICOU_EM_UMA_ABA_NA_TELA_DE_PEDIDOS', { ABA_DE_PEDIDO: tab });
    setCurrent(tab);
  };

  return (
    <>
      <TabList>
        {ORDER_TABS.map((tab) => (
          <TabItem key={tab} label={tab} active={tab === current} setActive={() => choose(tab)} />
        ))}
      </TabList>
      <OrdersTab key={current} tab={current} />
    </>
  );
};
