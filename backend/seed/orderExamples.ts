import { lastLicensed } from './dates.ts';
import { concludedOn, type Move, moved, newOrder, noon, type Purchase } from './orders.ts';

/** One order for each possible state: its age in days, what it pays, and its changes. */
const EXAMPLES = (): [daysAgo: number, purchase: Purchase, moves?: Move[]][] => [
  [0, { main_service: 'MULTA', payment_method: 'PIX', items: [fine] }],
  [0, { ...licensing, payment_method: 'BOLETO' }],
  [1, { main_service: 'DÉBITOS', payment_method: 'BOLETO_PARCELADO', items: [fine, quota] }],
  [2, { main_service: 'IPVA', payment_method: 'CARTAO', payment_installments: 3, items: [quota], nextOrderItems }],
  [4, { ...licensing, payment_method: 'PIX' }, ['pay', 'block']],
  [9, { ...licensing, payment_method: 'PIX' }, ['pay', 'conclude']],
  [20, { main_service: 'MULTA', payment_method: 'CARTAO', items: [fine] }, ['conclude', 'refund']],
  [30, { main_service: 'IPVA', payment_method: 'BOLETO', items: [quota] }, ['expire']],
];

export const orderExamples = () =>
  EXAMPLES().map(([daysAgo, purchase, moves = []], index) => {
    const order = moves.reduce(moved, newOrder(FIRST + index, { user_email: 'maria@exemplo.com.br', ...purchase }));
    const changed = -Math.floor(daysAgo / 2);
    return Object.assign(order, {
      created_at: noon(-daysAgo),
      updated_at: noon(changed),
      ...(order.status === 'CONCLUIDO' && { expected_short_date_string: concludedOn(changed) }),
    });
  });

const FIRST = 8001;

const fine = { description: 'Estacionar em local proibido', price: 13_016, service_type: 'MULTA' };
const quota = { description: '3ª parcela', price: 41_237, service_type: 'IPVA' };
const licensing = {
  main_service: 'LICENCIAMENTO',
  items: [{ description: `Licenciamento ${lastLicensed()}`, price: 16_022, service_type: 'LICENCIAMENTO' }],
  service_fee: 3990,
  service_fee_label: 'Serviço Tarvio Licenciamento',
};
const nextOrderItems = {
  NEXT_IPVA_QUOTA: { nextQuotaNumber: 4, lastQuotaNumber: 5, nextQuotaValue: 41_237, nextQuotaDueDate: noon(20) },
};
