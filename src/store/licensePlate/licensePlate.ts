import { reducerOf } from '../reducer';

/** The last attempt to save a plate. */
export type LicensePlateState = {
  plate: string;
  isLoadingCarData: boolean;
  /** The status of the service's refusal. It is null without a refusal, and also if the service couldn't be reached. */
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
