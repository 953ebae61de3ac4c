import type { PaymentMethodTypes } from '../checkout/checkoutRecords';
import type { RefundType } from '../serviceEnums';
import { bringsDocument } from './orderKind';

/** One purchase from the orders service. Amounts are in centavos, and times are ISO texts. */
export type Order = {
  id: number | string;
  vehicle_id?: number;
  /** Empty for a purchase without a vehicle. */
  license_plate: string;
  brand?: string;
  model?: string;

  /** For example "EM_ANDAMENTO", "CONCLUIDO" or "CANCELADO". Unknown values count as in progress. */
  status: string;
  /** The stage in the back office. Two of these mean that RENAINF fines block the vehicle. */
  pipedrive_status?: string;
  on_going?: boolean;
  isCancelable?: boolean;
  /** True if it includes RENAINF fines and the fee for unblocking the vehicle. */
  isRenainfWithFee?: boolean;
  disclaimer?: { type: string; text: string };
  timeline?: OrderTimelineStep[];

  /** Usually an `OrderKind`. */
  main_service: string;
  order_items?: OrderItem[];
  service_fee?: number;
  service_fee_label?: string;
  total_price?: number;
  /** The total at the partner, for an instalment boleto. */
  total_gateway_value?: number;
  /** The total on the receipt. */
  total_cost?: number;

  payment_method?: keyof typeof PaymentMethodTypes;
  /** For example "PENDING" while the payment is missing, "DENIED" or "EXPIRED". */
  payment_status?: string;
  payment_installments?: number;
  /** The PIX code that the person copies. */
  payment_code?: string;
  /** The boleto's line of digits. */
  billet_code?: string;
  /** The boleto's PDF. For an instalment boleto, it is the partner's page with the next step. */
  billet_link?: string;
  payment_expiration_date?: string;
  /** The e-mail address that got the boleto. */
  user_email?: string;
  /** The postal code that was typed with a card. */
  shipping_address?: string;

  created_at?: string;
  updated_at?: string;
  expected_complete_min_date?: string;
  expected_complete_max_date?: string;
  expected_short_date_string?: string;

  /** Only set while the next IPVA instalments can be scheduled. */
  nextOrderItems?: { NEXT_IPVA_QUOTA: NextIpvaQuota };
  /** Only set while an instalment is scheduled. */
  orderSchedulerId?: number | string;
  /** The person has just scheduled it, and the id isn't known yet. Only the app knows that. */
  isScheduleNew?: boolean;

  receipt_url?: string;
  receipt_date?: string;
  refunds?: OrderRefund[];
};

export type OrderItem = {
  id?: number | string;
  description: string;
  price: number;
  /** For example "MULTA" or "IPVA". */
  service_type: string;
  year?: number | string;
};

export type OrderTimelineStep = {
  index: number;
  title: string;
  status: 'NOT_STARTED' | 'IN_PROGRESS' | 'DONE' | 'ERROR';
  disclaimer?: string;
  /** The step has an explanation, and the person may have to do something. */
  helpLink?: { disclaimer?: { type?: string; message: string; hasLink?: boolean } };
};

export type NextIpvaQuota = {
  nextQuotaNumber: number;
  lastQuotaNumber: number;
  nextQuotaValue: number;
  nextQuotaDueDate: string;
};

export type OrderRefund = {
  id: number | string;
  orderId?: number | string;
  refundType?: keyof typeof RefundType;
  totalValue?: number;
  refundLink?: string;
  date?: string;
};

/** The steps of an order for one kind of service, with their durations. */
export type OrderDeadlineInfos = {
  title: string;
  steps: { icon?: string; title: string; description: string; boldDescription?: string }[];
};

/** The payment method for the next IPVA instalments. */
export type OrderSchedule = { paymentMethod: 'PIX' | 'BOLETO'; type: 'NEXT_IPVA_QUOTA' };

/** True if the person can still pay the order. A cancelled order may still have "PENDING" as its payment status. */
export const awaitsPayment = ({ status, payment_status }: Order) =>
  payment_status === 'PENDING' && !['CANCELADO', 'CONCLUIDO'].includes(status);

