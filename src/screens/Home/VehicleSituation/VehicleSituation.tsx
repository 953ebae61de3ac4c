import { useNavigation } from '@react-navigation/native';

import { getVehicleIconName } from '@/api/vehicle/getVehicleIconName';
import { Box, Button, colors, Disclaimer, Icons, Row, Typography } from '@/design-system';
import { useDebits } from '@/hooks/debits/useDebits';
import { useMessageHandler } from '@/hooks/push/useMessageHandler';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';

import { VehicleBlocks } from './VehicleBlocks';
import { VehicleLicenseInfos } from './VehicleLicenseInfos';
import { VehicleStatus } from './VehicleStatus';

/** Where the current vehicle stands, or why that can't be told now. */
export const VehicleSituation = () => {
  const { data: vehicle } = useVehicle();
  return (
    <>
      <Row alignItems="center" mb="16px">
        <Icons icon={getVehicleIconName(vehicle.tipo)} fill={colors.neutral_darkest} />
        <Typography type="subtitle2" ml="8px" role="heading">
          Situação do Veículo
        </Typography>
      </Row>
      <Situation />
    </>
  );
};

const Situation = () => {
  const vehicle = useVehicle();
  const debits = useDebits();
  const licensing = useVehicleLicensingInfos();
  const { debitsHasDelayedResponse: isLate } = useMessageHandler().delayedMessageResponses;

  // What is there stays there when a later look at it fails.
  if ((debits.isError || licensing.isLoadingError) && !vehicle.isLoading) {
    return (
      <>
        <Disclaimer
          type="secondary"
          iconName="Warning"
          color="RED"
          text={FAILED}
          // The list of debits offers another try of its own.
          hasLink={!debits.isError}
          linkText="Tentar de novo"
          linkIconName="Reload"
          onLinkPress={() => void licensing.refetch()}
        />
        {!vehicle.isError && <BlocksBelow />}
      </>
    );
  }
  if (vehicle.data.hasDocumentInconsistency) return <OutdatedDocument />;
  if (isLate) {
    return (
      <>
        <Disclaimer iconName="Info" color="YELLOW" text={LATE} />
        <BlocksBelow />
      </>
    );
  }
  return (
    <>
      <VehicleStatus />
      <VehicleBlocks />
      <VehicleLicenseInfos />
    </>
  );
};

/** They are known without the debits. */
const BlocksBelow = () => (
  <Box mt="8px">
    <VehicleBlocks />
  </Box>
);

const OutdatedDocument = () => {
  const navigation = useNavigation();
  return (
    <>
      <Disclaimer color="YELLOW" text={OUTDATED} />
      <Box alignItems="center" mt="16px">
        <Button outlined text="Atualizar informações" onPress={() => navigation.navigate('UpdateUserCPF')} />
      </Box>
    </>
  );
};

const FAILED = 'Houve um problema no carregamento das informações do seu veículo. Tente novamente mais tarde';
const LATE = 'Estamos carregando as informações do seu veículo. Te avisamos quando estiver tudo pronto, ok?';
const OUTDATED =
  'Para continuar visualizando as informações de seu veículo, você precisa atualizar algumas informações';
