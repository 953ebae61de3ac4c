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
 * The result of the owner's face check for a vehicle's document, as this device knows it. The app needs it until the
 * service lists the check.
 */
export const storedCrlvPermission = {
  get: (plate: string) => getMMKVInstance().getString(keyOf(plate)) as PermissionStatus | undefined,
  set: (plate: string, status: PermissionStatus) => getMMKVInstance().set(keyOf(plate), status),
  forget: (plate: string) => void getMMKVInstance().remove(keyOf(plate)),
};

/** Whether the current vehicle's document needs a check of the owner's face, and the status of that check. */
export const useCrlvPermission = () => {
  const { licensePlate } = useVehicle().data;
  const services = useTarvioServices();
  const isNeeded =
    services.data.ecrlvService?.security?.some(({ type, status }) => type === 'BIOMETRIC' && Boolean(status)) ?? false;
  const owner = useCheckVehicleOwner(undefined, isNeeded);
  const permissions = useUserPermissions(isNeeded);
  const { ownerDocument } = owner.data;
  const own = ownerDocument ? permissions.data.find(({ resource }) => resource === ownerDocument) : undefined;

  // The check has its own screens, which store its result. This reads the result again when the person comes back.
  useIsFocused();
  const stored = useSyncExternalStore(atNextRender, () => storedCrlvPermission.get(licensePlate));

  const known = own?.status;
  // If the service lists checks but not this one, the checked face wasn't the owner's. Then a stored status would never
  // change.
  const hasNone = permissions.data.length === 0;
  useEffect(() => {
    if (known && licensePlate) storedCrlvPermission.set(licensePlate, known);
  }, [known, licensePlate]);

  return {
    isNeeded,
    isLoading: services.isLoading || (isNeeded && (owner.isLoading || permissions.isLoading)),
    /** The service's status. Until there is one, the device's. */
    status: isNeeded ? (known ?? (hasNone ? stored : undefined)) : undefined,
    isGranted: known === 'GRANTED',
    /** True if the person hasn't had any check. */
    isNew: hasNone && !stored,
  };
};

const atNextRender = () => () => undefined;
