import { randomUUID } from 'node:crypto';

import type { Order, OrderItem, OrderTimelineStep } from '../../src/api/orders/order.ts';
import { bringsDocument } from '../../src/api/orders/orderKind.ts';
import { HERE } from '../here.ts';
import { inDays, inDaysShown } from './dates.ts';

/**
 * An order in the services' form. The app doesn't get `userId`. The seed's orders belong to the person who has the vehicle.
 */
export type OrderSeed = Order & { userId?: string };

/** The items and the way to pay. Amounts are centavos. */
export type Purchase = {
  main_service: string;
  payment_method: NonNullable<Order['payment_method']>;
  /** An item that is a debit has the debit's id. */
  items: OrderItem[];
  service_fee?: number;
  service_fee_label?: string;
  payment_installments?: number;
  /** For a card this includes the interest. Otherwise it is the sum of the items and the fee. */
  total_price?: number;
  user_email?: string;
  shipping_address?: string;
  isRenainfWithFee?: boolean;
  nextOrderItems?: Order['nextOrderItems'];
};

/** An order at its start. A card has already paid. All other payments are still awaited. */
export const newOrder = (id: number, { items, ...purchase }: Purchase): OrderSeed => {
  const { payment_method, service_fee = 0 } = purchase;
  const isPaid = payment_method === 'CARTAO';
  const total = items.reduce((sum, { price }) => sum + price, service_fee);
  const now = new Date().toISOString();
  return withTimeline({
    id,
    license_plate: '',
    status: isPaid ? 'EM_ANDAMENTO' : 'PENDENTE',
    on_going: true,
    isCancelable: payment_method === 'PIX' || payment_method === 'BOLETO',
    isRenainfWithFee: false,
    service_fee,
    service_fee_label: 'Serviço Tarvio',
    total_price: total,
    payment_installments: 1,
    payment_status: isPaid ? 'PAID' : 'PENDING',
    order_items: items,
    created_at: now,
    updated_at: now,
    ...expectedDates(),
    ...(isPaid ? undefined : waysToPay(id, payment_method)),
    ...purchase,
  });
};

export const expectedDates = () => ({
  expected_complete_min_date: noon(2),
  expected_complete_max_date: noon(5),
  expected_short_date_string: `Até ${inDaysShown(5)}`,
});

export const concludedOn = (days: number) => `Concluído em ${inDaysShown(days)}`;

export const noon = (days: number) => `${inDays(days)}T15:00:00.000Z`;

const waysToPay = (id: number, method: Purchase['payment_method']) => {
  const payment_expiration_date = new Date(Date.now() + 2 * 86_400_000).toISOString();
  const digits = String(id).padStart(10, '0');
  if (method === 'PIX') {
    return {
      payment_expiration_date,
      payment_code: `00020126580014br.gov.bcb.pix0136${digits}-tarvio5204000053039865802BR`,
    };
  }
  if (method === 'BOLETO_PARCELADO') {
    return { payment_expiration_date, billet_link: `${HERE}/outside/${encodeURIComponent('Boleto Flex')}?text=${id}` };
  }
  return {
    payment_expiration_date,
    billet_code: `23793.38128 60082.${digits.slice(0, 6)} 63000.${digits.slice(4)} 1 99990000000000`,
    billet_link: documentOf('boleto'),
  };
};

/** Anybody who has the address may read the document, as with one sent by e-mail. Nobody can guess the address. */
const documentOf = (kind: string) => `${HERE}/order-documents/${kind}/${randomUUID()}`;

const CANCELLED = {
  status: 'CANCELADO',
  expected_short_date_string: 'Pedido cancelado',
  isCancelable: false,
  on_going: false,
  nextOrderItems: undefined,
  orderSchedulerId: undefined,
};

/** The ways in which an order can change, in sequence or as alternatives. */
export const MOVES = {
  pay: (order: Order) => ({
    status: 'EM_ANDAMENTO',
    payment_status: 'PAID',
    isCancelable: false,
    on_going: true,
    ...(order.status === 'CANCELADO' && expectedDates()),
    ...(order.payment_method === 'BOLETO_PARCELADO' && {
      total_gateway_value: Math.round((order.total_price ?? 0) * 1.1),
    }),
  }),
  /** New RENAINF fines hold the document back until they are paid. */
  block: () => ({ status: 'BLOQUEADO', pipedrive_status: 'AGUARDANDO_PAGAMENTO_DO_CLIENTE' }),
  unblock: () => ({ status: 'EM_ANDAMENTO', pipedrive_status: 'DEBITOS_A_SEREM_PAGOS' }),
  conclude: (order: Order) => ({
    status: 'CONCLUIDO',
    payment_status: 'PAID',
    pipedrive_status: undefined,
    isCancelable: false,
    on_going: false,
    expected_short_date_string: concludedOn(0),
    total_cost: order.total_gateway_value ?? order.total_price,
    receipt_url: documentOf('comprovante'),
    receipt_date: new Date().toISOString(),
  }),
  refund: (order: Order) => ({
    refunds: [
      ...(order.refunds ?? []),
      {
        id: `${order.id}-${(order.refunds?.length ?? 0) + 1}`,
        orderId: order.id,
        // The refund is the fee. Without a fee, it is the whole price.
        refundType: order.service_fee ? ('PARTIAL' as const) : ('TOTAL' as const),
        totalValue: order.service_fee || order.total_price,
        refundLink: documentOf('estorno'),
        date: new Date().toISOString(),
      },
    ],
  }),
  cancel: () => CANCELLED,
  expire: () => ({ ...CANCELLED, payment_status: 'EXPIRED' }),
  deny: () => ({ ...CANCELLED, payment_status: 'DENIED' }),
} satisfies Record<string, (order: Order) => Partial<Order>>;

export type Move = keyof typeof MOVES;

export const moved = (order: OrderSeed, move: Move): OrderSeed =>
  withTimeline({ ...order, ...MOVES[move](order), updated_at: new Date().toISOString() });

const withTimeline = (order: OrderSeed): OrderSeed => ({ ...order, timeline: timelineOf(order) });

const timelineOf = ({ main_service, status, payment_status, pipedrive_status }: Order): OrderTimelineStep[] => {
  const titles = [
    'Pedido recebido',
    'Pagamento',
    main_service === 'ASSISTENCIA' ? 'Ativação do plano' : 'Baixa dos débitos',
    bringsDocument(main_service) ? 'Emissão do CRLV digital' : 'Conclusão do pedido',
  ];
  const isPaid = payment_status === 'PAID';
  const reached = status === 'CONCLUIDO' ? titles.length : isPaid ? 2 : 1;
  return titles.map((title, index) => {
    if (index !== reached) return { index, title, status: index < reached ? 'DONE' : 'NOT_STARTED' };
    if (status === 'CANCELADO') return { index, title, status: 'ERROR', disclaimer: 'Este pedido foi cancelado.' };
    return { index, title, status: 'IN_PROGRESS', helpLink: { disclaimer: hindrance(pipedrive_status) } };
  });
};

const hindrance = (stage?: string) =>
  stage === 'AGUARDANDO_PAGAMENTO_DO_CLIENTE'
    ? { type: 'RED', message: 'Multas Renainf bloqueiam o seu veículo.', hasLink: true }
    : undefined;
