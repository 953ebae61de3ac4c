import { useQuery } from '@tanstack/react-query';

import { checkoutApi } from '@/api/checkout/checkoutApi';

import { useDebits } from '../debits/useDebits';

/**
 * The payment methods that can't pay each of the vehicle's debits. A failure takes none away. It isn't asked for where
 * nobody needs it.
 */
export const useForbiddenPaymentMethodsPerDebit = (isNeeded = true) => {
  const batchId = useDebits().data.debit_batch_id;

  return useQuery({
    queryKey: ['forbiddenPaymentMethods', batchId],
    queryFn: () => checkoutApi.fetchForbiddenPaymentMethods(batchId, { useCase: 'UPDATE_VEHICLE' }),
    enabled: Boolean(batchId) && isNeeded,
  });
};
