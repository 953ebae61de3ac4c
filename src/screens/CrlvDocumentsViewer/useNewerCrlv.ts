import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useCrlvIssue } from '@/hooks/crlv/useIsCrlvAvailableToBuy';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';

/** Whether the current vehicle can get a document that is newer than its existing ones. */
export const useNewerCrlv = () => {
  const issue = useCrlvIssue();
  const { licensePlate } = useVehicle().data;
  const { lastLicensePaid } = useVehicleLicensingInfos().data;
  const own = useCrlvs().data.filter(({ plate }) => plate === licensePlate);
  const isOffered =
    issue.canBeIssued && own.every(({ year, status }) => year < lastLicensePaid && status !== 'PROCESSING');
  return { ...issue, isOffered, lastLicensePaid };
};
