import type { PaymentMethodTypes } from '../checkout/checkoutRecords';
import type { RefundType } from '../serviceEnums';

/** One purchase, as the orders service keeps it. Amounts are centavos, moments ISO texts. */
export type Order = {
  id: number | string;
  vehicle_id?: number;
  /** Empty for what was bought without a vehicle. */
  license_plate: string;
  brand?: string;
  model?: string;

  /** "EM_ANDAMENTO", "CONCLUIDO", "CANCELADO" … Whatever the app doesn't know is in progress. */
  status: string;
  /** The back office's stage; two of them say that RENAINF fines hold the vehicle back. */
  pipedrive_status?: string;
  on_going?: boolean;
  isCancelable?: boolean;
  /** It pays RENAINF fines together with the fee for unblocking the vehicle. */
  isRenainfWithFee?: boolean;
  disclaimer?: { type: string; text: string };
  timeline?: OrderTimelineStep[];

  /** "LICENCIAMENTO", "MULTA", "DÉBITOS" … */
  main_service: string;
  order_items?: OrderItem[];
  service_fee?: number;
  service_fee_label?: string;
  total_price?: number;
  /** What the partner charges who pays by instalment boleto. */
  total_gateway_value?: number;
  /** What the receipt says. */
  total_cost?: number;

  payment_method?: keyof typeof PaymentMethodTypes;
  /** "PENDING" while the payment is awaited, "DENIED", "EXPIRED" … */
  payment_status?: string;
  payment_installments?: number;
  /** The PIX code to copy. */
  payment_code?: string;
  /** The boleto's line of digits. */
  billet_code?: string;
  /** The boleto's PDF, or the page where the partner of the instalment boleto goes on. */
  billet_link?: string;
  payment_expiration_date?: string;
  /** Where the boleto was sent. */
  user_email?: string;
  /** The postal code given with a card. */
  shipping_address?: string;

  created_at?: string;
  updated_at?: string;
  expected_complete_min_date?: string;
  expected_complete_max_date?: string;
  expected_short_date_string?: string;

  /** Only while later IPVA instalments can be programmed. */
  nextOrderItems?: { NEXT_IPVA_QUOTA: NextIpvaQuota };
  /** Only while one is programmed. */
  orderSchedulerId?: number | string;

  receipt_url?: string;
  receipt_date?: string;
  refunds?: OrderRefund[];
};

export type OrderItem = {
  id?: number | string;
  description: string;
  price: number;
  /** "MULTA", "IPVA" … */
  service_type: string;
  year?: number | string;
};

export type OrderTimelineStep = {
  index: number;
  title: string;
  status: 'NOT_STARTED' | 'IN_PROGRESS' | 'DONE' | 'ERROR';
  disclaimer?: string;
  /** The step can be explained, and may need something from the person. */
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

/** What happens to an order of some service, and how long each step takes. */
export type OrderDeadlineInfos = {
  title: string;
  steps: { icon?: string; title: string; description: string; boldDescription?: string }[];
};

/** How the next IPVA instalments will be paid. */
export type OrderSchedule = { paymentMethod: 'PIX' | 'BOLETO'; type: 'NEXT_IPVA_QUOTA' };

/** Whether the person can still pay it. The payment of a cancelled order may go on saying "PENDING". */
export const awaitsPayment = ({ status, payment_status }: Order) =>
  payment_status === 'PENDING' && !['CANCELADO', 'CONCLUIDO'].includes(status);

/** The orders that may still bring the vehicle's document: another purchase of it would be one too many. */
export const getOngoingECrlvOrder = (orders: Order[], user: { lastPlate?: string }) => {
  const oldest = new Date();
  oldest.setDate(oldest.getDate() - 20);
  return orders.filter(
    ({ on_going, main_service, license_plate, created_at }) =>
      on_going &&
      ['ECRLV', 'LICENCIAMENTO'].includes(main_service) &&
      license_plate === user.lastPlate &&
      new Date(created_at ?? '') > oldest,
  );
};

/** When a PIX code or an instalment boleto falls due, by the phone's clock; nothing where that isn't known. */
export const getPixOverdueString = (time?: string) => {
  const due = new Date(time ?? '');
  if (Number.isNaN(due.getTime())) return '';
  const [day, month] = [due.getDate(), due.getMonth() + 1].map((part) => String(part).padStart(2, '0'));
  return `Vence em ${day}/${month} às ${due.getHours()}h`;
};

/** The same once that time is over. */
export const getOverdueString = (time?: string) => getPixOverdueString(time).replace('Vence', 'Venceu');
