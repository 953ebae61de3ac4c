import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { useAppDispatch } from '@/store/hooks';

import { useTestABConfig } from '../config/useRemoteConfig';
import { useTarvioServices } from '../services/useTarvioServices';
import { useVehicle } from '../vehicle/useVehicle';
import { useVehicleBlocks } from '../vehicle/useVehicleBlocks';

/**
 * Whether the current vehicle's licensing can't be paid now. Every gate before a payment asks here. While nobody knows,
 * what is selected stays so, but it can be neither chosen nor paid.
 */
export const useIsLicensingBlocked = () => {
  const dispatch = useAppDispatch();
  const { id } = useVehicle().data;
  const services = useTarvioServices();
  const blocks = useVehicleBlocks();
  const { newLicensingBlockingRule: followsService } = useTestABConfig();

  const isKnown = followsService ? services.isSuccess : blocks.isKnown;
  const isBlocked = followsService ? services.data.licenseService?.status !== 'AVAILABLE' : blocks.data.length > 0;
  const askAgain = () =>
    void (followsService ? services.refetch() : dispatch(requestVehicleRestrictions({ vehicleId: id })));

  return {
    isLicensingBlocked: isKnown && isBlocked,
    isLicensingUnknown: !isKnown,
    /** Only after a failure: an answer may also be on its way. */
    askAgain: !isKnown && (followsService ? services.isError : blocks.isError) ? askAgain : undefined,
  };
};
