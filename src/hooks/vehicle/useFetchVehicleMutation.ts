import { sendEventFirebase } from '@/analytics/analytics';
import type { TracingOptions } from '@/api/tracing/tracing';
import { readConvertedVehicle } from '@/api/vehicle/vehicleLookup';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { httpStatus } from '@/platform/http';

import { waitForVehicle } from '../plate/waitForVehicle';
import { useCustomMutation } from '../query/useCustomMutation';
import { showSavedVehicle } from '../user/showSavedVehicle';
import { lookUpVehicle, lookUpVehicleAsync } from './lookUpVehicle';
import { saveLicensePlateStatusResponses, useSavePlateMutation } from './useSavePlateMutation';

export const fetchVehicleStatusResponses = saveLicensePlateStatusResponses;

type FetchVehicle = {
  plate: string;
  tracingOptions?: TracingOptions;
  /** Don't wait for a slow service. Its answer then comes by push message. */
  async?: boolean;
  shouldValidateUf?: boolean;
  requestedUf?: string;
  /** The service has already been asked, and its answer is on the way. Wait for that answer. */
  isLate?: boolean;
};

type Result = { vehicle?: VehicleRecord; isLoading: boolean };

/**
 * Only the newest run counts, because the person may correct the plate meanwhile. Older runs end with the newest one's
 * result.
 */
let newest: Promise<Result>;

/** Looks up a plate and makes its vehicle the person's. Every screen sees the result of the last look-up. */
export const useFetchVehicleMutation = () => {
  const saving = useSavePlateMutation();

  const register = async (vehicle: VehicleRecord, plate: string, tracingOptions?: TracingOptions): Promise<Result> => {
    await saving.mutateAsync({ plate: plate.toUpperCase(), tracingOptions });
    void showSavedVehicle(tracingOptions);
    return { vehicle, isLoading: false };
  };

  const take = async (vehicle: VehicleRecord | undefined, { plate, async: isAsync, tracingOptions }: FetchVehicle) => {
    if (!vehicle) return { isLoading: true };
    const result = await register(vehicle, plate, tracingOptions);
    if (isAsync) sendEventFirebase('app_setup_completedSetup_vehicle');
    return result;
  };

  const takeRefusal = (error: unknown, { tracingOptions }: FetchVehicle) => {
    const converted = readConvertedVehicle(error);
    if (!converted) throw error;
    return register(converted, converted.licensePlate, tracingOptions);
  };

  const fetching = useCustomMutation<Result, FetchVehicle>('FetchVehicleMutation', (wanted) => {
    const run: Promise<Result> = find(wanted)
      .then((vehicle) => (run === newest ? take(vehicle, wanted) : newest))
      .catch((error) => (run === newest ? takeRefusal(error, wanted) : newest));
    newest = run;
    return run;
  });

  const result = fetching.data || undefined;
  const error = fetching.error || saving.error;
  const isLate = !fetching.isLoading && !fetching.error && Boolean(result?.isLoading);
  return {
    ...fetching,
    data: result?.vehicle,
    isLoading: fetching.isLoading || isLate,
    /** The vehicle will come later, and no run is waiting for it. */
    isLate,
    error,
    errorStatus: httpStatus(error),
    variables: fetching.variables || saving.variables || undefined,
  };
};

const find = (wanted: FetchVehicle) => {
  if (wanted.isLate) return waitForVehicle(wanted.plate.toUpperCase());
  return wanted.async ? lookUpVehicleAsync({ ...wanted, screen: 'Onboarding' }) : lookUpVehicle(wanted);
};
