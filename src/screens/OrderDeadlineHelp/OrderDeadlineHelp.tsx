import { useEffect, useEffectEvent } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import type { Order, OrderDeadlineInfos } from '@/api/orders/order';
import { bringsDocument } from '@/api/orders/orderKind';
import { getAmplitudeOrderDTO } from '@/api/orders/orderProperties';
import { TopBar } from '@/components/bars/TopBar';
import { Loading } from '@/components/feedback/Loading';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { PictureHeading } from '@/components/media/PictureHeading';
import { Point } from '@/components/orders/Point';
import { Box, Card, colors, type IconName, Typography } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';
import { useOrderDeadlineInfos } from '@/hooks/orders/useOrderDeadlineInfos';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** "Entenda os prazos": explains the steps of an order. It also works before the order is placed. */
export const OrderDeadlineHelp = () => {
  const insets = useSafeAreaInsets();
  const { order, mainService = '', hasDebits = false } = useParams<'OrderDeadlineHelp'>();
  const paysFines = order?.order_items?.some(({ service_type }) => service_type === 'MULTA');
  const { data } = useOrderDeadlineInfos(order?.main_service ?? mainService, paysFines || hasDebits);
  useTellView(order);

  return (
    <Box flex={1} bg={colors.neutral_white}>
      <TopBar title="Entenda os prazos" />
      {data ? (
        <ScrollView>
          <Deadlines infos={data} />
          <Help order={order} />
          <Box h={insets.bottom} />
        </ScrollView>
      ) : (
        <Loading label="Carregando os prazos" />
      )}
    </Box>
  );
};

const Deadlines = ({ infos: { title, steps } }: { infos: OrderDeadlineInfos }) => (
  <>
    <PictureHeading path="img/hand-phone.png" width={89} height={102} px="16px" py="16px">
      {title}
    </PictureHeading>
    <Box p="16px" bg={colors.neutral_lightest} style={{ gap: 16 }}>
      {steps.map(({ icon = 'Acerto', title: step, description, boldDescription }) => (
        <Card key={step}>
          <Point icon={icon as IconName} title={step} text={description} boldText={boldDescription} />
        </Card>
      ))}
    </Box>
  </>
);

const Help = ({ order }: { order?: Order }) => {
  const { licensePlate } = useVehicle().data;
  const subject = order
    ? `meu pedido, o número dele é ${order.id} e a placa é ${order.license_plate}`
    : `o pedido que vou fazer, a placa é ${licensePlate}`;
  return (
    <Box px="16px" py="24px">
      <Typography type="button" size="18px" align="center">
        Espero ter ajudado!
      </Typography>
      <Typography type="subtitle2" align="center" my="16px">
        Ainda tem dúvidas?
      </Typography>
      <WhatsappButton
        contained
        text={`Tarvio, estou com dúvidas sobre ${subject}. Consegue me ajudar?`}
        amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
        amplitudeEventProperties={getAmplitudeOrderDTO(order)}
        sourceScreen="Entenda os prazos Emissão"
        remoteConfigKey="orderUrl"
      />
    </Box>
  );
};

const useTellView = (order?: Order) => {
  const tell = useEffectEvent(() => sendEvent('VISUALIZOU_TELA_ENTENDA_OS_PRAZOS', { TIPO: kindOf(order) }));
  useEffect(() => tell(), []);
};

/** The kind of explanation that the person reads, for the analytics. */
const kindOf = ({ main_service = '', isRenainfWithFee }: Partial<Order> = {}) => {
  if (bringsDocument(main_service)) return 'Emissão';
  const isRenainf =
    main_service === 'MULTA_RENAINF' || (['MULTA', 'DÉBITOS'].includes(main_service) && isRenainfWithFee);
  return isRenainf ? 'Renainf' : 'Padrão';
};
