import type { Order } from '@/api/orders/order';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

import { useOrders } from './useOrders';

/** What is new in the person's orders: one that was concluded, a receipt or a refund. */
export const useOrdersNotification = () => {
  const { data: orders } = useOrders();
  return {
    hasOrderNotification: {
      hasFinishedOrderNotification: orders.some(
        ({ status, updated_at }) => status === 'CONCLUIDO' && isRecent(updated_at),
      ),
      hasOrderReceitsNotification: orders.some(hasNewReceipt),
    },
  };
};

const hasNewReceipt = ({ receipt_url, receipt_date, refunds }: Order) =>
  Boolean(receipt_url && isRecent(receipt_date)) || Boolean(refunds?.some(({ date }) => isRecent(date)));

const isRecent = (moment?: string | null) =>
  Boolean(moment) && (getNumberOfDaysBetweenTwoDates(new Date(moment!), new Date()) ?? Infinity) <= 15;
