import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { getVehicleIconName } from '@/api/vehicle/getVehicleIconName';
import { Box, Button, colors, Disclaimer, Icons, Row, Typography } from '@/design-system';
import { useDebits } from '@/hooks/debits/useDebits';
import { useMessageHandler } from '@/hooks/push/useMessageHandler';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';

import { VehicleBlocks } from './VehicleBlocks';
import { VehicleDocument } from './VehicleDocument';
import { VehicleModel } from './VehicleModel';

type VehicleSituationProps = {
  /** The vehicle's situation, shown while it is known. */
  children: ReactNode;
  /** Shows the heading even while the situation is known. Error messages always have it. */
  hasHeading?: boolean;
};

/** The current vehicle and its situation, or the reason why that isn't known now. */
export const VehicleSituation = ({ children, hasHeading }: VehicleSituationProps) => {
  const vehicle = useVehicle();
  const debits = useDebits();
  const licensing = useVehicleLicensingInfos();
  const { debitsHasDelayedResponse: isLate } = useMessageHandler().delayedMessageResponses;

  // The app has no debits for a state that it doesn't serve. The service would describe that as "Tudo em dia".
  if (!vehicle.data.stateEnabled) return <VehicleModel />;

  // Data that have loaded stay visible if a later update fails.
  const hasFailed = (debits.isError || licensing.isLoadingError) && !vehicle.isLoading;
  const retry = () => void (debits.isError ? debits : licensing).refetch();
  const notice = hasFailed ? (
    <>
      <Disclaimer
        type="secondary"
        iconName="Warning"
        color="RED"
        text={FAILED}
        hasLink
        linkText="Tentar de novo"
        linkIconName="Reload"
        onLinkPress={retry}
      />
      {!vehicle.isError && <KnownWithoutDebits />}
    </>
  ) : vehicle.data.hasDocumentInconsistency ? (
    <OutdatedDocument />
  ) : isLate ? (
    <>
      <Disclaimer iconName="Info" color="YELLOW" text={LATE} />
      <KnownWithoutDebits />
    </>
  ) : undefined;

  return (
    <>
      {(hasHeading || notice) && (
        <Row alignItems="center" mb="16px">
          <Icons icon={getVehicleIconName(vehicle.data.tipo)} fill={colors.neutral_darkest} />
          <Typography type="subtitle2" ml="8px" role="heading">
            Situação do Veículo
          </Typography>
        </Row>
      )}
      <VehicleModel />
      {notice ?? children}
    </>
  );
};

/** A line that says "none" would make the notice higher than what it replaces, and move the cards below it. */
const KnownWithoutDebits = () => (
  <>
    {useVehicleBlocks().data.length > 0 && <VehicleBlocks />}
    <VehicleDocument isOwnedOnly />
  </>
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
