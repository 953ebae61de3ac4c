import type { FipeCodes } from '@/api/fipe/fipeClient';
import { personState, usePersonState } from '@/platform/personState';

import { useUser } from '../user/useUser';
import { useFipeValueStatus } from './useFipe';

/** The version that was last chosen, and for which vehicle: another one knows nothing of it. */
const choice = personState((): { vehicleId?: number; codes?: FipeCodes } => ({}));

/** Which version in the price table the current vehicle is, and where its prices begin. */
export const useFipeContext = () => {
  const vehicleId = useUser().data.user.lastVehicleId;
  const { data: preview } = useFipeValueStatus(vehicleId);
  const chosen = usePersonState(choice);

  return {
    /** Nothing until it is known. */
    current: (chosen.vehicleId === vehicleId && chosen.codes) || readCodes(preview),
    setCurrentFipeParams: (codes: FipeCodes) => choice.set({ vehicleId, codes }),
    /** Back to the version whose price the service keeps. */
    forgetChoice: () => choice.set({}),
    fipeScreen: preview ? ('FipeHome' as const) : ('FipeModelSelection' as const),
  };
};

const readCodes = (preview?: Partial<FipeCodes> | null): FipeCodes | undefined => {
  const { fipeCode, yearAndFuelCode, vehicleType } = preview ?? {};
  return fipeCode && yearAndFuelCode && vehicleType ? { fipeCode, yearAndFuelCode, vehicleType } : undefined;
};
