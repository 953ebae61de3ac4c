import { setUserProperties } from '@/analytics/analytics';
import { type SavePlate, savePlateApi } from '@/api/plate/savePlateApi';
import { httpStatus } from '@/platform/http';

import { reducerOf } from '../reducer';
import type { Thunk } from '../store';

/** The last attempt to save a plate. */
export type LicensePlateState = {
  plate: string;
  isLoadingCarData: boolean;
  /** The status that the service refused it with; null without a refusal, and also where it couldn't be reached. */
  err: number | null;
};

export type LicensePlateAction =
  | { type: 'SAVE_LICENSE_PLATE_START' }
  | { type: 'SAVE_LICENSE_PLATE_SUCCESS'; plate: string }
  | { type: 'SAVE_LICENSE_PLATE_ERROR'; plate: string; err: number | null };

export const licensePlate = reducerOf<LicensePlateState, LicensePlateAction>(
  { plate: '', isLoadingCarData: false, err: null },
  {
    SAVE_LICENSE_PLATE_START: (state) => ({ ...state, isLoadingCarData: true, err: null }),
    SAVE_LICENSE_PLATE_SUCCESS: (state, { plate }) => ({ ...state, plate, isLoadingCarData: false }),
    SAVE_LICENSE_PLATE_ERROR: (state, { plate, err }) => ({ ...state, plate, err, isLoadingCarData: false }),
  },
);

export const saveLicensePlate =
  (request: SavePlate): Thunk<ReturnType<typeof savePlateApi.saveLicensePlate>> =>
  async (dispatch) => {
    const { plate } = request;
    dispatch({ type: 'SAVE_LICENSE_PLATE_START' });
    setUserProperties({ CADASTROU_VEICULO: true });
    try {
      const response = await savePlateApi.saveLicensePlate(request);
      dispatch({ type: 'SAVE_LICENSE_PLATE_SUCCESS', plate });
      return response;
    } catch (error) {
      dispatch({ type: 'SAVE_LICENSE_PLATE_ERROR', plate, err: httpStatus(error) ?? null });
      throw error;
    }
  };
