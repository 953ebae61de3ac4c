import type { Order, OrderRefund } from '@/api/orders/order';
import { receiptLook } from '@/components/orders/shapeIcons';
import type { IconName } from '@/design-system';
import { useNow } from '@/hooks/appState/useNow';
import { useOrders } from '@/hooks/orders/useOrders';
import { useOrdersNotification } from '@/hooks/orders/useOrdersNotification';
import { toDay } from '@/utils/dates';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

/** A receipt for a payment or a refund. */
export type OrderReceipt = {
  id: Order['id'];
  orderId?: Order['id'];
  title?: string;
  icon?: IconName;
  /** In centavos. */
  totalValue?: number;
  /** The PDF's address. */
  link?: string;
  date?: string;
  /** True if it is recent and hasn't been opened yet. */
  newReceipt: boolean;
  /** Only for refunds. */
  refundType?: OrderRefund['refundType'];
};

/** The receipts of the person's orders, the newest first. */
export const useOrdersReceipts = () => {
  const { data: orders, ...query } = useOrders();
  const { oldOrdersReceiptsAndRefundsIds: unopened } = useOrdersNotification();
  const now = new Date(useNow());
  const isNew = (id: Order['id'], date: string | undefined, days: number) =>
    unopened.includes(id) && (getNumberOfDaysBetweenTwoDates(toDay(date ?? ''), now) ?? Infinity) <= days;

  const payments = orders
    .filter(({ receipt_url }) => receipt_url)
    .map(({ id, main_service, total_cost, receipt_url, receipt_date }): OrderReceipt => {
      const { title, icon } = receiptLook(main_service) ?? {};
      const newReceipt = isNew(id, receipt_date, NEW_PAYMENT);
      return {
        id,
        orderId: id,
        title,
        icon,
        totalValue: total_cost,
        link: receipt_url,
        date: receipt_date,
        newReceipt,
      };
    });
  const refunds = orders.flatMap((order) =>
    (order.refunds ?? []).map(({ id, orderId = order.id, refundType, totalValue, refundLink, date }): OrderReceipt => ({
      id,
      orderId,
      title: (refundType && REFUNDS[refundType]) ?? 'Estorno parcial',
      icon: 'Reembolso',
      totalValue,
      link: refundLink,
      date,
      newReceipt: isNew(id, date, NEW_REFUND),
      refundType,
    })),
  );

  return {
    ...query,
    data: {
      ordersPaymentsReceipts: [...payments].sort(byDate),
      ordersRefundReceipts: [...refunds].sort(byDate),
    },
  };
};

const NEW_PAYMENT = 3;
const NEW_REFUND = 15;

const REFUNDS: Partial<Record<NonNullable<OrderRefund['refundType']>, string>> = {
  PARTIAL_OF_A_PART_OF_FEE: 'Devolução parcial',
  TOTAL: 'Estorno total',
};

const byDate = (one: OrderReceipt, other: OrderReceipt) => (other.date ?? '').localeCompare(one.date ?? '');
