import {
  fromInsuranceToUnifiedOrder,
  fromOrderToUnifiedOrder,
  fromRefiToUnifiedOrder,
  type UnifiedOrder,
} from '@/api/orders/unifiedOrder';

import { useInsurancesSuhai } from '../insurance/useInsurancesSuhai';
import { useEligibilityRefi, useExpiredRefi, useRefi } from '../loans/useRefi';
import { useTarvioServices } from '../services/useTarvioServices';
import { useOrders } from './useOrders';

/**
 * All orders, loans and insurances of the person, the newest first. If one service fails, the others' entries stay. With
 * `withExpired` false, expired loans aren't requested.
 */
export const useUnifiedOrders = ({ withExpired = true } = {}) => {
  const orders = useOrders();
  const refi = useRefi();
  const insurances = useInsurancesSuhai();
  const expired = useExpiredRefi(withExpired);
  const services = useTarvioServices();
  const { renainfService } = services.data;

  const failed = [orders, refi, insurances, expired, useEligibilityRefi()].filter(({ isError }) => isError);
  const proposals = (proposal: typeof refi.data) => (proposal ? [fromRefiToUnifiedOrder(proposal)] : []);

  return {
    data: [
      ...orders.data.map((order) => fromOrderToUnifiedOrder(order, renainfService)),
      ...proposals(refi.data),
      ...(insurances.data ?? []).map(fromInsuranceToUnifiedOrder),
      ...proposals(refi.data ? null : expired.data),
    ].sort((one, other) => createdAt(other) - createdAt(one)),
    isLoading: [orders, refi, insurances, expired, services].some(({ isLoading }) => isLoading),
    /** True if some entries couldn't be loaded. */
    isIncomplete: failed.some(({ isLoadingError }) => isLoadingError),
    /** True if some entries may be out of date after a failure. */
    isOutdated: failed.some(({ isRefetchError }) => isRefetchError),
    isFetching: failed.some(({ isFetching }) => isFetching),
    refetch: () => Promise.all(failed.map(({ refetch }) => refetch())),
  };
};

/** Entries without a time come last. */
const createdAt = (entry: UnifiedOrder) => new Date(entry.createdAt ?? '').getTime() || 0;
