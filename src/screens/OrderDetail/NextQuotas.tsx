/*
 * Shows a card about the next IPVA instalment of an order, or nothing if the order has none. If
 * its payment is already programmed, the card tells the instalment's number, amount and remaining
 * time. Otherwise it offers to programme the payment or to read how that works. Both cards hand
 * the whole order to the screens they open.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import type { NextIpvaQuota, Order } from '@/api/orders/order';
import { Button, Card, colors, Icons, ProgressBar, Row, Separator, ShapeIconTitle, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useNow } from '@/hooks/appState/useNow';
import { dateTimeFormatter, toDay } from '@/utils/dates';
import { formatAmount } from '@/utils/money';
import { getNumberOfDaysBetweenTwoDates, percentageBetweenDates } from '@/utils/timeSpans';

/** The next IPVA instalments. It shows how the next one will be paid, or offers to choose that now. */
export const NextQuotas = ({ order }: { order: Order }) => {
  const next = order.nextOrderItems?.NEXT_IPVA_QUOTA;
  if (!next) return null;
  // Either sign is enough for the programmed card. With isScheduleNew alone the card has no link
  // for editing, since that link needs orderSchedulerId.
  const isProgrammed = order.orderSchedulerId || order.isScheduleNew;
  return isProgrammed ? <Programmed order={order} next={next} /> : <Offer order={order} />;
};

const Offer = ({ order }: { order: Order }) => {
  const navigation = useNavigation();
  return (
    <Card y="16px">
      <ShapeIconTitle
        icon="Calendario"
        bgColor="neutral_darkest"
        iconColor="neutral_white"
        title="Programe as próximas parcelas"
      />
      <Typography type="caption">
        Pagar no Tarvio ficou mais fácil. Escolha a forma de pagamento das próximas parcelas e enviamos as informações
        para você!
      </Typography>
      <Separator />
      <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 16 }}>
        <Button contained text="Programar" onPress={() => navigation.navigate('ProgramedPayment', { order })} />
        <TextWithIcon
          text="Como funciona"
          icon="Ajuda"
          onPress={() => navigation.navigate('ProgramedPaymentExplanation', { order })}
        />
      </Row>
    </Card>
  );
};

/**
 * Takes next as its own prop because NextQuotas has already made sure that it exists.
 */
const Programmed = ({ order, next }: { order: Order; next: NextIpvaQuota }) => {
  const navigation = useNavigation();
  // The text and the progress bar both use this one moment, so they can't disagree about the time.
  const now = useNow();
  const due = toDay(next.nextQuotaDueDate);
  // Counts in percent, to match totalSteps={100} below. Without created_at the start is an invalid
  // date, and || 0 turns a NaN or undefined result into an empty bar.
  const elapsed = percentageBetweenDates(new Date(order.created_at ?? ''), due, now) || 0;
  return (
    <Card y="16px">
      <ShapeIconTitle
        icon="CalendarioOk"
        bgColor="neutral_darkest"
        iconColor="neutral_white"
        title="Parcela programada"
      />
      <Separator />
      <Row justifyContent="space-between" style={{ gap: 8 }}>
        <Typography type="body2" flexShrink={1}>
          {`Próxima parcela: ${next.nextQuotaNumber} de ${next.lastQuotaNumber}`}
        </Typography>
        <Typography type="body2" flexShrink={0}>
          Valor
        </Typography>
      </Row>
      <Row justifyContent="space-between" style={{ gap: 8 }}>
        <Typography type="body2" weight={700} flexShrink={1}>
          {dueText(due, now)}
        </Typography>
        <Typography type="body2" weight={700} flexShrink={0}>
          {formatAmount(next.nextQuotaValue)}
        </Typography>
      </Row>
      <ProgressBar aria-label="Tempo até o vencimento" step={elapsed} totalSteps={100} width="100%" />
      {order.orderSchedulerId && (
        <Row justifyContent="flex-end">
          <TextWithIcon
            text="Editar programação"
            icon="SetaDireita"
            onPress={() => navigation.navigate('ProgramedPayment', { order, updateProgramedPayment: true })}
          />
        </Row>
      )}
    </Card>
  );
};

/**
 * Counts the days from now to the due date, so a negative number means that the date has passed.
 * -1 gives 'Venceu em' with the date, 0 'Vence hoje', 1 'Falta 1 dia' and 5 'Faltam 5 dias'.
 */
const dueText = (due: Date, now: number) => {
  const days = getNumberOfDaysBetweenTwoDates(new Date(now), due);
  // Must come before the comparisons: undefined is neither below 0 nor equal to 0 or 1, so the
  // text would end up as 'Faltam undefined dias'.
  if (days === undefined) return '-';
  if (days < 0) return `Venceu em ${dateTimeFormatter(due, 'dd/MM/yyyy')}`;
  if (days === 0) return 'Vence hoje';
  return days === 1 ? 'Falta 1 dia' : `Faltam ${days} dias`;
};

type TextWithIconProps = { text: string; icon: 'Ajuda' | 'SetaDireita'; onPress: () => void };

/**
 * Has the role of a link because it leads to another screen. The link and its text may both
 * shrink, so a long text wraps beside the icon in a narrow row.
 */
const TextWithIcon = ({ text, icon, onPress }: TextWithIconProps) => (
  <TouchArea role="link" onPress={onPress} reach={12} style={styles.link}>
    <Typography type="body2" color="brand_primary_darkest" flexShrink={1}>
      {text}
    </Typography>
    <Icons icon={icon} width={20} height={20} fill={colors.brand_primary_darkest} />
  </TouchArea>
);

const styles = StyleSheet.create({
  link: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
