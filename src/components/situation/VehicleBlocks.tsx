import { useState } from 'react';

import { colors, Link } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';
import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { useAppDispatch } from '@/store/hooks';

import { Fact, FactValue } from './Fact';
import { VehicleBlocksDrawer } from './VehicleBlocksDrawer';

/** Shows whether blocks stop the vehicle's licensing. Push messages about blocks update it. */
export const VehicleBlocks = () => {
  const dispatch = useAppDispatch();
  const { id } = useVehicle().data;
  const { data: blocks, isLoading, isError } = useVehicleBlocks();
  const [isOpen, setOpen] = useState(false);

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
      <Fact accessible label="Bloqueios">
        <FactValue>{!id || isLoading ? 'Consultando…' : 'Nenhum'}</FactValue>
      </Fact>
    );
  }
  return (
    <>
      <Fact label="Bloqueios" flexWrap="wrap">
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
