import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PictureHeading } from '@/components/media/PictureHeading';
import { colors, type IconName, Icons, Row, ShapeIcon, Typography } from '@/design-system';
import { Badge } from '@/design-system/Badge';
import { TouchArea } from '@/design-system/TouchArea';
import { useOrdersNotification } from '@/hooks/orders/useOrdersNotification';

import { useHubNavigation, useOpenReceipts } from './hub';

/** Lets the person choose between the orders and the receipts. */
export const SelectOrderType = () => {
  const insets = useSafeAreaInsets();
  const navigation = useHubNavigation();
  const openReceipts = useOpenReceipts();
  const { hasFinishedOrderNotification, hasOrderReceitsNotification } = useOrdersNotification().hasOrderNotification;

  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingTop: insets.top + 40 }]}>
      <PictureHeading path="img/HandCard.png" width={96} height={102} mb="32px">
        Escolha a informação que deseja visualizar
      </PictureHeading>
      <Row flexWrap="wrap" style={{ gap: 16 }}>
        <Tile
          icon="Dinheiro2"
          title="Ver meus pedidos"
          hasNews={hasFinishedOrderNotification}
          onPress={() => navigation.navigate('NewOrdersList')}
        />
        <Tile
          icon="Documento"
          title="Ver meus comprovantes"
          hasNews={hasOrderReceitsNotification}
          onPress={openReceipts}
        />
      </Row>
    </ScrollView>
  );
};

type TileProps = { icon: IconName; title: string; hasNews: boolean; onPress: () => void };

/** Two tiles are side by side if their longest word fits. */
const Tile = ({ icon, title, hasNews, onPress }: TileProps) => (
  <TouchArea
    aria-label={hasNews ? `${title}, há novidades` : title}
    onPress={onPress}
    style={[styles.tile, { flexBasis: 144 * useWindowDimensions().fontScale }]}
  >
    <Row alignItems="center" justifyContent="space-between" pointerEvents="none" mb="16px">
      <ShapeIcon icon={icon} background={colors.brand_primary_darkest} iconColor={colors.neutral_white} />
      <Icons icon="DirecaoDir" />
    </Row>
    <Typography type="button">{title}</Typography>
    {hasNews && <Badge badgeSize={8} right={8} />}
  </TouchArea>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16 },
  tile: {
    flexGrow: 1,
    flexShrink: 1,
    padding: 16,
    borderWidth: 1,
    borderColor: colors.neutral_light,
    borderRadius: 8,
  },
});
