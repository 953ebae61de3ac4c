import { createContext, type ReactNode, use } from 'react';

import { sendEventAndBraze, setUserPropertiesBraze } from '@/analytics/analytics';
import { type DebitsDTO, fromDebitsResponseToDebitsDTO, loadingDebits, type ServiceError } from '@/api/debits/debits';
import { areDebitsAsync, debitsClient } from '@/api/debits/debitsClient';
import { asMarked } from '@/api/debits/debitsInProcess';
import { lookAgain, renew } from '@/api/queryClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { HttpError } from '@/platform/http';
import { appTopicHandler } from '@/push/appTopicHandler';
import { askAgainForDebits } from '@/push/askAgainForDebits';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';
import { fetchCrlvs } from '@/store/crlv/actions';
import { useAppDispatch } from '@/store/hooks';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';
import { dateTimeFormatter } from '@/utils/dates';

import { useVehicleQuery } from '../query/useVehicleQuery';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';

type CurrentDebits = {
  data: DebitsDTO;
  isLoading: boolean;
  isError: boolean;
  error?: ServiceError;
  refetch: () => Promise<void>;
};

const Debits = createContext<CurrentDebits | undefined>(undefined);

/**
 * The current vehicle's debits. Check `isError` first. If a request without earlier debits fails, `isLoading` stays true,
 * so that an empty record doesn't look like a vehicle without debits.
 */
export const useDebits = () => {
  const debits = use(Debits);
  if (!debits) throw new Error('useDebits was used outside of ServerRecords');
  return debits;
};

/** Shares the debits with all components inside it, as `VehicleProvider` does with the vehicle. */
export const DebitsProvider = ({ children }: { children: ReactNode }) => {
  const debits = useCurrentDebits();
  return <Debits value={debits}>{children}</Debits>;
};

const tracing: TracingOptions = { useCase: 'DEFAULT' };

const useCurrentDebits = (): CurrentDebits => {
  const dispatch = useAppDispatch();
  const { featureTags, lastVehicleId } = useUser().data.user;
  const vehicle = useVehicle();
  const { id, licensePlate } = vehicle.data;

  const {
    data: answer,
    isError,
    isFetching,
    error: reason,
    refetch,
  } = useVehicleQuery<DebitsDTO>({
    queryKey: ['vehicleDebits', id],
    queryFn: async (context) => {
      appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('vehicle', 'debits', id));
      try {
        const response = await (areDebitsAsync(featureTags)
          ? fetchLateDebits(licensePlate)
          : debitsClient.fetchVehicleDebits(licensePlate, tracing));
        if (!response) return loadingDebits;
        const debits = asMarked(fromDebitsResponseToDebitsDTO(response));
        // A newer request is running, so this answer isn't reported.
        if (context.signal.aborted) return debits;
        void dispatch(fetchCrlvs(tracing));
        const former = context.client.getQueryData<DebitsDTO>(context.queryKey);
        const isUpdate = Boolean(former?.debit_batch_id);
        // The vehicle's status is from before the order, too.
        if (former?.isBehind && !debits.isBehind) void renew(['vehicleLicensingInfos']);
        // Dispatched only after the query has stored the answer. Otherwise the former debits would show again for a moment.
        setTimeout(() => {
          dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: false }));
          // The summary of the licensing depends on the debits.
          if (isUpdate) void lookAgain(['licensingDebits']);
        });
        tellDebitsDone(debits);
        return debits;
      } catch (error) {
        // The person's documents don't depend on the debits.
        void dispatch(fetchCrlvs(tracing));
        const held = context.client.getQueryState<DebitsDTO>(context.queryKey);
        // If the known debits aren't marked as outdated, they stay when a new request fails.
        if (held?.data && !held.data.isLoadingDebits && !held.isInvalidated) return held.data;
        throw error;
      }
    },
    enabled: Boolean(id),
  });

  // A new try starts without the former error.
  const hasFailed = isError && !isFetching;
  const data = (isError ? undefined : answer) ?? loadingDebits;
  return {
    data,
    isLoading: vehicle.isLoading || (data.isLoadingDebits && Boolean(lastVehicleId)),
    isError: vehicle.isError || hasFailed,
    error: hasFailed ? serviceError(reason) : undefined,
    refetch: async () => void (await (vehicle.isError ? vehicle.refetch : refetch)()),
  };
};

/** Returns nothing while the service is still preparing the debits. A push message says when to ask again. */
const fetchLateDebits = async (plate: string) => {
  askAgainForDebits();
  const { hasDebitsInProcess, result } = await debitsClient.fetchVehicleDebitsAsync(plate, tracing);
  return hasDebitsInProcess ? undefined : result;
};

const serviceError = (error: unknown) =>
  error instanceof HttpError ? (error.response?.data as { error?: ServiceError } | undefined)?.error : undefined;

/** Reports to the analytics services that the debits have loaded, and when the last listed IPVA instalment is due. */
const tellDebitsDone = ({ debits_groups }: DebitsDTO) => {
  const ipva = debits_groups.find(({ type }) => type === 'CURRENT_IPVA')?.debits ?? [];
  const quotas = ipva.filter(({ quota }) => quota !== 0 && quota !== 9).map(({ quota = 0 }) => quota);
  const last = ipva.findLast(({ quota = 0 }) => quota === Math.max(...quotas));
  if (last?.dueDate) {
    // The service expects the day in UTC.
    setUserPropertiesBraze('VENCIMENTO_PROXIMA_PARCELA', new Date(dateTimeFormatter(last.dueDate, 'yyyy-MM-dd')));
  }
  sendEventAndBraze('DEBITS_DONE');
};
