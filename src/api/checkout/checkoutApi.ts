import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** The payment methods, by the services' own names, that can't pay one debit, and why. */
export type ForbiddenPaymentMethodsEntry = {
  id: number;
  forbiddenPaymentMethods: string[];
  message?: string;
};

export const checkoutApi = {
  fetchForbiddenPaymentMethods: async (debitBatchId: number, tracing?: TracingOptions) => {
    const address = path`/v2/car/debits/${debitBatchId}/forbidden-payment-methods`;
    return (
      await gateway.get<ForbiddenPaymentMethodsEntry[]>(address, { tracing, needs: [{ forbiddenPaymentMethods: [] }] })
    ).data;
  },
};
