import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { TabItem, TabList } from '@/components/bars/TabItem';
import { TryAgain } from '@/components/feedback/TryAgain';
import { RemotePicture } from '@/components/media/RemotePicture';
import { DayGroup, groupByDay } from '@/components/orders/dayGroups';
import { Box, colors, PageHeader, Typography } from '@/design-system';
import { useOrdersNotification } from '@/hooks/orders/useOrdersNotification';

import { useHubNavigation, useLookAgain, useWayBack } from './hub';
import { OrdersReceiptsCard } from './OrdersReceiptsCard';
import { OrdersTabLoader } from './OrdersTab';
import { useOrdersReceipts } from './useOrdersReceipts';

const TABS = {
  Pagamentos: {
    receipts: 'ordersPaymentsReceipts',
    empty: 'Quando você realizar o pagamento de um pedido, os comprovantes vão aparecer aqui',
  },
  Estornos: {
    receipts: 'ordersRefundReceipts',
    empty: 'Quando realizarmos uma devolução de pagamento para você, os comprovantes vão aparecer aqui',
  },
} as const;

type ReceiptsTab = keyof typeof TABS;

/** The receipts of payments and refunds. */
export const OrdersReceipts = () => {
  const navigation = useHubNavigation();
  useLookAgain();
  const { ordersPaymentsReceipts, ordersRefundReceipts } = useOrdersReceipts().data;
  const hasOnlyRefunds = ordersPaymentsReceipts.length === 0 && ordersRefundReceipts.length > 0;
  const [current, setCurrent] = useState<ReceiptsTab>(hasOnlyRefunds ? 'Estornos' : 'Pagamentos');

  return (
    <Box flex={1} bg={colors.neutral_white}>
      <PageHeader
        title="Comprovantes"
        leftIcon="Documento"
        {...useWayBack()}
        rightIcon="Dinheiro2"
        rightIconText="Meus Pedidos"
        rightIconBadgeVisible={useOrdersNotification().hasOrderNotification.hasFinishedOrderNotification}
        onRightIconPress={() => navigation.navigate('NewOrdersList', undefined, { pop: true })}
      />
      <TabList>
        {(Object.keys(TABS) as ReceiptsTab[]).map((tab) => (
          <TabItem key={tab} label={tab} active={tab === current} setActive={() => setCurrent(tab)} />
        ))}
        <Box flex={1} />
      </TabList>
      <OrdersReceiptsTab key={current} tab={current} />
    </Box>
  );
};

const OrdersReceiptsTab = ({ tab }: { tab: ReceiptsTab }) => {
  const { data, isLoading, isError, isLoadingError, isFetching, refetch } = useOrdersReceipts();
  if (isLoading) return <OrdersTabLoader />;
  return (
    <FlatList
      data={groupByDay(data[TABS[tab].receipts], ({ date }) => date)}
      keyExtractor={({ day }) => day}
      windowSize={11}
      renderItem={({ item: { day, entries } }) => (
        <DayGroup day={day}>
          <Box style={{ gap: 16 }}>
            {entries.map((receipt) => (
              <OrdersReceiptsCard key={receipt.id} orderReceipt={receipt} />
            ))}
          </Box>
        </DayGroup>
      )}
      ListHeaderComponent={
        isError ? (
          <Box mb="24px">
            <TryAgain text={isLoadingError ? NOTHING_CAME : OUTDATED} onPress={refetch} isTrying={isFetching} />
          </Box>
        ) : undefined
      }
      ListEmptyComponent={isLoadingError ? undefined : <NoReceipts text={TABS[tab].empty} />}
      contentContainerStyle={styles.list}
    />
  );
};

const NOTHING_CAME = 'Não conseguimos carregar os seus comprovantes. Confira sua conexão e tente de novo.';
const OUTDATED = 'Não conseguimos atualizar os seus comprovantes. Pode faltar algum aqui.';

const NoReceipts = ({ text }: { text: string }) => (
  <Box alignItems="center" py="40px">
    <RemotePicture path="img/HandReceiptDocument.png" width={89} height={102} />
    <Typography type="subtitle1" weight={600} color="neutral_dark" align="center" role="heading" mt="24px">
      Você não possui comprovantes
    </Typography>
    <Typography type="body2" align="center" mt="16px">
      {text}
    </Typography>
  </Box>
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: 16, backgroundColor: colors.neutral_lightest },
});
