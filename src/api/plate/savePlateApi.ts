import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

export type SavePlate = { plate: string; renavam?: string; isOnboarding?: boolean; tracingOptions?: TracingOptions };

/** Somebody is looking at a loader while this is under way. */
const LONGEST_WAIT = 30_000;

export const savePlateApi = {
  saveLicensePlate: ({ plate, renavam, isOnboarding, tracingOptions }: SavePlate) =>
    cloudFunctions.post(
      isOnboarding ? '/v2/onboarding/save-plate' : '/v2/save-plate',
      { plate, renavam },
      { tracing: tracingOptions, timeout: LONGEST_WAIT },
    ),
};
