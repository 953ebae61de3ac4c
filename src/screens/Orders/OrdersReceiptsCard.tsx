import { sendEventAndBraze } from '@/analytics/analytics';
import { Box, Card, colors, Icons, Row, Separator, ShapeIcon, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useOrdersNotification } from '@/hooks/orders/useOrdersNotification';
import { formatAmount } from '@/utils/money';

import { useHubNavigation } from './hub';
import type { OrderReceipt } from './useOrdersReceipts';

/** One receipt with its title and amount. A press anywhere opens the document. */
export const OrdersReceiptsCard = ({ orderReceipt }: { orderReceipt: OrderReceipt }) => {
  const navigation = useHubNavigation();
  const { setOldOrdersReceiptsAndRefundsIds } = useOrdersNotification();
  const { id, title, icon, totalValue, newReceipt, refundType } = orderReceipt;
  const hasRoom = !useHasLittleRoom();
  const amount = totalValue === undefined ? '' : formatAmount(totalValue);

  const open = () => {
    sendEventAndBraze('COMPROVANTES_CLICOU_PARA_ABRIR_O_COMPROVANTE', {
      SOURCE: refundType ? 'Devoluções' : 'Pagamentos',
    });
    navigation.navigate('OrderReceiptDetails', { orderReceipt });
    // The dots count a receipt as new for longer than this card does.
    setOldOrdersReceiptsAndRefundsIds(id);
  };

  return (
    <TouchArea
      aria-label={[title ?? 'Comprovante', newReceipt && 'novo', amount].filter(Boolean).join(', ')}
      onPress={open}
    >
      <Card pointerEvents="none">
        <Row alignItems="center" style={{ gap: 8 }}>
          {icon && hasRoom && (
            <ShapeIcon icon={icon} background={colors.brand_primary_darkest} iconColor={colors.neutral_white} />
          )}
          <Typography type="button" flex={1}>
            {title}
          </Typography>
          <Icons icon="DirecaoDir" />
        </Row>
        <Box my="8px">
          <Separator />
        </Box>
        <Row alignItems="center" justifyContent="space-between" minHeight={32}>
          {newReceipt ? <Tip type="SUCCESS" text="NOVO" /> : <Box />}
          <Typography type="caption" weight={700}>
            {amount}
          </Typography>
        </Row>
      </Card>
    </TouchArea>
  );
};
