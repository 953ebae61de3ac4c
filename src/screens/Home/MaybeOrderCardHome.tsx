import { useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import type { UnifiedOrder } from '@/api/orders/unifiedOrder';
import { CardUnifiedOrder } from '@/components/orders/CardUnifiedOrder';
import { handleEventsOrderClick, handleNavigationCardUnifiedOrder } from '@/components/orders/openUnifiedOrder';
import { Box, Card, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useNow } from '@/hooks/appState/useNow';
import { useOrdersInTheEnd } from '@/hooks/home/useOrdersInTheEnd';
import { useUnifiedOrders } from '@/hooks/orders/useUnifiedOrders';

/** The most important order at the moment. Without one, it draws nothing. */
export const MaybeOrderCardHome = () => {
  const { data, isLoading } = useUnifiedOrders({ withExpired: false });
  const now = useNow();
  useOrdersInTheEnd();
  // An order in process is always first, so this doesn't wait for the services that are still loading.
  const entry =
    getLastInProgressOrderIn30Days(data, now) ??
    (isLoading ? undefined : (getLastInProgressRefi(data) ?? getLastConcludedOrder(data, now)));
  return entry ? <LatestOrder entry={entry} /> : null;
};

const LatestOrder = ({ entry }: { entry: UnifiedOrder }) => {
  const navigation = useNavigation();

  const openAll = () => {
    sendEvent('CLICOU_NO_BOTAO_VER_TODOS_DO_CARD_DE_PEDIDOS');
    navigation.navigate('TabOutlet', { screen: 'Orders' });
  };
  const open = (pressed: UnifiedOrder) => {
    handleNavigationCardUnifiedOrder(navigation)(pressed, 'Home');
    handleEventsOrderClick(pressed)('Home');
  };

  return (
    <Card mb="24px">
      <Row alignItems="center" justifyContent="space-between" mb="16px">
        <Typography type="subtitle2" role="heading" flexShrink={1}>
          Meus pedidos
        </Typography>
        <TouchArea role="link" onPress={openAll} reach={14}>
          <Typography type="caption" color="brand_primary_darkest">
            Ver todos
          </Typography>
        </TouchArea>
      </Row>
      <CardUnifiedOrder unifiedOrder={entry} handleOrderClick={open} WrapperComponent={Box} />
    </Card>
  );
};

/** The newest entries are first. */
export const getLastInProgressOrderIn30Days = (entries: UnifiedOrder[] | undefined, now: number) =>
  entries?.find((entry) => entry.tabOrder === 'Em andamento' && isSince(entry, { months: 1 }, now));

export const getLastInProgressRefi = (entries: UnifiedOrder[] = []) =>
  entries.find(({ tabOrder, source }) => tabOrder === 'Em andamento' && source === 'Refi');

export const getLastConcludedOrder = (entries: UnifiedOrder[] | undefined, now: number) =>
  entries?.find(
    (entry) => entry.status === 'CONCLUIDO' && isSince(entry, { days: entry.source === 'Insurance' ? 1 : 7 }, now),
  );

const isSince = (
  { createdAt }: UnifiedOrder,
  { months = 0, days = 0 }: { months?: number; days?: number },
  now: number,
) => {
  const start = new Date(now);
  const day = start.getDate();
  start.setMonth(start.getMonth() - months);
  // One month before 31 March is the last day of February, and not a day in March.
  if (start.getDate() !== day) start.setDate(0);
  start.setDate(start.getDate() - days);
  return new Date(createdAt ?? '') > start;
};
