import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  type DelayedMessageResponses,
  resetVehicleAsyncMessage,
  setDelayedMessageResponse,
} from '@/store/lateData/lateData';

/** The data that the back end is still preparing, and its late answer to the look-up of a vehicle. */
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
