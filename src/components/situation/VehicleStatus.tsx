import { useEffect, useState } from 'react';

import { logEvent, sendEventAndBraze } from '@/analytics/analytics';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { Box, Drawer, ShortStatus } from '@/design-system';
import type { StatusType } from '@/design-system/statusColors';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';

import { ExpiredLicenseDrawer } from './ExpiredLicenseDrawer';
import { VehicleBlocksDrawer } from './VehicleBlocksDrawer';

type Situation = { leadsTo: 'blocks' | 'license' | 'checkout'; status?: 'Em dia' | 'Vencidos' };

/** The action of a press for each of the service's codes. The service itself sends the line's text and colour. */
const SITUATIONS: Partial<Record<string, Situation>> = {
  BLOQUEIO: { leadsTo: 'blocks' },
  'BLOQUEIO E LICENCIAMENTO': { leadsTo: 'blocks' },
  LICENCIAMENTO: { leadsTo: 'license' },
  'LICENCIAMENTO PROXIMO AO VENCIMENTO': { leadsTo: 'checkout', status: 'Em dia' },
  'EM DIA': { leadsTo: 'checkout', status: 'Em dia' },
  'DEBITOS VENCIDOS': { leadsTo: 'checkout', status: 'Vencidos' },
  'DEBITOS PROXIMOS AO VENCIMENTO': { leadsTo: 'checkout' },
};

const STATUS_TYPES: Partial<Record<string, StatusType>> = {
  GREEN: 'SUCCESS',
  RED: 'ERROR',
  BLUE: 'INFO',
  ORANGE: 'ALERT',
  YELLOW: 'ATTENTION',
  PURPLE: 'CRITICAL',
};

/** The vehicle's status in one line. A press opens what the person can do about it. */
export const VehicleStatus = () => {
  const { testeABHomeLicensingDebits } = useTestABConfig();
  const licensing = useVehicleLicensingInfos(undefined, testeABHomeLicensingDebits ?? false);
  const debits = useDebits();
  const openCheckout = useOpenCheckout();
  const [openDrawer, setOpenDrawer] = useState<Situation['leadsTo']>();
  const { vehicleSituation, title, color } = licensing.data;
  const situation = SITUATIONS[vehicleSituation];
  useRefetchWithBlocks(licensing, situation?.leadsTo === 'blocks');

  // If the app knows that the status has changed, for example after an order, it doesn't show the old one again.
  const isOutdated = (licensing.isStale && licensing.isFetching) || debits.data.isBehind;
  if (licensing.isLoading || isOutdated || !vehicleSituation || debits.isLoading) {
    return (
      <Box mb="8px" testID="vehicle-status-loading-container">
        <LoadingShimmer label="Carregando a situação do veículo" height={HEIGHT} />
      </Box>
    );
  }

  const press = ({ leadsTo, status }: Situation) => {
    if (leadsTo !== 'checkout') return setOpenDrawer(leadsTo);
    if (status === 'Em dia') {
      sendEventAndBraze('SITUACAO_DO_VEICULO_CLICOU_STATUS_DE_LICENCIAMENTO');
    }
    if (status) {
      logEvent('CLICOU_NA_SITUACAO_DO_VEICULO', { SITUACAO_DO_VEICULO: vehicleSituation, STATUS: status });
    }
    return openCheckout();
  };

  const close = () => setOpenDrawer(undefined);
  const isOpen = (drawer: Situation['leadsTo']) => openDrawer === drawer && situation?.leadsTo === drawer;
  const hasDebits = debits.data.debits_groups.length > 0;
  return (
    <Box mb="8px" minHeight={HEIGHT} testID="vehicle-status-container">
      <ShortStatus
        text={title}
        type={STATUS_TYPES[color]}
        onPress={situation && hasDebits ? () => press(situation) : undefined}
      />
      <VehicleBlocksDrawer isVisible={isOpen('blocks')} close={close} />
      <Drawer isVisible={isOpen('license')} handleCloseDrawer={close} aria-label="Licenciamento atrasado">
        <ExpiredLicenseDrawer closeDrawer={close} />
      </Drawer>
    </Box>
  );
};

/** A line without an action has no arrow, but the same height. */
const HEIGHT = 40;

/** The blocks may change after the service has written the line. Then the app asks for the line again. */
const useRefetchWithBlocks = ({ data, refetch }: ReturnType<typeof useVehicleLicensingInfos>, tellsBlocks: boolean) => {
  const { data: blocks, isLoading, isError } = useVehicleBlocks();
  const isOutdated = Boolean(data.vehicleSituation) && !isLoading && !isError && tellsBlocks !== blocks.length > 0;
  useEffect(() => {
    if (isOutdated) void refetch();
  }, [isOutdated, refetch]);
};
