import type { InsuranceOrder } from '../insurance/insurance';
import type { RefiDTO } from '../loans/refi';
import type { AvailableService } from '../services/vehicleServices';
import type { Order } from './order';

/** The tabs of the orders screen. These are also their labels. */
export const ORDER_TABS = ['Em andamento', 'Concluídos', 'Cancelados'] as const;

export type OrderTab = (typeof ORDER_TABS)[number];

type Entry<Source, Payload> = {
  source: Source;
  actualPayload: Payload;
  tabOrder: OrderTab;
  mainService: string;
  status: string;
  /** In centavos. */
  maybeDisplayableAmount?: number;
  createdAt?: string;
  updatedAt?: string;
};

/** Anything that the person has bought or applied for. */
export type UnifiedOrder =
  | (Entry<'Order', Order> & {
      isRenainfWithFee?: boolean;
      /** True if RENAINF fines block the order, and the app can help. */
      maybeDisplayRenainfHelpLink: boolean;
    })
  | (Entry<'Refi', RefiDTO> & { maybeDrawerToShow?: 'ExpiredCreditasRefi' })
  | Entry<'Insurance', InsuranceOrder>;

/** The vehicle's RENAINF service, if there is one, shows that the app can help with such fines. */
export const fromOrderToUnifiedOrder = (order: Order, renainf?: AvailableService): UnifiedOrder => ({
  source: 'Order',
  actualPayload: order,
  tabOrder: matchOrderStatusWithTabOrders(order.status),
  mainService: order.main_service,
  maybeDisplayableAmount: order.total_price,
  status: order.status,
  maybeDisplayRenainfHelpLink:
    order.pipedrive_status === 'AGUARDANDO_PAGAMENTO_DO_CLIENTE' && renainf?.status === 'AVAILABLE',
  isRenainfWithFee: order.isRenainfWithFee,
  createdAt: order.created_at,
  updatedAt: order.updated_at,
});

export const fromRefiToUnifiedOrder = (proposal: RefiDTO): UnifiedOrder => {
  const { status, approvedAmount, createdAt, updatedAt } = proposal;
  const isDecided = status !== 'NEGADO' && status !== 'PENDENTE';
  return {
    source: 'Refi',
    actualPayload: proposal,
    tabOrder: matchRefiStatusWithTabOrders(status),
    mainService: 'Empréstimo com garantia',
    maybeDisplayableAmount: isDecided && approvedAmount ? Math.round(approvedAmount * 100) : undefined,
    maybeDrawerToShow: matchRefiWithMaybeDrawerToShow(proposal),
    status,
    createdAt,
    updatedAt,
  };
};

export const fromInsuranceToUnifiedOrder = (insurance: InsuranceOrder): UnifiedOrder => ({
  source: 'Insurance',
  actualPayload: insurance,
  tabOrder: matchInsuranceStatusWithTabOrders(insurance.status),
  mainService: 'Seguro Suhai',
  status: insurance.status,
  createdAt: toUtc(insurance.createdAt),
  updatedAt: toUtc(insurance.updatedAt),
});

/** The insurance service also uses other date formats. An invalid date is left out. */
const toUtc = (moment = '') => {
  const date = new Date(moment);
  return Number.isNaN(date.getTime()) ? undefined : date.toISOString();
};

const tabOf =
  (concluded: string[], cancelled: string[]) =>
  (status: string): OrderTab =>
    concluded.includes(status) ? 'Concluídos' : cancelled.includes(status) ? 'Cancelados' : 'Em andamento';

export const matchOrderStatusWithTabOrders = tabOf(['CONCLUIDO'], ['CANCELADO']);
export const matchRefiStatusWithTabOrders = tabOf(['CONCLUIDO'], ['NEGADO', 'EXPIRADO']);
export const matchInsuranceStatusWithTabOrders = tabOf(['CONCLUIDO'], ['NEGADO']);

export const matchRefiWithMaybeDrawerToShow = ({ status }: RefiDTO) =>
  status === 'EXPIRADO' ? 'ExpiredCreditasRefi' : undefined;
