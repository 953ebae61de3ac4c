/*
 * Shows an order's facts, bought items, payment method and total in one card, with the buttons
 * that belong to the payment. OrderDetailsCard settles the total once and hands it to both the
 * payment row and the total row, so the two can't disagree. Amounts stay in centavos until
 * formatAmount turns them into text, and undefined means that the amount isn't known. The item
 * list works out the card surcharge by itself, from the order.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { awaitsPayment, type Order } from '@/api/orders/order';
import { openOutside } from '@/components/help/openOutside';
import { OrderBasicDetails, OrderVehicleDetails } from '@/components/orders/orderFacts';
import type { StatusTip } from '@/components/orders/tips';
import { Box, Button, Card, Disclaimer, type IconName, Icons, Row, Separator, Tip, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useIsOverdue } from '@/hooks/orders/useIsOverdue';
import { dateTimeFormatter } from '@/utils/dates';
import { formatAmount } from '@/utils/money';

type OrderDetailsCardProps = {
  order: Order;
  /**
   * Only the item list shows this status, so an order without items shows none of it here.
   */
  tipInfos: StatusTip;
  /** More actions for the payment. */
  children: ReactNode;
};

/** The bought items, their price, and the actions for the payment. */
export const OrderDetailsCard = ({ order, tipInfos, children }: OrderDetailsCardProps) => {
  const { payment_method, payment_installments, total_price, receipt_url } = order;
  const isBoletoFlex = payment_method === 'BOLETO_PARCELADO';
  // The partner sends the total only after the payment.
  const isUnpriced = isBoletoFlex && awaitsPayment(order);
  const isOverdue = useIsOverdue(order);
  // An unpriced order has no total at all. Otherwise a Boleto Flex order prefers the gateway's
  // value and falls back to total_price if that is missing or 0, while other methods use
  // total_price at once.
  const total = isUnpriced ? undefined : (isBoletoFlex && order.total_gateway_value) || total_price;

  const openReceipt = () => {
    sendEventAndBraze('COMPROVANTES_CLICOU_PARA_ABRIR_O_COMPROVANTE', { SOURCE: 'Pedidos' });
    openOutside(receipt_url);
  };

  // The deadline warning needs an unpriced order and the partner's button a priced one, so these
  // two never show together.
  return (
    <Card y="16px">
      <Row alignItems="center">
        <Icons icon="Compra" />
        <Typography type="subtitle2" role="heading" ml="8px">
          Detalhes do pedido
        </Typography>
      </Row>
      <OrderBasicDetails
        creationDateString={dateTimeFormatter(order.created_at ?? '', 'dd/MM/yyyy')}
        orderNumber={order.id}
      />
      <Separator />
      <OrderVehicleDetails licensePlate={order.license_plate} brand={order.brand} model={order.model} />
      {order.order_items?.length ? <OrderItems order={order} tipInfos={tipInfos} /> : null}
      <Separator />
      <OrderPaymentMethod paymentMethod={payment_method} total={total} installments={payment_installments} />
      <Separator />
      <OrderTotalValue totalOrderValue={isUnpriced ? 'aguardando' : formatKnown(total)} />
      {isUnpriced && !isOverdue && (
        <Disclaimer
          color="YELLOW"
          iconName="Info"
          textEnhanced="Se você não pagar o boleto parcelado dentro do prazo, o pedido é<b> cancelado automaticamente.</b>"
        />
      )}
      {isBoletoFlex && !isUnpriced && (
        <Button outlined text="Falar com a Boleto Flex" onPress={() => openOutside(order.billet_link)} />
      )}
      {children}
      {receipt_url ? <Button outlined text="Ver comprovante" onPress={openReceipt} /> : null}
    </Card>
  );
};

/** If the service didn't send an amount, it isn't R$ 0,00. */
const formatKnown = (centavos?: number) => (centavos === undefined ? '-' : formatAmount(centavos));

const LONGEST_STATUS = 21;

/**
 * The rows break the total down: items, then the fee if it has both an amount and a label, then
 * the card surcharge if it is above 0. With a card total of 13_797, one item of 13_016 and no fee,
 * the surcharge is 13_797 - 0 - 13_016 = 781, or R$ 7,81. A fee without a label gets no row, but
 * is still taken off before the surcharge.
 */
