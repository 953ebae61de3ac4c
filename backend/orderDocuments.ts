import { Hono } from 'hono';

import type { Order } from '../src/api/orders/order.ts';
import { formatAmount } from '../src/utils/money.ts';
import type { Backend } from './backend.ts';
import { pdfOf } from './pdf.ts';

/** The boletos and receipts of orders, for anybody who has their address. */
export const orderDocuments = (backend: Backend) =>
  new Hono().get('/order-documents/:kind/:key', (context) => {
    const order = Object.values(backend.db.orders)
      .flat()
      .find((one) => addressesOf(one).some((address) => address?.endsWith(context.req.path)));
    if (!order) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
    const pdf = pdfOf(TITLES[context.req.param('kind')] ?? 'Documento', [
      `Pedido ${order.id}`,
      `Placa ${order.license_plate || '-'}`,
      ...(order.order_items ?? []).map(({ description, price }) => `${description}: ${formatAmount(price)}`),
      `Total: ${formatAmount(order.total_cost ?? order.total_price ?? 0)}`,
      ...(order.billet_code ? [order.billet_code] : []),
    ]);
    return context.body(pdf, 200, { 'Content-Type': 'application/pdf' });
  });

const TITLES: Record<string, string | undefined> = {
  boleto: 'Boleto',
  comprovante: 'Comprovante de pagamento',
  estorno: 'Comprovante de estorno',
};

const addressesOf = ({ billet_link, receipt_url, refunds = [] }: Order) => [
  billet_link,
  receipt_url,
  ...refunds.map(({ refundLink }) => refundLink),
];
