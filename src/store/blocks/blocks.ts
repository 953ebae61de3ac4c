import type { TracingOptions } from '@/api/tracing/tracing';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';

import { reducerOf } from '../reducer';
import type { Thunk } from '../store';

export type BlocksState = { blocks: VehicleBlock[]; isLoadingBlocks: boolean; isError: boolean };

export type BlocksAction =
  | { type: 'REQUEST_VEHICLE_RESTRICTIONS' | 'REQUEST_VEHICLE_RESTRICTIONS_ERROR' }
  | { type: 'REQUEST_VEHICLE_RESTRICTIONS_SUCCESS'; blocks: VehicleBlock[] };

export const blocks = reducerOf<BlocksState, BlocksAction>(
  { blocks: [], isLoadingBlocks: false, isError: false },
  {
    REQUEST_VEHICLE_RESTRICTIONS: () => ({ blocks: [], isLoadingBlocks: true, isError: false }),
    REQUEST_VEHICLE_RESTRICTIONS_SUCCESS: (_, action) => ({
      blocks: action.blocks,
      isLoadingBlocks: false,
      isError: false,
    }),
    REQUEST_VEHICLE_RESTRICTIONS_ERROR: () => ({ blocks: [], isLoadingBlocks: false, isError: true }),
  },
);

/** Without `blocks` in the answer they come later, in a push message. */
export const requestVehicleRestrictions =
  (vehicleId: number, tracing?: TracingOptions): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS' });
    try {
      const { data } = (await vehicleApi.fetchRestrictions(vehicleId, tracing)).data;
      if (data.blocks) dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS_SUCCESS', blocks: data.blocks });
    } catch {
      dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS_ERROR' });
    }
  };
