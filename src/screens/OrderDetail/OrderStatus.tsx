/*
 * Draws three separate parts of the order page: the status with its picture, the expected end
 * date, and the way to the vehicle's document. The first two take their icons and picture from
 * LOOKS by the type of the status, so one entry there changes both. The date and document parts
 * each send an analytics event before they navigate.
 */
import { useNavigation } from '@react-navigation/native';

import { sendEvent, sendEventAndBraze } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { RemotePicture } from '@/components/media/RemotePicture';
import type { StatusTip } from '@/components/orders/tips';
import { Box, Card, colors, type IconName, Icons, Link, Row, Separator, Tip, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { TouchArea } from '@/design-system/TouchArea';

type Look = { icon: IconName; picture: string; calendar: IconName };

/**
 * The Record type makes the compiler demand an entry for each status type, so the lookups below
 * need no fallback. ALERT and ERROR differ only in the icon.
 */
const LOOKS: Record<StatusTip['type'], Look> = {
  INFO: { icon: 'Relogio', picture: 'img/ProcessingOrder.png', calendar: 'Calendario' },
  ALERT: { icon: 'Relogio', picture: 'img/CanceledOrder.png', calendar: 'CalendarioErro' },
  ERROR: { icon: 'Fechar', picture: 'img/CanceledOrder.png', calendar: 'CalendarioErro' },
  SUCCESS: { icon: 'Check', picture: 'img/CompletedOrder.png', calendar: 'CalendarioOk' },
};

/** The order's status and type. */
export const OrderStatusAndType = ({ tipInfos, type }: { tipInfos: StatusTip; type: string }) => (
  <Box alignItems="center" style={{ gap: 16 }}>
    <Tip icon={LOOKS[tipInfos.type].icon} type={tipInfos.type} text={tipInfos.text} />
    <RemotePicture path={LOOKS[tipInfos.type].picture} width={140} height={120} />
    <Typography type="subtitle1" role="heading" align="center">
      {type}
    </Typography>
  </Box>
);

/**
 * expectedDateString is shown as it comes, so it must already be formatted. If it is missing or
 * empty, the row shows a dash.
 */
type OrderDeliverInfosProps = { expectedDateString?: string; status: StatusTip['type']; order: Order };

/** The order's expected end date. */
export const OrderDeliverInfos = ({ expectedDateString, status, order }: OrderDeliverInfosProps) => {
  const navigation = useNavigation();
  // The help page gets the whole order as its route parameter, not only the id.
  const explain = () => {
    sendEvent('CLICOU_NO_BOTAO_COMO_FUNCIONAM_ESSES_PRAZOS');
    navigation.navigate('OrderDeadlineHelp', { order });
  };
  return (
    <Row p="16px" borderWidth={1} borderColor={colors.neutral_light} borderRadius={8}>
      <Icons icon={LOOKS[status].calendar} fill={colors.neutral_dark} />
      <Box ml="16px" flex={1} alignItems="flex-start">
        <Typography type="body2">Previsão para conclusão do pedido</Typography>
        <Typography weight={700} my="4px">
          {expectedDateString || '-'}
        </Typography>
        <Link type="DARK" text="Entenda esses prazos" onPress={explain} />
      </Box>
    </Row>
  );
};

/** Opens the vehicle's document, once it has been issued. */
export const OrderCrlvViewer = ({ licensePlate }: { licensePlate: string }) => {
  const navigation = useNavigation();
  // The viewer is told which vehicle to show by its plate alone.
  const open = () => {
    sendEventAndBraze('VISUALIZOU_CRLV_TELA_DE_PEDIDO');
    navigation.navigate('CrlvDocumentsViewer', { selectedCrlvLicensePlate: licensePlate });
  };
  // pointerEvents none on the card lets touches through to the TouchArea, so the whole card acts
  // as one button.
  return (
    <TouchArea onPress={open}>
      <Card pointerEvents="none" y="16px">
        <ShapeIconRow
          icon="Documento"
          bgColor="neutral_darkest"
          iconColor="neutral_white"
          end={<Icons icon="DirecaoDir" />}
        >
          <Typography type="button">Meu Documento do Veículo</Typography>
        </ShapeIconRow>
        <Separator />
        <Tip type="SUCCESS" text="Seu CRLV digital já está disponível aqui" />
      </Card>
    </TouchArea>
  );
};
