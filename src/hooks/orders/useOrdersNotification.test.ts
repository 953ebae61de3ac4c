import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import type { Order } from '@/api/orders/order';
import { getMMKVInstance } from '@/platform/fastStore';

import { useOrdersNotification } from './useOrdersNotification';

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const concluded = (id: number, updated_at: string, rest: Partial<Order> = {}) =>
  ({ id, status: 'CONCLUIDO', updated_at, ...rest }) as Order;

it('counts as news what is at most 15 days old and wasn’t seen, the same for every screen and after a restart', async () => {
  backend.db.orders.ABC1D23 = [
    concluded(1, daysAgo(16), { receipt_url: 'https://a.b', refunds: [{ id: 'r1', date: daysAgo(2) }, { id: 'r2' }] }),
    concluded(2, daysAgo(15), { receipt_url: 'https://a.b', receipt_date: daysAgo(1) }),
  ];
  await signIn({ plate: 'ABC1D23' });
  const { result: tile } = await openHook(useOrdersNotification);
  const { result: badge } = await openHook(useOrdersNotification);
  await waitFor(() => expect(badge.current.oldOrdersReceiptsAndRefundsIds).toEqual(['r1', 2]));
  const news = (finished: boolean, receipts: boolean) => ({
    hasFinishedOrderNotification: finished,
    hasOrderReceitsNotification: receipts,
  });
  expect(badge.current.hasOrderNotification).toEqual(news(true, true));

  await act(async () => tile.current.setOldFinishedOrdersIds());
  await act(async () => tile.current.setOldOrdersReceiptsAndRefundsIds('r1'));
  expect(badge.current.hasOrderNotification).toEqual(news(false, true));
  await act(async () => badge.current.setOldOrdersReceiptsAndRefundsIds(2));
  expect(tile.current.hasOrderNotification).toEqual(news(false, false));
  expect(JSON.parse(getMMKVInstance().getString('OLD_ORDERS_IDS')!)).toMatchObject({
    value: { oldFinishedOrdersIds: [1, 2], oldOrdersReceiptsAndRefundsIds: ['r1', 2] },
  });
});
