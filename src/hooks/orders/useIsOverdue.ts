import { useEffect, useState } from 'react';

import type { Order } from '@/api/orders/order';

/** True if the time to pay an order is over. It also changes while the screen is open. */
export const useIsOverdue = (order?: Pick<Order, 'payment_expiration_date'>) => {
  const due = new Date(order?.payment_expiration_date ?? '').getTime();
  const [now, setNow] = useState(() => Date.now());

  useEffect(() => {
    if (Number.isNaN(due) || now >= due) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.min(Math.max(due - Date.now(), 0), LONGEST_TIMER));
    return () => clearTimeout(timer);
  }, [due, now]);
  return now >= due;
};

/** A timer with a much longer time would end at once. */
const LONGEST_TIMER = 86_400_000;
