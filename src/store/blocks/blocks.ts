import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';

import { reducerOf } from '../reducer';

export type BlocksState = {
  blocks: VehicleBlock[];
  isLoadingBlocks: boolean;
  isError: boolean;
  /** False without an answer. That isn't the same as having no blocks. */
  isKnown: boolean;
};

export type BlocksAction =
  | { type: 'REQUEST_VEHICLE_RESTRICTIONS' | 'REQUEST_VEHICLE_RESTRICTIONS_ERROR' }
  | { type: 'REQUEST_VEHICLE_RESTRICTIONS_SUCCESS'; blocks: VehicleBlock[] };

export const blocks = reducerOf<BlocksState, BlocksAction>(
  { blocks: [], isLoadingBlocks: false, isError: false, isKnown: false },
  {
    REQUEST_VEHICLE_RESTRICTIONS: () => ({ blocks: [], isLoadingBlocks: true, isError: false, isKnown: false }),
    REQUEST_VEHICLE_RESTRICTIONS_SUCCESS: (_, action) => ({
      blocks: action.blocks,
      isLoadingBlocks: false,
      isError: false,
      isKnown: true,
    }),
    REQUEST_VEHICLE_RESTRICTIONS_ERROR: () => ({ blocks: [], isLoadingBlocks: false, isError: true, isKnown: false }),
  },
);

export const requestRestrictionsSuccess = (found: VehicleBlock[]): BlocksAction => ({
  type: 'REQUEST_VEHICLE_RESTRICTIONS_SUCCESS',
  blocks: found,
});
