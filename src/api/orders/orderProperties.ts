import type { Order } from './order';

/** An order's data for product analytics and CRM. */
export const getAmplitudeOrderDTO = (order?: Order) =>
  order
    ? {
        NUMERO_DO_PEDIDO: order.id,
        STATUS_DO_PEDIDO: order.status,
        SERVICO_PRINCIPAL: order.main_service,
        MEIO_DE_PAGAMENTO: order.payment_method,
        NUMERO_DE_PARCELAS: order.payment_installments,
        VALOR_TOTAL_DA_TRANSACAO: toReais(order.total_price),
        DATA_CRIACAO_DO_PEDIDO: order.created_at,
        DATA_PREVISAO_DE_ENTREGA_MELHOR_CASO: order.expected_complete_min_date,
        DATA_PREVISAO_DE_ENTREGA_PIOR_CASO: order.expected_complete_max_date,
      }
    : {};

export const getBrazeOrderDTO = (order: Order) => getAmplitudeOrderDTO(order);

/** The same for the push platform's analytics, with other names. */
export const getFirebaseOrderDTO = (order: Order) => ({
  date: order.created_at,
  deliverDateBestCase: order.expected_complete_min_date,
  deliverDateWorstCase: order.expected_complete_max_date,
  id: order.id,
  installments: order.payment_installments,
  mainService: order.main_service,
  paymentMethod: order.payment_method,
  status: order.status,
  total: toReais(order.total_price),
});

const toReais = (centavos?: number) => (centavos === undefined ? undefined : centavos / 100);
