import { getMMKVInstance } from '@/platform/fastStore';

import type { UserPermission } from './permissionsApi';

const keyOf = (plate: string) => `permissions.crlvPermissionStatus_${plate}`;

/**
 * How the face check for a vehicle's document went, as far as this device knows. It bridges the time until the service
 * lists the check; what the service says then takes its place.
 */
export const storedCrlvPermission = {
  get: (plate: string) => getMMKVInstance().getString(keyOf(plate)) as UserPermission['status'] | undefined,
  set: (plate: string, status: UserPermission['status']) => getMMKVInstance().set(keyOf(plate), status),
  forget: (plate: string) => void getMMKVInstance().remove(keyOf(plate)),
};
