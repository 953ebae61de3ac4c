import { Hono } from 'hono';

import type { Order, OrderSchedule } from '../src/api/orders/order.ts';
import type { Backend } from './backend.ts';
import { ordersOf } from './orders.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** How the next IPVA instalments of an order will be paid. The order itself holds the id of this plan. */
export const orderScheduler = (backend: Backend) => {
  const find = (user: SignedIn['Variables']['user'], wanted: Partial<Order>) =>
    ordersOf(backend, user).find(
      ({ id, orderSchedulerId }) =>
        String(id) === String(wanted.id) || (orderSchedulerId && orderSchedulerId === wanted.orderSchedulerId),
    );

  return new Hono<SignedIn>()
    .use('/order-scheduler', signedIn(backend))
    .use('/order-scheduler/:id', signedIn(backend))
    .post('/order-scheduler', async (context) => {
      const { orderId, ...schedule } = await context.req.json<OrderSchedule & { orderId: Order['id'] }>();
      const order = find(context.var.user, { id: orderId });
      if (!order?.nextOrderItems) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      if (order.orderSchedulerId) return context.json({ error: { code: 'ALREADY_SCHEDULED' } }, 409);
      order.orderSchedulerId = `programa-${orderId}`;
      backend.db.orderSchedules[order.orderSchedulerId] = schedule;
      return context.json({}, 201);
    })
    .use('/order-scheduler/:id', async (context, next) => {
      if (!find(context.var.user, { orderSchedulerId: context.req.param('id') })) {
        return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      }
      await next();
    })
    .get('/order-scheduler/:id', (context) => context.json(backend.db.orderSchedules[context.req.param('id')]))
    .put('/order-scheduler/:id', async (context) => {
      const { paymentMethod, type } = await context.req.json<OrderSchedule>();
      backend.db.orderSchedules[context.req.param('id')] = { paymentMethod, type };
      return context.json({});
    })
    .delete('/order-scheduler/:id', (context) => {
      const id = context.req.param('id');
      delete find(context.var.user, { orderSchedulerId: id })!.orderSchedulerId;
      delete backend.db.orderSchedules[id];
      return context.json({});
    });
};
