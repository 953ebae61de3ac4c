import { saveOrFind } from '../sendOrFind';
import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { notePlate } from '../user/changedUser';
import { changingUser, userClient } from '../user/userClient';

export type SavePlate = { plate: string; renavam?: string; isOnboarding?: boolean; tracingOptions?: TracingOptions };

/** The person sees a loader during this request. */
const LONGEST_WAIT = 30_000;

/** Enough for a connection that was lost for a moment. */
const PAUSES_BEFORE_LOOKS = [0, 3000];

export const savePlateApi = {
  /** If only the answer got lost, the plate is saved anyway. The person's record shows that. */
  saveLicensePlate: async ({ plate, renavam, isOnboarding, tracingOptions: tracing }: SavePlate) => {
    await changingUser(
      saveOrFind<unknown>(
        () =>
          cloudFunctions.post(
            isOnboarding ? '/v2/onboarding/save-plate' : '/v2/save-plate',
            { plate, renavam },
            { tracing, timeout: LONGEST_WAIT },
          ),
        async () => {
          const user = await userClient.fetchUserWithCar(tracing);
          return user?.lastPlate?.toUpperCase() === plate.toUpperCase() || undefined;
        },
        PAUSES_BEFORE_LOOKS,
      ),
    );
    notePlate(plate);
  },
};
