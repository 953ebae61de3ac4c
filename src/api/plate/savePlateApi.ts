import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

export type SavePlate = { plate: string; renavam?: string; isOnboarding?: boolean; tracingOptions?: TracingOptions };

export const savePlateApi = {
  saveLicensePlate: ({ plate, renavam, isOnboarding, tracingOptions }: SavePlate) =>
    cloudFunctions.post(
      isOnboarding ? '/v2/onboarding/save-plate' : '/v2/save-plate',
      { plate, renavam },
      {
        tracing: tracingOptions,
      },
    ),
};
