import { useQuery } from '@tanstack/react-query';

import { checkoutApi } from '@/api/checkout/checkoutApi';

import { useDebits } from '../debits/useDebits';
import { useUser } from '../user/useUser';

/**
 * The payment methods that can't pay each of the vehicle's debits. A failure takes none away. It isn't asked for where
 * nobody needs it.
 */
export const useForbiddenPaymentMethodsPerDebit = (isNeeded = true) => {
  const batchId = useDebits().data.debit_batch_id;
  const { lastVehicleId } = useUser().data.user;

  return useQuery({
    queryKey: ['forbiddenPaymentMethods', batchId, lastVehicleId],
    queryFn: () => checkoutApi.fetchForbiddenPaymentMethods(batchId, { useCase: 'UPDATE_VEHICLE' }),
    enabled: Boolean(batchId) && isNeeded,
    // Newer debits of the same vehicle change none of it, as a rule: what stands on these doesn't go and come back.
    placeholderData: (former, last) => (last?.queryKey[2] === lastVehicleId ? former : undefined),
  });
};
