import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import { ORDER_TABS, type OrderTab } from '@/api/orders/unifiedOrder';
import { Box, colors, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useUnifiedOrders } from '@/hooks/orders/useUnifiedOrders';

import { OrdersTab } from './OrdersTab';

/** Three tabs, and the orders of the one that was chosen. It opens on that of the newest order, if that is known. */
export const OrdersPageBody = () => {
  const { data } = useUnifiedOrders();
  const [current, setCurrent] = useState<OrderTab>(data[0]?.tabOrder ?? 'Em andamento');

  const choose = (tab: OrderTab) => {
    sendEvent('CLICOU_EM_UMA_ABA_NA_TELA_DE_PEDIDOS', { ABA_DE_PEDIDO: tab });
    setCurrent(tab);
  };

  return (
    <>
      <Row role="tablist">
        {ORDER_TABS.map((tab) => (
          <TabItem key={tab} label={tab} active={tab === current} setActive={() => choose(tab)} />
        ))}
      </Row>
      <OrdersTab key={current} tab={current} />
    </>
  );
};

type TabItemProps = { label: string; active: boolean; setActive: () => void };

export const TabItem = ({ label, active, setActive }: TabItemProps) => (
  <TouchArea role="tab" aria-selected={active} onPress={setActive} style={styles.tab}>
    <Typography type="button" weight={600} align="center" color={active ? 'neutral_darkest' : 'neutral_dark'}>
      {label}
    </Typography>
    <Box h={3} mt="8px" borderRadius={8} bg={active ? colors.brand_primary : colors.transparent} />
  </TouchArea>
);

const styles = StyleSheet.create({ tab: { flex: 1, minHeight: 44, justifyContent: 'flex-end', paddingTop: 8 } });
