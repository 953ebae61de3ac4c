import { getTestABConfig } from '@/config/testAB';

import { useTarvioServices } from '../services/useTarvioServices';
import { useVehicleBlocks } from '../vehicle/useVehicleBlocks';

/** Whether the current vehicle's licensing can't be paid now. Every gate before a payment asks here. */
export const useIsLicensingBlocked = () => {
  const { licenseService } = useTarvioServices().data;
  const { data: blocks } = useVehicleBlocks();
  const isLicensingBlocked = getTestABConfig().newLicensingBlockingRule
    ? licenseService?.status !== 'AVAILABLE'
    : blocks.length > 0;
  return { isLicensingBlocked };
};
