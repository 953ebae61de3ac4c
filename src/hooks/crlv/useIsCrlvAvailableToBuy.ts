import { getOngoingECrlvOrder } from '@/api/orders/order';

import { useTestABConfig } from '../config/useRemoteConfig';
import { useDebits } from '../debits/useDebits';
import { useOrders } from '../orders/useOrders';
import { useTarvioServices } from '../services/useTarvioServices';
import { useVehicle } from '../vehicle/useVehicle';
import { useVehicleBlocks } from '../vehicle/useVehicleBlocks';
import { useVehicleLicensingInfos } from '../vehicle/useVehicleLicensingInfos';
import { useCrlvs } from './useCrlvs';

/** Whether the app offers the current vehicle's document: who has any in the app is offered none here. */
export const useIsCrlvAvailableToBuy = () => {
  const canBeIssued = useCanCrlvBeIssued();
  return useCrlvs().data.length === 0 && canBeIssued;
};

/**
 * Whether the current vehicle's document, that of its last licensing paid, can be issued now. What isn't known yet, or
 * couldn't be fetched, counts against it: nothing is sold on a guess.
 */
export const useCanCrlvBeIssued = () => {
  const vehicle = useVehicle();
  const services = useTarvioServices();
  const licensing = useVehicleLicensingInfos();
  const crlvs = useCrlvs();
  const orders = useOrders();
  const debits = useDebits();
  const blocks = useVehicleBlocks();
  // With the newer rule the service has looked at the blocks itself.
  const { newLicensingBlockingRule } = useTestABConfig();

  const isLoading = [services, crlvs, orders, debits].some((one) => one.isLoading);
  const isKnown = [services, licensing, crlvs, orders].every((one) => one.isSuccess) && !vehicle.isError;
  const isFree = newLicensingBlockingRule || (!blocks.isLoading && !blocks.isError && blocks.data.length === 0);
  return (
    isKnown &&
    !isLoading &&
    isFree &&
    services.data.isCrlvAvailable &&
    licensing.data.lastLicensePaid > 0 &&
    !licensing.data.isCurrentLicenseExpired &&
    getOngoingECrlvOrder(orders.data, { lastPlate: vehicle.data.licensePlate }).length === 0
  );
};
