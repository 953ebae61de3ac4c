import { useQuery } from '@tanstack/react-query';

import { checkoutApi } from '@/api/checkout/checkoutApi';

import { useDebits } from '../debits/useDebits';
import { useUser } from '../user/useUser';

/**
 * For each of the vehicle's debits, the payment methods that can't pay it. After a failure, no method is forbidden. With
 * `isNeeded` false, it sends no request.
 */
export const useForbiddenPaymentMethodsPerDebit = (isNeeded = true) => {
  const batchId = useDebits().data.debit_batch_id;
  const { lastVehicleId } = useUser().data.user;

  return useQuery({
    queryKey: ['forbiddenPaymentMethods', batchId, lastVehicleId],
    queryFn: () => checkoutApi.fetchForbiddenPaymentMethods(batchId, { useCase: 'UPDATE_VEHICLE' }),
    enabled: Boolean(batchId) && isNeeded,
    // Newer debits of the same vehicle rarely change the answer. So the old one stays meanwhile, and nothing disappears and
    // comes back.
    placeholderData: (former, last) => (last?.queryKey[2] === lastVehicleId ? former : undefined),
  });
};
