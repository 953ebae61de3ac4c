import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { Order } from './order';

export const ordersClient = {
  fetchOrders: async (tracing?: TracingOptions) =>
    (await gateway.get<Order[]>('/orders?newTimeline=true', { tracing, needs: [{ status: 'string' }] })).data,
};
