import { useNavigation } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import { otherVehicleNote } from '@/api/insurance/insurance';
import { awaitedPaymentText, awaitsPayment, type Order } from '@/api/orders/order';
import type { UnifiedOrder } from '@/api/orders/unifiedOrder';
import { Box, Card, Icons, Link, Row, Separator, Tip, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { useIsOverdue } from '@/hooks/orders/useIsOverdue';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { formatAmount } from '@/utils/money';

import { matchUnifiedOrderWithShapeIconTitle } from './shapeIcons';
import { matchTipWithUnifiedOrder } from './tips';

type CardUnifiedOrderProps = {
  unifiedOrder: UnifiedOrder;
  handleOrderClick: (entry: UnifiedOrder) => void;
  /** Replaces the card's frame. */
  WrapperComponent?: ComponentType<{ children: ReactNode }>;
};

/** One purchase: its name, its status and its price. A press anywhere opens it. */
export const CardUnifiedOrder = ({
  unifiedOrder,
  handleOrderClick,
  WrapperComponent: Wrapper = Card,
}: CardUnifiedOrderProps) => {
  const { renainfService } = useTarvioServices().data;
  const { id: vehicleId } = useVehicle().data;
  const { title, ...look } = matchUnifiedOrderWithShapeIconTitle(unifiedOrder);
  const tip = matchTipWithUnifiedOrder(unifiedOrder, renainfService);
  const text = unifiedOrder.source === 'Insurance' && tip.text === 'Ativo' ? 'Pedido concluído' : tip.text;
  const note = unifiedOrder.source === 'Insurance' && otherVehicleNote(unifiedOrder.actualPayload, vehicleId);
  const unpaid = useUnpaidText(unifiedOrder);

  return (
    <Wrapper>
      <Box>
        {/* This is under the rest, so that the link inside can be pressed and reached with a keyboard by itself. */}
        <Pressable
          role="button"
          aria-label={[title, note, text, unpaid].filter(Boolean).join(', ')}
          onPress={() => handleOrderClick(unifiedOrder)}
          style={[styles.press, Wrapper === Card && styles.frame]}
        />
        <Box aria-hidden pointerEvents="none" mb="8px">
          <ShapeIconRow {...look} end={<Icons icon="DirecaoDir" />}>
            <Typography type="button">{title}</Typography>
            {note ? (
              <Typography type="caption" color="neutral_dark">
                {note}
              </Typography>
            ) : null}
          </ShapeIconRow>
        </Box>
        {/* Otherwise a press on the line would do nothing. */}
        <Box pointerEvents="none">
          <Separator />
        </Box>
        <Row
          pointerEvents="box-none"
          alignItems="center"
          justifyContent="space-between"
          flexWrap="wrap"
          mt="8px"
          style={styles.row}
        >
          <Box aria-hidden pointerEvents="none" flexShrink={1}>
            {text ? <Tip type={tip.type} text={text} /> : null}
          </Box>
          <MaybeRightBottomContent unifiedOrder={unifiedOrder} />
        </Row>
        {unpaid ? (
          <Box aria-hidden pointerEvents="none" mt="8px">
            <Typography type="caption">{unpaid}</Typography>
          </Box>
        ) : null}
      </Box>
    </Wrapper>
  );
};

/**
 * Explains what the person still has to pay for an order. Returns nothing while a card's bank is processing the payment.
 */
const useUnpaidText = (entry: UnifiedOrder) => {
  const order = entry.source === 'Order' ? entry.actualPayload : undefined;
  const isOverdue = useIsOverdue(order);
  const isMissing = order && awaitsPayment(order) && PAID_BY_HAND.includes(order.payment_method);
  return isMissing ? awaitedPaymentText(order, isOverdue) : undefined;
};

const PAID_BY_HAND: Order['payment_method'][] = ['PIX', 'BOLETO', 'BOLETO_PARCELADO'];

/** For a blocked order, a link to the solution. Otherwise the order's price, or its payment date. */
export const MaybeRightBottomContent = ({ unifiedOrder: entry }: { unifiedOrder: UnifiedOrder }) => {
  if (entry.source === 'Order' && entry.maybeDisplayRenainfHelpLink) return <HowToSolve order={entry.actualPayload} />;
  const text =
    entry.source === 'Insurance'
      ? entry.actualPayload.adoptionCardInformation.bottomRightText
      : entry.maybeDisplayableAmount && formatAmount(entry.maybeDisplayableAmount);
  if (!text) return null;
  return (
    <Typography type="caption" size="12px" weight={700} pointerEvents="none">
      {text}
    </Typography>
  );
};

const HowToSolve = ({ order }: { order: Order }) => {
  const navigation = useNavigation();
  const open = () => {
    sendEvent('CLICOU_BOTAO_COMO_RESOLVER_RENAINF', { SOURCE: 'Card de pedido' });
    navigation.navigate('RenainfDebits', { licOrder: order });
  };
  return <Link type="DARK" text="Como resolver" icon="Ajuda" onPress={open} />;
};

/** The frame's padding around the content can be pressed too. */
const styles = StyleSheet.create({
  press: { ...StyleSheet.absoluteFill, borderRadius: 8 },
  frame: { top: -16, right: -16, bottom: -16, left: -16 },
  row: { gap: 8 },
});
