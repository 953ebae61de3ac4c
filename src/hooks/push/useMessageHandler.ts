import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  type DelayedMessageResponses,
  resetVehicleAsyncMessage,
  setDelayedMessageResponse,
} from '@/store/lateData/lateData';

/** What the back end is still preparing, and its late answer to a look-up of a vehicle. */
export const useMessageHandler = () => {
  const dispatch = useAppDispatch();
  const { delayedMessageResponses, vehicleAsyncData } = useAppSelector(({ lateData }) => lateData);

  return {
    delayedMessageResponses,
    vehicleAsyncData,
    setDelayedMessageResponse: (flags: Partial<DelayedMessageResponses>) => dispatch(setDelayedMessageResponse(flags)),
    resetVehicleAsyncMessage: () => dispatch(resetVehicleAsyncMessage()),
  };
};
