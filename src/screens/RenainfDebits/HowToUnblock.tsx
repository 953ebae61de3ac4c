import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { PictureHeading } from '@/components/media/PictureHeading';
import { Box, Disclaimer, Icons, Row, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useConfig } from '@/hooks/config/useRemoteConfig';
import { formatAmount } from '@/utils/money';

import { Actions } from './Actions';
import { ChangeVehicleDrawer } from './ChangeVehicleDrawer';
import { IdentifiedFines } from './IdentifiedFines';

type HowToUnblockProps = { order?: Order; licensePlate: string; canAskRefund: boolean };

/**
 * Explains what blocks the document. It keeps the orders from when it opened, so that nothing moves under the person's
 * finger.
 */
export const HowToUnblock = (opened: HowToUnblockProps) => {
  const [kept, keep] = useState(opened);
  // If the vehicle failed to load at first, another try may bring it.
  if (!kept.licensePlate && opened.licensePlate) keep(opened);
  const { order, licensePlate, canAskRefund } = kept;
  const [isDismissed, setDismissed] = useState(false);
  const isOfOtherVehicle = Boolean(order && licensePlate && order.license_plate !== licensePlate) && !isDismissed;
  // If large buttons were always visible, there would be no room for the text.
  const hasLittleRoom = useHasLittleRoom();
  useEffect(() => sendEvent('VISUALIZOU_A_TELA_DE_COMO_RESOLVER_RENAINF'), []);

  const chat = useConfig('orderUrl');
  const refund = canAskRefund && order && chat ? { order, chat } : undefined;

  const actions = <Actions refund={refund} licensePlate={licensePlate} disabled={isOfOtherVehicle} />;
  return (
    <>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
        <PictureHeading path="img/hand-phone-lock.png" width={89} height={102}>
          {'Você precisa\ndesbloquear seu\nveículo para continuar'}
        </PictureHeading>
        <Disclaimer
          color="RED"
          type="secondary"
          noIcon
          text={
            <TypographyEnhanced type="caption" color="status_error">
              {WHAT_HAPPENED}
            </TypographyEnhanced>
          }
        />
        <IdentifiedFines />
        <Row alignItems="center">
          <Icons icon="Ajuda" />
          <Typography type="subtitle2" role="heading" ml="8px">
            Como resolver
          </Typography>
        </Row>
        <TypographyEnhanced type="body2">
          {WHAT_TO_KNOW}
          {refund && aboutRefund(refund.order)}
        </TypographyEnhanced>
        {hasLittleRoom && <Box mx="-16px">{actions}</Box>}
      </ScrollView>
      {!hasLittleRoom && actions}
      {order && (
        <ChangeVehicleDrawer
          isVisible={isOfOtherVehicle}
          found={licensePlate}
          expected={order.license_plate}
          hide={() => setDismissed(true)}
        />
      )}
    </>
  );
};

const WHAT_HAPPENED = `<b>O que aconteceu?</b>
Ao processar o licenciamento identificamos uma multa Renainf. O licenciamento já foi pago, mas para o Detran liberar a emissão do CRLV, você precisa pagar essa multa.`;

const WHAT_TO_KNOW = `<b>O que é multa Renainf?</b>
É uma multa que ainda não estava registrada para pagamento no Detran do seu estado, mas que foi identificada na consulta à base nacional de infrações de trânsito ao processar o licenciamento.

<b>Como resolver?</b>
Essa multa está disponível para pagamento no app do Tarvio. Basta clicar no botão abaixo 'Pagar multas' e pagar a multa para darmos andamento à emissão do CRLV.

<b>Qual o prazo para o CRLV ficar pronto?</b>
Após pagar a multa Renainf, os órgãos autuadores podem levar de 2 a 10 dias úteis para dar baixa na multa, e cerca de 3 dias para dar baixa do bloqueio. Somente após a baixa no bloqueio, o Detran libera a emissão do documento.
Não se preocupe, acompanharemos esse processo junto ao Detran para que esse prazo de liberação seja o mais curto possível. Avisaremos assim que o CRLV estiver disponível no aplicativo.`;

const aboutRefund = ({ service_fee: fee }: Order) => `

<b>E se eu não puder/quiser pagar essa multa agora?</b>
Basta clicar no botão abaixo 'Solicitar estorno da tarifa' para solicitar o estorno da Tarifa de Licenciamento${fee ? ` de ${formatAmount(fee)}` : ''}.
<b>Mas lembre-se:</b> o Detran só libera a emissão do CRLV do veículo após o pagamento e baixa dessa multa.`;
