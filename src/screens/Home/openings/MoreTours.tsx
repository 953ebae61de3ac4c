import { Button, Typography } from '@/design-system';
import { DrawerFooter, DrawerHeader } from '@/design-system/Drawer';

import { LearnMore } from './DebitsTour';

/** Offers to show the vehicle's price. */
export const FipeDrawer = ({ onPressButton }: { onPressButton: () => void }) => (
  <>
    <DrawerHeader>
      <Typography type="h2" role="heading" mb="16px">
        Sabe quanto vale o seu veículo na Fipe?
      </Typography>
    </DrawerHeader>
    <Typography>Confira a variação de preço do seu veículo nos últimos 12 meses</Typography>
    <LearnMore onPress={onPressButton} />
  </>
);

type RenainfDrawerProps = { goToRenainfDebits: () => void; closeRenainfDrawer: () => void };

/** Says which fines block the vehicle's document. */
export const RenainfDrawer = ({ goToRenainfDebits, closeRenainfDrawer }: RenainfDrawerProps) => (
  <>
    <DrawerHeader>
      <Typography type="h2" role="heading" mb="16px">
        Seu veículo possui multas Renainf
      </Typography>
    </DrawerHeader>
    <Typography>
      {
        'Durante o processamento do licenciamento, identificamos que o veículo possui multas Renainf que impedem a emissão do CRLV.\n\nO licenciamento foi quitado, mas para prosseguir com a emissão do documento você precisa pagar essas multas. Atualizamos seus débitos para que você possa fazer o pagamento no aplicativo.'
      }
    </Typography>
    <DrawerFooter>
      <Button contained text="Como resolver" onPress={goToRenainfDebits} mb="8px" />
      <Button outlined text="Fechar" onPress={closeRenainfDrawer} />
    </DrawerFooter>
  </>
);
