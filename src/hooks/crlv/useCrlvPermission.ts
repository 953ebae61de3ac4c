import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';

import type { PermissionStatus } from '@/api/permissions/permissionsApi';
import { getMMKVInstance } from '@/platform/fastStore';
import { MMKVPermissionsKeys } from '@/platform/permissionFlags';

import { useUserPermissions } from '../permissions/useUserPermissions';
import { useTarvioServices } from '../services/useTarvioServices';
import { useCheckVehicleOwner } from '../vehicle/useCheckVehicleOwner';
import { useVehicle } from '../vehicle/useVehicle';

const keyOf = (plate: string) => `${MMKVPermissionsKeys.crlvPermissionStatus}_${plate}`;

/**
 * How a check of the owner's face for a vehicle's document went, as far as this device knows. It bridges the time until
 * the service lists the check.
 */
export const storedCrlvPermission = {
  get: (plate: string) => getMMKVInstance().getString(keyOf(plate)) as PermissionStatus | undefined,
  set: (plate: string, status: PermissionStatus) => getMMKVInstance().set(keyOf(plate), status),
  forget: (plate: string) => void getMMKVInstance().remove(keyOf(plate)),
};

/** Whether the current vehicle's document is sold only after a check of the owner's face, and how that stands. */
export const useCrlvPermission = () => {
  const { licensePlate } = useVehicle().data;
  const { ecrlvService } = useTarvioServices().data;
  const isNeeded = ecrlvService?.security?.some(({ type, status }) => type === 'BIOMETRIC' && Boolean(status)) ?? false;
  const owner = useCheckVehicleOwner(undefined, isNeeded);
  const permissions = useUserPermissions(isNeeded);
  const { ownerDocument } = owner.data;
  const own = ownerDocument ? permissions.data.find(({ resource }) => resource === ownerDocument) : undefined;

  // The check runs on screens of its own: what they leave behind is read when the person comes back.
  useIsFocused();
  const stored = useSyncExternalStore(atNextRender, () => storedCrlvPermission.get(licensePlate));

  const known = own?.status;
  // Once the service lists checks, one that it doesn't name was of somebody who isn't the owner: its end would never come.
  const hasNone = permissions.data.length === 0;
  useEffect(() => {
    if (known && licensePlate) storedCrlvPermission.set(licensePlate, known);
  }, [known, licensePlate]);

  return {
    isNeeded,
    isLoading: isNeeded && (owner.isLoading || permissions.isLoading),
    /** The service's word; before it has one, the device's. */
    status: isNeeded ? (known ?? (hasNone ? stored : undefined)) : undefined,
    isGranted: known === 'GRANTED',
    /** The person has had no check at all. */
    isNew: hasNone && !stored,
  };
};

const atNextRender = () => () => undefined;
