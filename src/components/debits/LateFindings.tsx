import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { BlocksDrawer } from '@/components/blocks/BlocksDrawer';
import { WarningHeader } from '@/components/modals/WarningHeader';
import { Accordion, Button, Drawer, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { useExecuteCheckoutAsyncChecks } from '@/hooks/checkout/useExecuteCheckoutAsyncChecks';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';

/**
 * Checks once more whether the vehicle can be licensed, and shows new blocks or fines. From there the person returns to
 * Home.
 */
export const LateFindings = () => {
  const returnToHome = useReturnToHome();
  const [hasNewBlocks, setHasNewBlocks] = useState(false);
  const [hasNewRenainf, setHasNewRenainf] = useState(false);

  const { isDue, data: check } = useExecuteCheckoutAsyncChecks(setHasNewBlocks, setHasNewRenainf);
  const wasChecked = useRef(false);
  const checkOnce = useEffectEvent(() => {
    if (!wasChecked.current) check();
    wasChecked.current = true;
  });
  useEffect(() => {
    if (isDue) checkOnce();
  }, [isDue]);

  const leave = () => {
    setHasNewBlocks(false);
    setHasNewRenainf(false);
    returnToHome();
  };

  return (
    <>
      <RenainfDrawer isVisible={hasNewRenainf} handleCloseDrawer={leave} />
      <Drawer isVisible={hasNewBlocks} handleCloseDrawer={leave}>
        <BlocksDrawer closeDrawer={leave} description={BLOCKS_FIRST} />
      </Drawer>
    </>
  );
};

export const BLOCKS_FIRST = 'Para licenciar o seu veículo você terá que resolver estes bloqueios antes';

type RenainfDrawerProps = { isVisible: boolean; handleCloseDrawer: () => void };

/** Tells about new fines that only the national register had. */
const RenainfDrawer = (drawer: RenainfDrawerProps) => (
  <Drawer {...drawer}>
    <DrawerBody>
      <WarningHeader title="Ao processar seu licenciamento, identificamos que seu veículo possui multas Renainf" />
      <Typography type="body2" color="neutral_dark" align="center" mb="24px">
        São multas que ainda não estão registradas para pagamento no Detran do seu estado, mas que identificamos quando
        consultamos a base nacional de infrações de trânsito.
      </Typography>
      <Accordion type="ERROR" title="Como resolver?" description={HOW_TO_SOLVE} isClosable={false} />
    </DrawerBody>
    <DrawerFooter>
      <Button contained text="Ir para débitos" onPress={drawer.handleCloseDrawer} />
    </DrawerFooter>
  </Drawer>
);

const HOW_TO_SOLVE =
  'Para prosseguir com o licenciamento você precisa pagar essas multas. Atualizamos seus débitos para que você possa fazer o pagamento no aplicativo.';
