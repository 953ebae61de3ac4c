import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { useDebits } from '@/hooks/debits/useDebits';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';

import { Fact, FactValue } from './Fact';

/** The last paid licensing, and the next due date. The vehicle's own tab shows less: only the days that are left. */
export const VehicleLicenseInfos = ({ isVehicleScreen = false }) => {
  const { isLoading: isLoadingVehicle } = useVehicle();
  const { data, isLoading } = useVehicleLicensingInfos();
  // The app asks for the licensing only after the debits have loaded.
  const { isLoading: isLoadingDebits } = useDebits();
  if (isLoadingVehicle || isLoadingDebits || isLoading)
    // The same height as the loaded content.
    return <LoadingShimmer label="Carregando o licenciamento" height={isVehicleScreen ? 32 : 64} />;

  const { lastLicensePaid, currentLicenseDueDateString: dueDate, isCurrentLicenseExpired } = data;
  return (
    <>
      {lastLicensePaid && !isVehicleScreen ? (
        <Fact accessible label="Último pagamento">
          <FactValue>{lastLicensePaid}</FactValue>
        </Fact>
      ) : null}
      {dueDate ? (
        <Fact accessible label="Vencimento">
          <FactValue color={isCurrentLicenseExpired && !isVehicleScreen ? 'status_error' : 'neutral_darkest'}>
            {dueDate}
          </FactValue>
        </Fact>
      ) : null}
      <KnowledgePill screen="HOME" component="VEHICLE_SITUATION" mt="8px" />
    </>
  );
};
