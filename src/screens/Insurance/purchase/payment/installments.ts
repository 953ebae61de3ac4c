import type { ChosenPlan } from '@/api/insurance/quotations';

export type PaymentMethod = 'CARTAO' | 'BOLETO';

/** The ways to pay for a plan. With a card, there are always at least two instalments. */
export const installmentsBy = (method: PaymentMethod | null, plan: ChosenPlan | null) =>
  (plan?.quotation.installments ?? []).filter(({ number }) => method !== 'CARTAO' || number > 1);

/** Some of the service's names also say what the plan doesn't include. This removes that part. */
export const planName = (name = '') => name.replace('(sem guincho ilimitado) ', '');
