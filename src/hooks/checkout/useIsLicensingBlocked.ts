import { useTestABConfig } from '../config/useRemoteConfig';
import { useTarvioServices } from '../services/useTarvioServices';
import { useVehicleBlocks } from '../vehicle/useVehicleBlocks';

/** Whether the current vehicle's licensing can't be paid now. Every gate before a payment asks here. */
export const useIsLicensingBlocked = () => {
  const { licenseService } = useTarvioServices().data;
  const { data: blocks } = useVehicleBlocks();
  const { newLicensingBlockingRule } = useTestABConfig();
  const isLicensingBlocked = newLicensingBlockingRule ? licenseService?.status !== 'AVAILABLE' : blocks.length > 0;
  return { isLicensingBlocked };
};
