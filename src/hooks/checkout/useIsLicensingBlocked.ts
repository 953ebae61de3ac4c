import { useState } from 'react';

import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { isLicensing } from '@/store/checkout/debitSelection';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

import { useTestABConfig } from '../config/useRemoteConfig';
import { useTarvioServices } from '../services/useTarvioServices';
import { useVehicle } from '../vehicle/useVehicle';
import { useVehicleBlocks } from '../vehicle/useVehicleBlocks';
import { useWasLicensingRefused } from './refusedLicensings';

/**
 * Whether the current vehicle's licensing can't be paid now. Every step before a payment checks this. While the answer is
 * unknown, selected licensing stays selected. But the person can't select it anew or pay it.
 */
export const useIsLicensingBlocked = () => {
  const dispatch = useAppDispatch();
  const { id } = useVehicle().data;
  const services = useTarvioServices();
  const blocks = useVehicleBlocks();
  const { newLicensingBlockingRule } = useTestABConfig();
  const wasRefused = useWasLicensingRefused(id);
  const followsService = newLicensingBlockingRule && !wasRefused;

  const isKnown = followsService ? services.isSuccess : blocks.isKnown;
  const isBlocked = followsService ? services.data.licenseService?.status !== 'AVAILABLE' : blocks.data.length > 0;
  const askAgain = () =>
    void (followsService ? services.refetch() : dispatch(requestVehicleRestrictions({ vehicleId: id })));

  return {
    isLicensingBlocked: isKnown && isBlocked,
    isLicensingUnknown: !isKnown,
    /** Only set after a failure. Without one, an answer may still be on its way. */
    askAgain: !isKnown && (followsService ? services.isError : blocks.isError) ? askAgain : undefined,
  };
};

/**
 * True if the person saw the page before the answer came. Then the answer must take no extra room, because debits would
 * move while the person selects them.
 */
export const useCameLate = ({ isLicensingUnknown }: { isLicensingUnknown: boolean }) => {
  const [wasUnknown, setWasUnknown] = useState(isLicensingUnknown);
  if (isLicensingUnknown && !wasUnknown) setWasUnknown(true);
  return wasUnknown;
};

/** True if the selected items include a licensing that can't be paid now, or about which the answer is unknown. */
export const useIsPaymentBlocked = () => {
  const { isLicensingBlocked, isLicensingUnknown } = useIsLicensingBlocked();
  const isLicensed = useAppSelector(({ checkout }) => checkout.debits.some(isLicensing));
  return isLicensed && (isLicensingBlocked || isLicensingUnknown);
};
