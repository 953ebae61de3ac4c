import { saveOrFind } from '../sendOrFind';
import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { changingUser, userClient } from '../user/userClient';

export type SavePlate = { plate: string; renavam?: string; isOnboarding?: boolean; tracingOptions?: TracingOptions };

/** Somebody is looking at a loader while this is under way. */
const LONGEST_WAIT = 30_000;

/** For a connection that was lost for a moment. */
const PAUSES_BEFORE_LOOKS = [0, 3000];

export const savePlateApi = {
  /** It is saved also where only the answer got lost: the person's record tells. */
  saveLicensePlate: ({ plate, renavam, isOnboarding, tracingOptions: tracing }: SavePlate) =>
    changingUser(
      saveOrFind<unknown>(
        () =>
          cloudFunctions.post(
            isOnboarding ? '/v2/onboarding/save-plate' : '/v2/save-plate',
            { plate, renavam },
            { tracing, timeout: LONGEST_WAIT },
          ),
        async () => {
          const { data: user } = (await userClient.fetchUserWithCar(tracing)).data;
          return user?.lastPlate?.toUpperCase() === plate.toUpperCase() || undefined;
        },
        PAUSES_BEFORE_LOOKS,
      ),
    ),
};
