import { getMMKVInstance } from '@/platform/fastStore';
import { MMKVPermissionsKeys } from '@/platform/permissionFlags';

/** How the owner's check for a vehicle's document last ended here, as its buttons read it, too. */
export const crlvCheck = (plate: string) => {
  const key = `${MMKVPermissionsKeys.crlvPermissionStatus}_${plate}`;
  return {
    get: () => getMMKVInstance().getString(key),
    set: (status: 'ERROR' | 'CREATED') => getMMKVInstance().set(key, status),
    forget: () => void getMMKVInstance().remove(key),
  };
};
