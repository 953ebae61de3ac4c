import type { FipeCodes } from '@/api/fipe/fipeClient';
import { personState, usePersonState } from '@/platform/personState';

import { useUser } from '../user/useUser';
import { useFipeValueStatus } from './useFipe';

/** The last chosen version, and its vehicle. Another vehicle doesn't use it. */
const choice = personState((): { vehicleId?: number; codes?: FipeCodes } => ({}));

/** The current vehicle's version in the price table, and the first screen of the prices. */
export const useFipeContext = () => {
  const vehicleId = useUser().data.user.lastVehicleId;
  const { data: preview } = useFipeValueStatus(vehicleId);
  const chosen = usePersonState(choice);

  return {
    /** Undefined until it is known. */
    current: (chosen.vehicleId === vehicleId && chosen.codes) || readCodes(preview),
    setCurrentFipeParams: (codes: FipeCodes) => choice.set({ vehicleId, codes }),
    /** Returns to the version whose price the service has stored. */
    forgetChoice: () => choice.set({}),
    fipeScreen: preview ? ('FipeHome' as const) : ('FipeModelSelection' as const),
  };
};

const readCodes = (preview?: Partial<FipeCodes> | null): FipeCodes | undefined => {
  const { fipeCode, yearAndFuelCode, vehicleType } = preview ?? {};
  return fipeCode && yearAndFuelCode && vehicleType ? { fipeCode, yearAndFuelCode, vehicleType } : undefined;
};