/** An order goes through these stages and never back. A new one may not say yet that it waits for its payment. */
export const stageOf = ({ status, payment_status }: Order) =>
  ['CANCELADO', 'CONCLUIDO'].includes(status)
    ? status
    : payment_status === 'PENDING' || !payment_status
      ? 'OPEN'
      : 'PAID';

/**
 * True if another copy of the same order is newer, because it says what became of the payment. What is paid or cancelled
 * never waits for a payment again, unless the service has changed it since.
 */
export const isOlder = (order: Order, other: Order) =>
  awaitsPayment(order) &&
  stageOf(other) !== 'OPEN' &&
  !(Date.parse(order.updated_at ?? '') > Date.parse(other.updated_at ?? ''));

/** The service that places an order may write its id as a number, and the list as a text. */
export const findListed = <One extends Pick<Order, 'id'>>(orders: One[], id?: Order['id']) =>
  orders.find((order) => String(order.id) === String(id));

/** The ids of the debits that an order pays. */
export const paidDebits = ({ order_items = [] }: Order) => order_items.flatMap(({ id }) => id ?? []);

/** The orders that may still include the vehicle's document. The person shouldn't buy it twice. */
export const getOngoingECrlvOrder = (orders: Order[], user: { lastPlate?: string }, now: number) => {
  const oldest = new Date(now);
  oldest.setDate(oldest.getDate() - 20);
  return orders.filter(
    ({ on_going, main_service, license_plate, created_at }) =>
      on_going &&
      bringsDocument(main_service) &&
      license_plate === user.lastPlate &&
      new Date(created_at ?? '') > oldest,
  );
};

/**
 * When a PIX code or an instalment boleto expires, in the phone's time zone. Returns an empty text if the time is unknown.
 */
export const getPixOverdueString = (time?: string) => {
  const due = new Date(time ?? '');
  if (Number.isNaN(due.getTime())) return '';
  const [day, month] = [due.getDate(), due.getMonth() + 1].map((part) => String(part).padStart(2, '0'));
  return `Vence em ${day}/${month} às ${due.getHours()}h`;
};

/** The same text for a time in the past. */
export const getOverdueString = (time?: string) => getPixOverdueString(time).replace('Vence', 'Venceu');

/**
 * What the person reads about a payment that hasn't come yet. Only a Pix comes at once. A partner needs some time, and a
 * bank may need days to report that a boleto was paid. So these words must be true for who has paid, too.
 */
export const awaitedPaymentText = (order: Order, isOverdue: boolean) => {
  const { payment_method, payment_expiration_date: time, isCancelable } = order;
  const isBoleto = payment_method === 'BOLETO';
  const state = payment_method === 'PIX' ? 'Falta pagar' : 'Aguardando pagamento';
  const words = [
    isOverdue && !isBoleto ? 'O prazo para pagar acabou' : state,
    isOverdue ? getOverdueString(time) : getPixOverdueString(time),
    isBoleto && 'Se você já pagou, basta esperar: podemos levar até 5 dias úteis para reconhecer o pagamento',
    isBoleto && isOverdue && isCancelable && 'Se não pagou, cancele o boleto e faça um novo pedido',
  ];
  return words.filter(Boolean).join('. ') + (isBoleto ? '.' : '');
};

/**
 * Advice for whoever orders again after an order without an answer. The first one may still turn up, and only a card is
 * charged without the person.
 */
export const beforeAnotherOrder = (isCard: boolean) =>
  isCard
    ? 'Antes de fazer outro pedido, confira se o cartão foi cobrado.'
    : 'Se você fizer outro pedido e os dois aparecerem, pague só um.';

/** A bank doesn't hear of a cancellation. It still takes the money for a boleto that is scheduled there. */
export const CANCELLED_BOLETO = 'Não pague mais este boleto. Se agendou o pagamento, cancele também no banco.';

export const isCancelledBoleto = ({ payment_method, status, payment_status = '' }: Order) =>
  payment_method === 'BOLETO' && status === 'CANCELADO' && ['PENDING', 'EXPIRED'].includes(payment_status);
