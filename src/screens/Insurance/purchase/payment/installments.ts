import type { ChosenPlan } from '@/api/insurance/quotations';

export type PaymentMethod = 'CARTAO' | 'BOLETO';

/** How a plan can be paid. A card never pays it at once. */
export const installmentsBy = (method: PaymentMethod | null, plan: ChosenPlan | null) =>
  (plan?.quotation.installments ?? []).filter(({ number }) => method !== 'CARTAO' || number > 1);

/** The service says with some names what they leave out. */
export const planName = (name = '') => name.replace('(sem guincho ilimitado) ', '');
