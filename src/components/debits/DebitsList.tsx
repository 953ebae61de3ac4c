import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';

import { logEvent, sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { PageCard } from '@/components/layout/PageCard';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { RemotePicture } from '@/components/media/RemotePicture';
import { AttachStep, SPOT_MARGIN } from '@/components/tour/AttachStep';
import { Box, Button, Disclaimer, SpaceY, Typography } from '@/design-system';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useMessageHandler } from '@/hooks/push/useMessageHandler';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';
import { states } from '@/utils/states';

import { DigitalDocumentCard } from './BoughtItems';
import { ErrorComponent, FetchDebitsError } from './DebitsErrors';
import { FramingsModals } from './FramingsModals';
import { FullList, type FullListProps, useListTotal } from './FullList';
import { Header } from './Header';
import { TotalPreviewInfos } from './TotalPreviewInfos';
import { useTellCustomError } from './useTellCustomError';

type DebitsListProps = Omit<FullListProps, 'openPayment'> & {
  /** Opens the payment. Without it, the list opens the checkout. */
  openPayment?: FullListProps['openPayment'];
  isHomeIpva?: boolean | null;
};

/** The current vehicle's debits, on Home and in the checkout. */
export const DebitsList = ({ isHomeIpva, ...props }: DebitsListProps) => {
  const { servicesPayload, digitalDocument } = props;
  const vehicle = useVehicle();
  const debits = useDebits();
  const licensingInfos = useVehicleLicensingInfos();
  const { debitsHasDelayedResponse: isLate } = useMessageHandler().delayedMessageResponses;
  const { homeScreenErrorDataLoadHandler: keepsHeader } = useTestABConfig();
  const navigateToCheckout = useNavigateToCheckout();
  const [isExplained, setExplained] = useState(false);
  useTellCustomError(debits.error?.user_error?.msg);

  const { showDebits } = debits.data;
  const payment = { ...props, openPayment: props.openPayment ?? navigateToCheckout };
  // Checked before the loading flags, because a failed list is neither loading nor empty. The licensing only matters for
  // buying its document: it gives the document's year.
  const hasFailed = debits.isError || (digitalDocument && licensingInfos.isError);
  const retry = () => void (debits.isError ? debits : licensingInfos).refetch();

  if (!vehicle.data.stateEnabled) return framed(<OtherState />);
  if (!showDebits && digitalDocument) return framed(<DigitalDocumentOnly {...payment} />);
  if (!showDebits && !servicesPayload) return null;
  if (hasFailed && !keepsHeader) return framed(<ErrorComponent error={debits.error} onRetry={retry} />);

  const isFull = !hasFailed && !isLate && !debits.isLoading;
  return framed(
    <>
      <AttachStep groups={[{ id: 'ipva', index: 0 }]} style={SPOT_MARGIN}>
        <Header {...props} onPressTooltip={() => setExplained(true)} />
      </AttachStep>
      {isFull ? (
        <FullList key={vehicle.data.id} {...payment} />
      ) : hasFailed ? (
        <FetchDebitsError error={debits.error} onRetry={retry} />
      ) : isLate ? (
        <Disclaimer color="YELLOW" iconName="Info" text={LATE} />
      ) : (
        <LoadingShimmer label="Carregando seus débitos" />
      )}
      <FramingsModals tooltipModal={isExplained} setTooltipModal={setExplained} />
    </>,
    isFull && isHomeIpva,
  );
};

const LATE = 'As informações de débitos do seu veículo estão sendo carregadas. Informaremos quando estiver disponível';

const framed = (children: ReactNode, hasBorder?: boolean | null) => (
  <PageCard hasBorder={hasBorder}>{children}</PageCard>
);

/** Opens the checkout from Home. The checkout chooses its first selection. */
const useNavigateToCheckout = () => {
  const openCheckout = useOpenCheckout();
  return () => {
    sendEvent('CLICOU_NO_BOTAO_DE_PAGAMENTO_DE_DEBITOS');
    sendEventFirebase('app_home_click', { target: 'button', identifier: 'pagamentoDeDebitos' });
    logEvent('CLICK_PAGAR_DEBITOS');
    logEvent('CLICK_IR_PARA_PAGAMENTO_APP');
    openCheckout();
  };
};

/** For a vehicle from a state that the app doesn't serve. */
const OtherState = () => {
  const navigation = useNavigation();
  const { uf } = useVehicle().data;
  const state = states.find(({ value }) => value === uf);

  return (
    <Box alignItems="center">
      <RemotePicture path="img/framing-empty.png" width={160} height={120} />
      {state && (
        <Typography type="subtitle2" role="heading" align="center" mt="16px">
          {`Estamos acelerando para chegar ${state.pronoun} ${state.label}`}
        </Typography>
      )}
      <Typography color="neutral_dark" align="center" mt="16px" mb="16px">
        Por enquanto, não é possível consultar veículos do seu estado, mas estamos acelerando pra chegar até você!
      </Typography>
      <Button text="Adicionar veículo" onPress={() => navigation.navigate('VehicleEdit')} />
    </Box>
  );
};

/** The purchase of the digital document, for a vehicle whose debits aren't shown. */
const DigitalDocumentOnly = (props: FullListProps) => {
  const { openPayment, isPaymentEnabled, isPaymentBlocked } = props;
  const total = useListTotal(props);

  return (
    <SpaceY y="16px">
      <DigitalDocumentCard {...props} />
      <TotalPreviewInfos total={total} isPaymentEnabled={isPaymentEnabled} />
      {!isPaymentEnabled && <Button contained text="Pagar" disabled={isPaymentBlocked} onPress={() => openPayment()} />}
    </SpaceY>
  );
};
