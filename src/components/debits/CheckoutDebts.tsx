import { useEffect, useEffectEvent, useState } from 'react';

import { sendEvent, sendEventBraze, sendEventFirebase } from '@/analytics/analytics';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { BlocksDrawer } from '@/components/blocks/BlocksDrawer';
import { WarningHeader } from '@/components/modals/WarningHeader';
import { Accordion, Button, Drawer, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useExecuteCheckoutAsyncChecks } from '@/hooks/checkout/useExecuteCheckoutAsyncChecks';
import { useIsLicensingBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { usePayableSelection } from '@/hooks/checkout/usePayableSelection';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';
import { isLicensing } from '@/store/checkout/debitSelection';

import { DebitsList } from './DebitsList';
import type { OpenPayment } from './PaymentOptions';

type CheckoutDebtsProps = {
  isPaymentEnabled: boolean;
  setIsPaymentEnabled: (isEnabled: boolean) => void;
  setSelectedPaymentMethod: (method: CheckoutPaymentMethod) => void;
};

/** What the single-screen checkout sells. It opens the payment of the same screen. */
export const CheckoutDebts = ({
  isPaymentEnabled,
  setIsPaymentEnabled,
  setSelectedPaymentMethod,
}: CheckoutDebtsProps) => {
  const returnToHome = useReturnToHome();
  const { debits, servicesPayload, isDigitalDocument } = useCheckout();
  const { isLicensingBlocked, isLicensingUnknown } = useIsLicensingBlocked();
  const [hasNewBlocks, setHasNewBlocks] = useState(false);
  const [hasNewRenainf, setHasNewRenainf] = useState(false);
  usePayableSelection();

  const { data: check } = useExecuteCheckoutAsyncChecks(setHasNewBlocks, setHasNewRenainf);
  const checkOnce = useEffectEvent(check);
  useEffect(() => checkOnce(), []);

  const isPaymentBlocked = (isLicensingBlocked || isLicensingUnknown) && debits.some(isLicensing);

  const openPayment: OpenPayment = ({ paymentMethod } = {}) => {
    if (isPaymentEnabled || isPaymentBlocked) return;
    sendEvent('VISUALIZOU_A_TELA_DE_PAGAMENTO');
    sendEventBraze('CLICOU_NO_BOTAO_IR_PARA_PAGAMENTO');
    sendEventFirebase('app_payment_screenView', { screen: 'payment' });
    sendEventFirebase('app_home_click', { target: 'button', identifier: 'pagamentoDeDebitos' });
    setIsPaymentEnabled(true);
    if (paymentMethod) setSelectedPaymentMethod(paymentMethod);
  };

  const leave = () => {
    setHasNewBlocks(false);
    setHasNewRenainf(false);
    returnToHome();
  };

  return (
    <>
      <DebitsList
        isPaymentEnabled={isPaymentEnabled}
        isPaymentBlocked={isPaymentBlocked}
        openPayment={openPayment}
        servicesPayload={servicesPayload}
        digitalDocument={isDigitalDocument}
      />
      <Drawer isVisible={hasNewRenainf} handleCloseDrawer={leave}>
        <RenainfDrawer closeDrawer={leave} />
      </Drawer>
      <Drawer isVisible={hasNewBlocks} handleCloseDrawer={leave}>
        <BlocksDrawer
          closeDrawer={leave}
          description="Para licenciar o seu veículo você terá que resolver estes bloqueios antes"
        />
      </Drawer>
    </>
  );
};

/** What a drawer says when fines turn up that only the national register knew. Its caller opens and closes it. */
const RenainfDrawer = ({ closeDrawer }: { closeDrawer: () => void }) => (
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
