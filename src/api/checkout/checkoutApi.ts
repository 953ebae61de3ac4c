import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** The payment methods that can't pay one debit, with the services' names, and the reason. */
export type ForbiddenPaymentMethodsEntry = {
  id: number;
  forbiddenPaymentMethods: string[];
  message?: string;
};

export const checkoutApi = {
  fetchForbiddenPaymentMethods: async (debitBatchId: number, tracing?: TracingOptions) => {
    const address = path`/v2/car/debits/${debitBatchId}/forbidden-payment-methods`;
    const needs = [{ 'forbiddenPaymentMethods?': [] }] as const;
    const { data } = await gateway.get<ForbiddenPaymentMethodsEntry[]>(address, { tracing, needs });
    // Some services leave out a list that is empty.
    return data.map((entry) => Object.assign({ forbiddenPaymentMethods: [] }, entry));
  },
};
