import { queryClient } from '@/api/queryClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { store } from '@/store/store';
import { readUser } from '@/store/user/actions';
import type { UserState } from '@/store/user/user';
import { withinTime } from '@/utils/withinTime';

import { askForDebits } from '../debits/askForDebits';

/** The longest wait behind a loader. After that, Home says that the vehicle is still loading. */
const LONGEST_WAIT = 12_000;
const FIRST_PAUSE = 500;
/** The longest pause between two looks, while the person waits and after that. */
const LONGEST_PAUSES = { awaited: 2000, late: 30_000 };

/**
 * Shows the vehicle that the services have saved for the person. Their record names it. This is for a newly saved plate, or
 * if the record didn't load at the sign-in. It never fails: it asks for the record until it loads, even after the wait is
 * over.
 */
export const showSavedVehicle = async (tracing?: TracingOptions) => {
  const run = ++runs;
  mark('awaited');
  /** True if another plate has been saved meanwhile, or the person has signed out. */
  const isOver = () => run !== runs || !store.getState().user.savedVehicle;

  const ask = async () => {
    for (let pause = FIRST_PAUSE; !isOver(); pause *= 2) {
      /* oxlint-disable no-await-in-loop */
      const user = await store.dispatch(readUser(tracing)).catch(() => undefined);
      if (user?.phone && !user.isVehicleLate && !isOver()) {
        if (!queryClient.getQueryData(['vehicleDebits', user.lastVehicleId])) askForDebits(user);
        mark(undefined);
      } else {
        pause = Math.min(pause, LONGEST_PAUSES[store.getState().user.savedVehicle ?? 'late']);
        await new Promise((done) => setTimeout(done, pause));
      }
      /* oxlint-enable no-await-in-loop */
    }
  };

  await withinTime(ask(), LONGEST_WAIT).catch(() => !isOver() && mark('late'));
};

let runs = 0;

const mark = (savedVehicle: UserState['savedVehicle']) => store.dispatch({ type: 'MARK_SAVED_VEHICLE', savedVehicle });
