/*
 * Shows the vehicle's model and plate, then a line of status: a notice of blocks, the date of the
 * consultation, or both. The vehicle, its blocks and the licensing answer come from separate
 * hooks, and the card waits for the vehicle alone. Pressing the notice sets the local state that
 * opens the drawer with the explanation.
 */
import { useState } from 'react';

import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { BlocksDrawer } from '@/components/blocks/BlocksDrawer';
import { Box, colors, Drawer, ShortStatus, SpaceY, Typography } from '@/design-system';
import { useNow } from '@/hooks/appState/useNow';
import { useCameLate, useIsLicensingBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';
import { dateTimeFormatter } from '@/utils/dates';

/** The vehicle of this order, and whether blocks stop its licensing. */
export const CheckoutDetailCard = () => {
  const { data: vehicle, isLoading } = useVehicle();
  const { data: blocks } = useVehicleBlocks();
  const licensing = useIsLicensingBlocked();
  // For a blocked vehicle, an answer in time shows the notice and the date together; a late one
  // shows the notice in place of the date.
  const isLate = useCameLate(licensing);
  const [isExplained, setExplained] = useState(false);
  const now = useNow();
  const close = () => setExplained(false);
  // Must stay below the hooks, which have to run in the same order on every render, and above the
  // first read of the vehicle's fields.
  if (isLoading) return null;
  // Both are needed: blocks that don't stop the licensing give no notice.
  const isBlocked = blocks.length > 0 && licensing.isLicensingBlocked;

  return (
    <Box p="16px" mb="16px" borderRadius="8px" bg={colors.neutral_white}>
      <SpaceY y="8px">
        <Box>
          <Typography weight={700}>{formatModelAndBrand(vehicle)}</Typography>
          <Typography type="body2">{formatLicensePlate(vehicle.licensePlate)}</Typography>
        </Box>
        {/* If the answer comes late, it replaces the line below, so that the debits under this card don't move. */}
        <Box minHeight={isLate ? 40 : undefined} justifyContent="center" style={{ gap: 8 }}>
          {isBlocked && (
            <ShortStatus type="ERROR" text="Seu veículo possui bloqueio" onPress={() => setExplained(true)} />
          )}
          {!(isBlocked && isLate) && (
            <Typography type="caption" color="neutral_dark">
              {`Consulta realizada no Detran dia ${dateTimeFormatter(now, 'dd/MM/yyyy')}`}
            </Typography>
          )}
        </Box>
      </SpaceY>
      <Drawer isVisible={isExplained} handleCloseDrawer={close}>
        <BlocksDrawer closeDrawer={close} description={BLOCKS_FIRST} />
      </Drawer>
    </Box>
  );
};

/**
 * Declared after the component, which is fine because it is read during rendering, when the module
 * has already been evaluated.
 */
const BLOCKS_FIRST =
  'Infelizmente para continuar o pagamento e licenciar o seu veículo, você terá que resolver estes bloqueios antes';
