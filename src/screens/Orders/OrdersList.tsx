import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { UnifiedOrder } from '@/api/orders/unifiedOrder';
import { CardUnifiedOrder } from '@/components/orders/CardUnifiedOrder';
import { handleEventsOrderClick, handleNavigationCardUnifiedOrder } from '@/components/orders/openUnifiedOrder';
import { Box, SimpleDrawer } from '@/design-system';

/** The cards of some orders. Each one opens its order. An expired loan proposal opens only a drawer that explains it. */
export const OrdersList = ({ list }: { list: UnifiedOrder[] }) => {
  const navigation = useNavigation();
  const [openedDrawer, setOpenedDrawer] = useState<string>();

  const open = (entry: UnifiedOrder) => {
    handleNavigationCardUnifiedOrder(navigation)(entry, 'Tela de Pedidos');
    handleEventsOrderClick(entry)('Tela de Pedidos');
    if (entry.source === 'Refi') setOpenedDrawer(entry.maybeDrawerToShow);
  };

  return (
    <Box style={{ gap: 16 }}>
      {list.map((entry, index) => (
        <CardUnifiedOrder key={index} unifiedOrder={entry} handleOrderClick={open} />
      ))}
      <SimpleDrawer
        isVisible={openedDrawer === 'ExpiredCreditasRefi'}
        handleCloseDrawer={() => setOpenedDrawer(undefined)}
        title="Proposta expirada"
        description="O prazo desta proposta de empréstimo acabou. Você pode fazer uma nova simulação quando quiser."
      />
    </Box>
  );
};
