import { personState } from '@/platform/personState';

import { justDone } from '../justDone';
import type { UserRecord } from './userRecord';

/** The person's record as the services last told it. */
const served = personState<UserRecord>(() => ({}));

// Nobody waits for these fields: the app already shows them.
const fields = justDone<unknown>(
  'user',
  (value) => value,
  () => undefined,
);

/** Notes what the person has changed about themselves. */
export const noteFields = (changes: UserRecord) => {
  for (const [name, value] of Object.entries(changes)) fields.note(name, served.get()[name as keyof UserRecord], value);
};

type LastVehicle = Pick<UserRecord, 'lastVehicleId' | 'lastPlate' | 'isVehicleLate'>;

const lastVehicle = justDone<LastVehicle>(
  'lastVehicle',
  ({ lastVehicleId, lastPlate, isVehicleLate }) => [lastVehicleId, lastPlate, isVehicleLate],
  () => undefined,
);

/** Notes that the person has saved this plate. Only their record can tell which vehicle that is. */
export const notePlate = (plate: string) => {
  const { lastVehicleId, lastPlate } = served.get();
  if (lastPlate?.toUpperCase() === plate.toUpperCase()) return;
  lastVehicle.note(CURRENT, { lastVehicleId, lastPlate }, { isVehicleLate: true });
};

const CURRENT = 'current';

/** The person's record as it is by now. */
export const asChanged = (record: UserRecord): UserRecord => {
  // An empty record doesn't identify anybody.
  if (!record.phone) return record;
  served.set(record);
  const { lastVehicleId, lastPlate } = record;
  const vehicle = lastVehicle.read(CURRENT, { lastVehicleId, lastPlate });
  return { ...fields.readFields(record), isVehicleLate: undefined, ...vehicle };
};
