import type { ServiceError } from '@/api/debits/debits';
import type { VehicleRequestDataStatus } from '@/api/serviceEnums';
import type { VehicleAnswer } from '@/api/vehicle/vehicleRecord';

import { reducerOf } from '../reducer';

/** The data that the back end is still preparing. Screens then say so instead of showing a loader. */
export type DelayedMessageResponses = {
  debitsHasDelayedResponse: boolean;
  restrictionsHasDelayedResponse: boolean;
  vehicleHasDelayedResponse: boolean;
};

/** The late answer to a look-up of a vehicle. */
export type VehicleAsyncData = {
  /** The plate that was looked up, or the vehicle's id. */
  identifier: string;
  status: keyof typeof VehicleRequestDataStatus;
  data: { vehicle?: VehicleAnswer };
  error: ServiceError | null;
};

export type LateDataState = {
  delayedMessageResponses: DelayedMessageResponses;
  vehicleAsyncData: VehicleAsyncData | null;
};

export type LateDataAction =
  | { type: 'SET_DELAYED_MESSAGE_RESPONSE'; flags: Partial<DelayedMessageResponses> }
  | { type: 'SET_VEHICLE_ASYNC_MESSAGE'; message: VehicleAsyncData }
  | { type: 'RESET_VEHICLE_ASYNC_MESSAGE' };

const initialState: LateDataState = {
  delayedMessageResponses: {
    debitsHasDelayedResponse: false,
    restrictionsHasDelayedResponse: false,
    vehicleHasDelayedResponse: false,
  },
  vehicleAsyncData: null,
};

export const lateData = reducerOf<LateDataState, LateDataAction>(initialState, {
  SET_DELAYED_MESSAGE_RESPONSE: (state, { flags }) => ({
    ...state,
    delayedMessageResponses: { ...state.delayedMessageResponses, ...flags },
  }),
  SET_VEHICLE_ASYNC_MESSAGE: (state, { message }) => ({ ...state, vehicleAsyncData: message }),
  RESET_VEHICLE_ASYNC_MESSAGE: () => initialState,
});

/** Changes the flags that are given; the others stay. */
export const setDelayedMessageResponse = (flags: Partial<DelayedMessageResponses>): LateDataAction => ({
  type: 'SET_DELAYED_MESSAGE_RESPONSE',
  flags,
});

/** Removes the late answer after a screen has used it. The app then waits for nothing more. */
export const resetVehicleAsyncMessage = (): LateDataAction => ({ type: 'RESET_VEHICLE_ASYNC_MESSAGE' });