const OrderItems = ({ order, tipInfos: { type, text } }: { order: Order; tipInfos: StatusTip }) => (
  <Box style={{ gap: 8 }}>
    <Separator />
    <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" my="8px" style={{ gap: 8 }}>
      <Typography type="body2" weight={700}>
        Resumo dos valores
      </Typography>
      <Box flexShrink={1}>
        <Tip type={type} text={text.length > LONGEST_STATUS ? `${text.slice(0, LONGEST_STATUS + 1)}...` : text} />
      </Box>
    </Row>
    {order.order_items?.map(({ description, price }, index) => (
      <Amount key={index} name={description} amount={price} />
    ))}
    {order.service_fee && order.service_fee_label ? (
      <Amount name={order.service_fee_label} amount={order.service_fee} />
    ) : null}
    {cardSurchargeOf(order) > 0 && <Amount name="Acréscimo do cartão" amount={cardSurchargeOf(order)} />}
  </Box>
);

/** The interest in the total. Returns 0 if the service didn't send an amount. */
const cardSurchargeOf = ({ payment_method, total_price, service_fee = 0, order_items = [] }: Order) =>
  payment_method === 'CARTAO' && total_price !== undefined
    ? order_items.reduce((rest, { price }) => rest - price, total_price - service_fee)
    : 0;

/**
 * If both parts don't fit side by side, the row wraps and the auto margin keeps the amount at the
 * right edge. The name is cut to one line unless room is short, where it may take as many as it
 * needs.
 */
const Amount = ({ name, amount }: { name: string; amount?: number }) => (
  <Row accessible flexWrap="wrap" style={styles.sum}>
    <Typography type="body2" numberOfLines={useHasLittleRoom() ? undefined : 1} style={styles.name}>
      {name}
    </Typography>
    <Typography type="body2" weight={700} ml="auto">
      {formatKnown(amount)}
    </Typography>
  </Row>
);

/** With large texts, the amount goes below its label, because there is no room beside it. */
const styles = StyleSheet.create({
  sum: { columnGap: 16 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 136 },
});

type OrderPaymentMethodProps = { paymentMethod?: string; total?: number; installments?: number };

const METHODS: Record<string, { icon: IconName; label: string } | undefined> = {
  PIX: { icon: 'Pix', label: 'PIX' },
  BOLETO: { icon: 'Boleto', label: 'Boleto' },
  BOLETO_PARCELADO: { icon: 'BoletoFlex', label: 'Boleto parcelado' },
};

const OrderPaymentMethod = ({ paymentMethod = '', total, installments }: OrderPaymentMethodProps) => {
  // Whatever METHODS doesn't list, a missing method included, shows as a credit card.
  const { icon, label } = METHODS[paymentMethod] ?? { icon: 'Cartao', label: 'Cartão de Crédito' };
  // With two cards, there isn't one single number of instalments.
  const parts = installments ? `${installments}x de ` : '';
  // The amount on the right is for card orders, and for Boleto Flex once the instalments are
  // known. A total of 30_000 in 3 instalments gives "3x de " and 30_000 / 3 = 10_000, so R$ 100,00
  // each. A card order without a number of instalments divides by 1 and shows the plain total.
  const isInParts = paymentMethod === 'CARTAO' || (paymentMethod === 'BOLETO_PARCELADO' && parts);
  return (
    <Box accessible>
      <Typography type="caption" color="neutral_dark" mb="8px">
        Forma de pagamento
      </Typography>
      <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
        <Row alignItems="center">
          <Icons icon={icon} />
          <Typography type="body2" ml="8px">
            {label}
          </Typography>
        </Row>
        {isInParts && total ? (
          <Typography type="body2" weight={700}>
            {parts + formatAmount(total / (installments || 1))}
          </Typography>
        ) : null}
      </Row>
    </Box>
  );
};

/**
 * Takes finished text, because the total can also be the word for waiting or a dash.
 */
const OrderTotalValue = ({ totalOrderValue }: { totalOrderValue: string }) => (
  <Row accessible flexWrap="wrap" style={styles.sum}>
    <Typography weight={700} style={styles.name}>
      Valor total do pedido
    </Typography>
    <Typography weight={700} ml="auto">
      {totalOrderValue}
    </Typography>
  </Row>
);
