import { WarningHeader } from '@/components/modals/WarningHeader';
import { Accordion, Button, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';

/** What a drawer says when fines turn up that only the national register knew. Its caller opens and closes it. */
export const RenainfDrawer = ({ closeDrawer }: { closeDrawer: () => void }) => (
  <>
    <WarningHeader title="Ao processar seu licenciamento, identificamos que seu veículo possui multas Renainf" />
    <DrawerBody>
      <Typography type="body2" color="neutral_dark" align="center" mb="24px">
        São multas que ainda não estão registradas para pagamento no Detran do seu estado, mas que identificamos quando
        consultamos a base nacional de infrações de trânsito.
      </Typography>
      <Accordion type="ERROR" title="Como resolver?" description={HOW_TO_SOLVE} isClosable={false} />
    </DrawerBody>
    <DrawerFooter>
      <Button contained text="Ir para débitos" onPress={closeDrawer} />
    </DrawerFooter>
  </>
);

const HOW_TO_SOLVE =
  'Para prosseguir com o licenciamento você precisa pagar essas multas. Atualizamos seus débitos para que você possa fazer o pagamento no aplicativo.';
