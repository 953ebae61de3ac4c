import { type Query, useQuery } from '@tanstack/react-query';

import { hasDebitsNotInProcess } from '@/api/debits/debits';
import { type LicensingDebitsInfo, licensingDebitsClient, unknownLicensingDebits } from '@/api/debits/licensingDebits';
import type { TracingOptions } from '@/api/tracing/tracing';
import { isLicensing } from '@/store/checkout/debitSelection';

import { useTestABConfig } from '../config/useRemoteConfig';
import { useDebits } from '../debits/useDebits';
import { useVehicle } from '../vehicle/useVehicle';

/**
 * What it takes to license the current vehicle. Only `isSuccess` says that `data` is about it: before, and after a failure,
 * a summary without amounts stands in.
 */
export const useLicensingDebits = (tracing: TracingOptions = { useCase: 'DEFAULT' }) => {
  const vehicle = useVehicle();
  const debits = useDebits();
  const { testeABHomeLicensingDebits } = useTestABConfig();
  const { licensePlate } = vehicle.data;
  const debitBatchId = debits.data.debit_batch_id;
  const isStillOwed = hasDebitsNotInProcess(debits.data.debits.filter(isLicensing));

  const query = useQuery({
    queryKey: ['licensingDebits', debitBatchId, licensePlate],
    queryFn: () => licensingDebitsClient.fetchLicensingDebitsByDebitsBatchId({ licensePlate, debitBatchId }, tracing),
    enabled: Boolean(debitBatchId && licensePlate && testeABHomeLicensingDebits),
    refetchInterval: nextTry,
    // While newer debits are summed up, the former summary stays, unless they say that it is no longer true.
    placeholderData: (former, last) => (isStillOwed && last?.queryKey[2] === licensePlate ? former : undefined),
  });

  const data = query.data
    ? {
        ...unknownLicensingDebits,
        ...query.data,
        fullDialog: { ...unknownLicensingDebits.fullDialog, ...query.data.fullDialog },
      }
    : unknownLicensingDebits;
  const isUnfinished = Boolean(data.isLoadingDebits);
  // Trying again by itself is no loading that anybody waits for.
  const hasNone = !query.data || query.isPlaceholderData;
  const hasFailed = (hasNone && query.errorUpdateCount > 0) || Boolean(data.errorGetDebits);
  const isFetched = !query.isLoading || hasFailed;
  return {
    ...query,
    data,
    isSuccess: query.isSuccess && !isUnfinished && !hasFailed,
    /** The vehicle's licensing is to be paid, and its summary on the way. */
    isAwaited: isStillOwed && !isFetched,
    isLoading: !isFetched || vehicle.isLoading || (debits.isLoading && !debits.isError) || isUnfinished,
    isError: hasFailed,
  };
};

const TRIES = 8;

/** A service that failed, or is still at it, is asked again: soon at first, then ever more rarely, and not for ever. */
const nextTry = ({ state }: Query<LicensingDebitsInfo>) => {
  const tries = state.dataUpdateCount + state.errorUpdateCount;
  const isOpen = state.status === 'error' || state.data?.isLoadingDebits || state.data?.errorGetDebits;
  return isOpen && tries <= TRIES ? 500 * 2 ** tries : false;
};
