/*
 * Shows how to pay an order by the method it was placed with. PaymentOptionInfos looks the method
 * up in METHODS and draws its Ways while there is time, or its title with an overdue text and the
 * given children afterwards. The Pix and boleto cards get their copying from useCopyCode and fall
 * back to a selectable code when copying is refused, while the Boleto Flex card only sends the
 * person to the partner.
 */
import { type ComponentType, type ReactNode, useState } from 'react';

import { awaitedPaymentText, getPixOverdueString, type Order } from '@/api/orders/order';
import { openOutside } from '@/components/help/openOutside';
import { CopyPixDrawer, SelectableCode, useCopyCode } from '@/components/orders/paymentCode';
import { Box, Button, Card, colors, type IconName, Icons, Link, Row, Separator, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useIsOverdue } from '@/hooks/orders/useIsOverdue';

type PaymentOptionInfosProps = {
  order: Order;
  /** What can be done once the time to pay is over. */
  children: ReactNode;
};

/** Explains how to pay an unpaid order. After its time, the order would be cancelled with the money on its way. */
export const PaymentOptionInfos = ({ order, children }: PaymentOptionInfosProps) => {
  // This hook must run before the early returns, because React needs the same hooks on each
  // render.
  const isOverdue = useIsOverdue(order);
  // A missing method finds no entry either, so the empty object keeps the destructuring from
  // throwing. Methods without an entry draw nothing at all.
  const { title, Ways } = METHODS[order.payment_method!] ?? {};
  if (!Ways) return null;
  if (!isOverdue) return <Ways order={order} />;
  return (
    <Card y="16px">
      {title}
      <Separator />
      <Typography type="body2">{awaitedPaymentText(order, true)}</Typography>
      {children}
    </Card>
  );
};

const PixPaymentOptionInfo = ({ order }: { order: Order }) => {
  const [isOpen, setOpen] = useState(false);
  const { payment_code: code = '' } = order;
  // One copy state serves both the card and the drawer, so a code copied in one also reads as
  // copied in the other. The same goes for isRefused, which brings up the selectable code in both
  // places.
  const { isCopied, isRefused, copy } = useCopyCode(code, { ...LABELLED, success: 'Código PIX copiado com sucesso!' });
  const due = getPixOverdueString(order.payment_expiration_date);
  return (
    <Card y="16px">
      <TouchArea onPress={() => setOpen(true)} reach={4}>
        <Box pointerEvents="none">
          <Title icon="Pix" text="PIX copia e cola" end={<Icons icon="DirecaoDir" />} />
        </Box>
      </TouchArea>
      <Separator />
      <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 16 }}>
        <Typography type="body2">{beginningOf(code, 12)}</Typography>
        <CopyLink text="Copiar código PIX" isCopied={isCopied} copy={code ? copy : undefined} />
      </Row>
      {isRefused && <SelectableCode code={code} />}
      <Separator />
      <Box>
        <Typography type="caption" align="center" color="neutral_dark">
          {due}
        </Typography>
        <CopyPixDrawer
          isVisible={isOpen}
          handleCloseDrawer={() => setOpen(false)}
          copyPixCode={code ? copy : undefined}
          pixCodeIsCopied={isCopied}
          overduePhrase={due}
        >
          {isRefused && <SelectableCode code={code} />}
        </CopyPixDrawer>
      </Box>
    </Card>
  );
};

/**
 * Unlike in the Pix card, the selectable code replaces the shortened one instead of joining it.
 * awaitedPaymentText gets false here, since this card is only drawn while the order isn't overdue.
 */
const BoletoPaymentOptionInfo = ({ order }: { order: Order }) => {
  const { billet_code: code = '' } = order;
  const { isCopied, isRefused, copy } = useCopyCode(code, {
    ...LABELLED,
    success: 'Código de barras copiado com sucesso!',
  });
  return (
    <Card y="16px">
      <Title icon="Boleto" text="Código de barras do boleto" />
      <Separator />
      <Row justifyContent="space-between" flexWrap="wrap" style={{ gap: 24 }}>
        <Link type="DARK" text="Baixar Boleto" icon="Download" onPress={() => openOutside(order.billet_link)} />
        <CopyLink text="Copiar código" isCopied={isCopied} copy={code ? copy : undefined} />
      </Row>
      <Separator />
      {isRefused ? <SelectableCode code={code} /> : <Typography type="body2">{beginningOf(code, 24)}</Typography>}
      <Separator />
      <Typography type="caption">{awaitedPaymentText(order, false)}</Typography>
      {order.user_email ? (
        <Box style={{ gap: 16 }}>
          <Separator />
          <Box>
            <Typography type="caption">Enviamos o boleto para o e-mail:</Typography>
            <Typography type="caption" weight={700}>
              {order.user_email}
            </Typography>
          </Box>
        </Box>
      ) : null}
    </Card>
  );
};

/**
 * There is no code to copy here: the payment goes on at the partner's page behind billet_link.
 */
const BoletoFlexPaymentOptionInfo = ({ order }: { order: Order }) => (
  <Card y="16px">
    <BoletoFlexTitle />
    <Separator />
    <Typography type="body2">Conclua seu cadastro na boleto flex para finalizar o pagamento do pedido</Typography>
    <Button contained text="Continuar para boleto flex" onPress={() => openOutside(order.billet_link)} />
    <Separator />
    <Typography type="caption" align="center" color="neutral_dark">
      {getPixOverdueString(order.payment_expiration_date)}
    </Typography>
  </Card>
);

const BoletoFlexTitle = () => (
  <Row alignItems="center">
    <Icons icon="BoletoFlex" width={32} height={32} />
    <Typography type="button" ml="8px">
      Boleto parcelado
    </Typography>
  </Row>
);

const Title = ({ icon, text, end }: { icon: IconName; text: string; end?: ReactNode }) => (
  <ShapeIconRow icon={icon} bgColor="neutral_darkest" iconColor="neutral_white" end={end}>
    <Typography type="button">{text}</Typography>
  </ShapeIconRow>
);

type Method = { title: ReactNode; Ways: ComponentType<{ order: Order }> };

/**
 * Everything named here must be declared above it, because the titles are created and the
 * components read while the module loads. PaymentOptionInfos may stand earlier, as it reads
 * METHODS only when it renders.
 */
const METHODS: Partial<Record<NonNullable<Order['payment_method']>, Method>> = {
  PIX: { title: <Title icon="Pix" text="PIX copia e cola" />, Ways: PixPaymentOptionInfo },
  BOLETO: { title: <Title icon="Boleto" text="Boleto" />, Ways: BoletoPaymentOptionInfo },
  BOLETO_PARCELADO: { title: <BoletoFlexTitle />, Ways: BoletoFlexPaymentOptionInfo },
};

type CopyLinkProps = { text: string; isCopied: boolean; copy?: () => void };

/**
 * An undefined copy disables the link, which is how the cards handle an empty code.
 */
const CopyLink = ({ text, isCopied, copy }: CopyLinkProps) => (
  <Link
    type="DARK"
    color={colors.brand_primary_darkest}
    text={isCopied ? 'Copiado' : text}
    icon={isCopied ? 'Check' : 'Copiar'}
    disabled={!copy}
    onPress={copy}
  />
);

/**
 * Only for display: useCopyCode gets the full code. With a length of 12, the first 12 characters
 * stay and three dots follow.
 */
const beginningOf = (code: string, length: number) => `${code.slice(0, length)}...`;

/** The links say "Copiado" for five seconds. A screen reader only says the message. */
const LABELLED = { countsFor: 5000 };
