import { useEffect, useState } from 'react';

import { colors, Link } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';
import { appTopicHandler } from '@/push/appTopicHandler';
import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';
import { useAppDispatch } from '@/store/hooks';

import { Fact, FactValue } from './Fact';
import { VehicleBlocksDrawer } from './VehicleBlocksDrawer';

/** Whether anything keeps the vehicle from being licensed. It follows the push messages that tell so. */
export const VehicleBlocks = () => {
  const dispatch = useAppDispatch();
  const { id } = useVehicle().data;
  const { data: blocks, isLoading, isError } = useVehicleBlocks();
  const [isOpen, setOpen] = useState(false);

  useEffect(() => {
    // A vehicle that was looked at a moment ago isn't fetched again, and the blocks are still those of the one between.
    const isKnown = appTopicHandler.isSubscribed(getTopicNameByTypeAndSubtype('vehicle', 'restrictions', id));
    if (id && !isKnown) void dispatch(requestVehicleRestrictions({ vehicleId: id }));
  }, [dispatch, id]);

  const load = () => void dispatch(requestVehicleRestrictions({ vehicleId: id }));

  if (isError) {
    return (
      <Fact label="Não conseguimos carregar os bloqueios">
        <Link type="DARK" text="Tentar de novo" onPress={load} />
      </Fact>
    );
  }
  if (!id || isLoading || blocks.length === 0) {
    return (
      <Fact label="Bloqueios">
        <FactValue>{!id || isLoading ? 'Consultando…' : 'Nenhum'}</FactValue>
      </Fact>
    );
  }
  return (
    <>
      <Fact label="Bloqueios">
        <Link
          color={colors.status_error}
          icon="DirecaoDir"
          text={blocks.length === 1 ? 'Ver 1 bloqueio' : `Ver ${blocks.length} bloqueios`}
          onPress={() => setOpen(true)}
        />
      </Fact>
      <VehicleBlocksDrawer isVisible={isOpen} close={() => setOpen(false)} />
    </>
  );
};
