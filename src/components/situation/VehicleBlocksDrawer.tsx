import { BlocksDrawer } from '@/components/blocks/BlocksDrawer';
import { Drawer } from '@/design-system';

export const VehicleBlocksDrawer = ({ isVisible, close }: { isVisible: boolean; close: () => void }) => (
  <Drawer isVisible={isVisible} handleCloseDrawer={close} aria-label="Bloqueios do veículo">
    <BlocksDrawer
      closeDrawer={close}
      description="Para licenciar o seu veículo você terá que resolver estes bloqueios antes."
    />
  </Drawer>
);
