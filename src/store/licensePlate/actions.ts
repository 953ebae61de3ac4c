import { setUserProperties } from '@/analytics/analytics';
import { type SavePlate, savePlateApi } from '@/api/plate/savePlateApi';
import { httpStatus } from '@/platform/http';

import type { Thunk } from '../store';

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
