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

/** Notes what the person has changed about themselves. A field without a value isn't sent, so it changes nothing. */
export const noteFields = (changes: UserRecord) => {
  for (const [name, value] of Object.entries(changes)) {
    if (value !== undefined) fields.note(name, served.get()[name as keyof UserRecord], value);
  }
};

type LastVehicle = Pick<UserRecord, 'lastVehicleId' | 'lastPlate'>;

const lastVehicle = justDone<LastVehicle>(
  'lastVehicle',
  ({ lastPlate }) => lastPlate?.toUpperCase(),
  () => undefined,
);

/** Notes that the person has saved this plate. Only their record can tell which vehicle that is. */
export const notePlate = (lastPlate: string) => lastVehicle.note(CURRENT, served.get(), { lastPlate });

const CURRENT = 'current';

/**
 * True if the person has saved their vehicle here a moment ago. Then a service that doesn't find it may only be behind.
 */
export const isVehicleNew = () => lastVehicle.hasChanged(CURRENT, LONGEST_DELAY);

const LONGEST_DELAY = 30_000;

/** The person's record as it is by now. */
export const asChanged = (record: UserRecord): UserRecord => {
  // An empty record doesn't identify anybody.
  if (!record.phone) return record;
  served.set(record);
  const answered: LastVehicle = { lastVehicleId: record.lastVehicleId, lastPlate: record.lastPlate };
  const vehicle = lastVehicle.read(CURRENT, answered);
  const isVehicleLate = (vehicle !== answered && !vehicle?.lastVehicleId) || undefined;
  return { ...fields.readFields(record), ...(!isVehicleLate && vehicle), isVehicleLate };
};
