import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { awaitedPaymentText, getOverdueString, getPixOverdueString, type Order } from '@/api/orders/order';
import { CopyPixDrawer, SelectableCode, useCopyCode } from '@/components/orders/paymentCode';
import { showToast } from '@/components/toast/showToast';
import { Box, Button, colors, type IconName, Icons, Row, Separator, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { openAddress } from '@/platform/openAddress';

import { InfoFrame } from '../../form/CheckoutInfoCard';

const TITLES = {
  PIX: { icon: 'Pix', text: 'PIX copia e cola' },
  BILLET: { icon: 'Boleto', text: 'Boleto bancário' },
  INSTALLMENT_BILLET: { icon: 'BoletoParcelado', text: 'Boleto parcelado' },
} as const;

/** `onUse` is called when the person does something here. */
type SectionProps = { order: Order; onUse: () => void };

/** Replaces a code or a partner's page once the time to pay is over. */
export const OverdueSection = ({ order, method }: { order: Order; method: keyof typeof TITLES }) => (
  <InfoFrame>
    <Title {...TITLES[method]} />
    <Separator />
    <Typography mt="16px">
      {method === 'BILLET' ? awaitedPaymentText(order, true) : getOverdueString(order.payment_expiration_date)}
    </Typography>
  </InfoFrame>
);

/** The PIX code, a button to copy it, and an explanation of how to pay. */
export const PixSection = ({ order, onUse }: SectionProps) => {
  const { payment_code: code = '', payment_expiration_date: due } = order;
  const [isOpen, setOpen] = useState(false);
  const { isCopied, isRefused, copy } = useCopyCode(code, { success: 'Código PIX copiado com sucesso!' });

  const explain = () => {
    sendEvent('CLICOU_PIX_COPIA_E_COLA');
    onUse();
    setOpen(true);
  };
  const copyCode = () => {
    sendEvent('CLICOU_COPIAR_CODIGO_PIX');
    onUse();
    void copy();
  };

  return (
    <InfoFrame>
      <TouchArea onPress={explain}>
        <Title {...TITLES.PIX} isLink />
      </TouchArea>
      <Separator />
      <Button
        contained
        text={isCopied ? 'Copiado!' : 'Copiar código PIX'}
        disabled={!code}
        onPress={copyCode}
        mt="16px"
      />
      {isRefused && <SelectableCode code={code} />}
      <Row alignItems="center" mt="16px" style={{ gap: 8 }}>
        <Box w={4} h={20} borderRadius="2px" bg={colors.status_success} />
        <Typography type="caption">Você tem 2 dias para pagar o PIX</Typography>
      </Row>

      <CopyPixDrawer
        isVisible={isOpen}
        handleCloseDrawer={() => setOpen(false)}
        copyPixCode={code ? copyCode : undefined}
        pixCodeIsCopied={isCopied}
        overduePhrase={getPixOverdueString(due)}
      >
        {isRefused && <SelectableCode code={code} />}
      </CopyPixDrawer>
    </InfoFrame>
  );
};

/** The boleto's code with a button to copy it, and its document. */
export const BilletCodeSection = ({ order, onUse }: SectionProps) => {
  const { billet_code: code = '', billet_link: link } = order;
  const { isRefused, copy } = useCopyCode(code, { success: 'Código de barras copiado com sucesso!' });
  const copyCode = () => {
    onUse();
    void copy();
  };
  return (
    <InfoFrame>
      <Title {...TITLES.BILLET} />
      <Separator />
      <Button contained text="Copiar código de barras" disabled={!code} onPress={copyCode} mt="16px" />
      {isRefused && <SelectableCode code={code} />}
      {link && <AddressLink icon="Download" text="Baixar Boleto" address={link} onPress={onUse} />}
    </InfoFrame>
  );
};

/** The partner's page opens automatically, but some browsers only allow that after a press. */
export const PartnerPage = ({ address }: { address: string }) => (
  <InfoFrame>
    <Title {...TITLES.INSTALLMENT_BILLET} />
    <Separator />
    <Typography type="body2" mt="16px">
      Se a página do nosso parceiro não abriu, continue por aqui.
    </Typography>
    <AddressLink icon="DirecaoDir" text="Continuar no parceiro" address={address} />
  </InfoFrame>
);

type AddressLinkProps = { icon: IconName; text: string; address: string; onPress?: () => void };

const AddressLink = ({ icon, text, address, onPress }: AddressLinkProps) => {
  const open = async () => {
    onPress?.();
    try {
      await openAddress(address);
    } catch {
      showToast('error', 'Não conseguimos abrir a página. Tente de novo.');
    }
  };
  return <Button text={text} icon={icon} onPress={() => void open()} mt="8px" />;
};

const Title = ({ icon, text, isLink }: { icon: IconName; text: string; isLink?: boolean }) => (
  <Row alignItems="center" minHeight={44} pb="16px" style={{ gap: 16 }}>
    <Box p="8px" borderRadius="20px" bg={colors.brand_primary_lightest}>
      <Icons icon={icon} fill={colors.brand_primary_darkest} />
    </Box>
    <Typography flex={1}>{text}</Typography>
    {isLink && <Icons icon="DirecaoDir" />}
  </Row>
);
