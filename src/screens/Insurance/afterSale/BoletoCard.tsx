/*
 * Shows the ways to pay an order's boleto: a download, a button that copies the barcode number,
 * and the number itself as selectable text. Each appears only if the order has the data for it,
 * and both presses send their analytics event before acting.
 */
import { sendEvent } from '@/analytics/analytics';
import type { Insurance } from '@/api/insurance/insurance';
import { openOutside } from '@/components/help/openOutside';
import { SelectableCode, useCopyCode } from '@/components/orders/paymentCode';
import { Card, Link, Row, Separator, ShapeIconTitle, Typography } from '@/design-system';

/** The unpaid boleto of an order. */
export const BoletoCard = ({ insurance }: { insurance: Insurance }) => {
  // The empty default gives the copy hook a string even before the number exists, as hooks can't
  // be skipped.
  const { barcodeNumber = '', paymentLink, userEmail } = insurance;
  const { copy } = useCopyCode(barcodeNumber, { success: 'Copiamos seu código de barras' });

  const download = () => {
    sendEvent('SUHAI_CLICOU_BAIXAR_BOLETO');
    openOutside(paymentLink);
  };
  const copyCode = () => {
    sendEvent('SUHAI_CLICOU_COPIAR_CODIGO_BOLETO');
    void copy();
  };

  // With only a link or only a number, just that action is shown. The message about the boleto
  // being generated needs both to be absent.
  return (
    <Card y="16px">
      <ShapeIconTitle
        icon="Boleto"
        iconColor="neutral_white"
        bgColor="neutral_darkest"
        title="Código de barras do boleto"
      />
      <Separator />
      {barcodeNumber || paymentLink ? (
        <Row justifyContent="space-between" flexWrap="wrap" style={{ gap: 24 }}>
          {paymentLink ? <Link type="DARK" text="Baixar boleto" icon="Download" onPress={download} /> : null}
          {barcodeNumber ? (
            <Link role="button" type="DARK" text="Copiar código" icon="Copiar" onPress={copyCode} />
          ) : null}
        </Row>
      ) : (
        <Typography type="body2">Seu boleto está sendo gerado.</Typography>
      )}
      {barcodeNumber ? <SelectableCode code={barcodeNumber} /> : null}
      {userEmail ? <Typography type="caption">Enviamos os boletos para o e-mail: {userEmail}</Typography> : null}
    </Card>
  );
};
