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
  const { canBeIssued } = useCrlvIssue();
  return useCrlvs().data.length === 0 && canBeIssued;
};

/**
 * Whether the current vehicle's document, that of its last licensing paid, can be issued now. What isn't known yet, or
 * couldn't be fetched, counts against it: nothing is sold on a guess.
 */
export const useCrlvIssue = () => {
  const vehicle = useVehicle();
  const services = useTarvioServices();
  const licensing = useVehicleLicensingInfos();
  const crlvs = useCrlvs();
  const orders = useOrders();
  const debits = useDebits();
  const blocks = useVehicleBlocks();
  // With the newer rule the service has looked at the blocks itself.
  const { newLicensingBlockingRule } = useTestABConfig();

  const { lastLicensePaid, isCurrentLicenseExpired } = licensing.data;
  const needed = [services, licensing, crlvs, orders];
  const isError = [debits, ...needed].some((one) => one.isError) || (!newLicensingBlockingRule && blocks.isError);
  const isKnown =
    !isError &&
    needed.every((one) => one.isSuccess) &&
    !services.isLoading &&
    !debits.isLoading &&
    (newLicensingBlockingRule || blocks.isKnown);
  const isFree = newLicensingBlockingRule || blocks.data.length === 0;
  const ongoing = getOngoingECrlvOrder(orders.data, { lastPlate: vehicle.data.licensePlate });
  const isOrdered = ongoing.length > 0;

  return {
    canBeIssued:
      isKnown &&
      isFree &&
      !isOrdered &&
      services.data.isCrlvAvailable &&
      lastLicensePaid > 0 &&
      !isCurrentLicenseExpired,
    /** It has been ordered already. */
    isOrdered,
    /** It was ordered, and nobody has paid for it so far. */
    isUnpaid: isOrdered && ongoing.every(({ payment_status }) => payment_status === 'PENDING'),
    isLoading: !isKnown && !isError,
    isError,
    refetch: () => {
      for (const one of [debits, ...needed]) if (one.isError) void one.refetch();
      if (blocks.isError) void vehicle.refetch();
    },
  };
};
