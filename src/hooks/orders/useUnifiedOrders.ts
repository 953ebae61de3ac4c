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
 * All that the person has bought or asked for, the newest first. What one service can't tell leaves the others' there. A
 * loan that ran out is asked for only where it would show.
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
    /** Some of it is missing. */
    isIncomplete: failed.some(({ isLoadingError }) => isLoadingError),
    /** Some of it is as it was before a failure. */
    isOutdated: failed.some(({ isRefetchError }) => isRefetchError),
    isFetching: failed.some(({ isFetching }) => isFetching),
    refetch: () => Promise.all(failed.map(({ refetch }) => refetch())),
  };
};

/** What has no time of its own comes last. */
const createdAt = (entry: UnifiedOrder) => new Date(entry.createdAt ?? '').getTime() || 0;
