/*
 * Decides what the card of the vehicle's situation says about the digital document. VehicleCrlv
 * stacks three parts, and each one returns null unless its own conditions hold: the person's
 * document, the notice that none is issued, and the offer to buy. statusCrlv turns the raw data
 * into texts and colours for the first part. HomeLicenseNotice shares the refusal check and the
 * closable notice, but is placed by its caller.
 */
import { type ComponentProps, useState } from 'react';

import { Alert, Box, type BoxProps, colors, type IconName, Row, Tip, Typography } from '@/design-system';
import type { TipType } from '@/design-system/tipColors';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useIsCrlvAvailableToBuy } from '@/hooks/crlv/useIsCrlvAvailableToBuy';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';

import { CrlvOffer } from './CrlvBuyCard';
import { CrlvCardFrame, CrlvCardTitle } from './CrlvCardPieces';
import { useOpenDocuments } from './CrlvsCard';
import { statusCrlv } from './statusCrlv';

/** The digital document inside the card of the vehicle's situation: the person's own document, or the offer to get one. */
export const VehicleCrlv = ({ isOwnedOnly }: { isOwnedOnly?: boolean }) => (
  <>
    <VehicleCrlvCard />
    {!isOwnedOnly && (
      <>
        <VehicleEcrlvNotice />
        <VehicleBuyCrlvCard />
      </>
    )}
  </>
);

const VehicleCrlvCard = () => {
  const open = useOpenDocuments();
  const { data: crlvs } = useCrlvs();
  const vehicle = useVehicle();
  const debits = useDebits();
  const licensing = useVehicleLicensingInfos();
  const { ecrlvService } = useTarvioServices().data;
  // Waits for the vehicle and the licensing data, because the plate and the last paid year decide
  // which look is right. A missing situation normally keeps the card away. If the debits have
  // failed, the card appears without it.
  const isKnown = !vehicle.isLoading && !licensing.isLoading && (licensing.data.vehicleSituation || debits.isError);
  if (crlvs.length === 0 || !isKnown) return null;

  // Without an ecrlvService, isAvailable is false, so the card doesn't promise an update.
  const look = statusCrlv({
    crlvs,
    plate: vehicle.data.licensePlate,
    lastLicensePaid: licensing.data.lastLicensePaid,
    dueDate: licensing.data.currentLicenseDueDateString,
    isAvailable: ecrlvService?.status === 'AVAILABLE',
  });
  // statusCrlv gives undefined for a status it has no look for. The card is then left out.
  if (!look) return null;
  return (
    <TouchArea role="link" onPress={open} style={{ marginTop: 16 }}>
      <CrlvCardFrame>
        <CrlvCardTitle
          title="Documento do Veículo"
          iconColor={colors[look.iconColor]}
          background={colors[look.iconBackground]}
          leadsOn
        />
        <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
          <Tip type={look.type} text={look.text} />
          {look.crlvDueDate && (
            <Box>
              <Typography type="caption">{look.crlvDueDateLabel}</Typography>
              <Typography type="caption" weight={700}>
                {look.crlvDueDate}
              </Typography>
            </Box>
          )}
        </Row>
      </CrlvCardFrame>
    </TouchArea>
  );
};

/**
 * Tells the person that the app doesn't issue this vehicle's document. It shows only after the service has confirmed that.
 */
const VehicleEcrlvNotice = () => {
  const { isRefused, extraInfos } = useRefusedDocument();
  const { vehicleSituation } = useVehicleLicensingInfos().data;
  // Title, type and icon may be undefined here. DocumentNotice then fills in its defaults, while
  // the message gets its fallback below.
  if (!isRefused || !vehicleSituation) return null;
  return (
    <DocumentNotice
      mt="24px"
      title={extraInfos?.title}
      message={extraInfos?.message ?? 'O Documento para esse veículo não é emitido pelo Tarvio no momento'}
      type={extraInfos?.type as TipType}
      customIcon={extraInfos?.customIcon as IconName}
    />
  );
};

/**
 * The same message for people outside the experiment, for all vehicles of a state. People who already have a document don't
 * see it.
 */
export const HomeLicenseNotice = ({ state }: { state: string }) => {
  const { testABNewCrlvCard } = useTestABConfig();
  const { isRefused } = useRefusedDocument();
  const { uf } = useVehicle().data;
  const { data: crlvs, isSuccess } = useCrlvs();
  // An empty list means "no document" only after the request has succeeded. Without isSuccess, the
  // notice could appear to an owner whose documents are still loading.
  if (testABNewCrlvCard === 'test' || !isRefused || uf !== state || !isSuccess || crlvs.length > 0) return null;
  return <DocumentNotice mb="24px" message="O Tarvio não emite o Documento do veículo para seu estado." />;
};

/**
 * A refusal needs a successful answer with exactly this status. While the services load, after a
 * failure, or without an ecrlvService, isRefused is false and both notices stay silent.
 */
const useRefusedDocument = () => {
  const { data, isSuccess } = useTarvioServices();
  const { status, extraInfos } = data.ecrlvService ?? {};
  return { isRefused: isSuccess && status === 'NOT AVAILABLE', extraInfos };
};

/**
 * The message is required, although Alert's own props are all optional here.
 */
type DocumentNoticeProps = Pick<BoxProps, 'mt' | 'mb'> & Partial<ComponentProps<typeof Alert>> & { message: string };

/** A notice that stays until the person closes it. */
const DocumentNotice = ({
  mt,
  mb,
  title = 'Documento do Veículo',
  type = 'ALERT',
  customIcon = 'CRLV',
  message,
}: DocumentNoticeProps) => {
  // The closing is remembered in this component alone, so the notice is back after a new mount.
  const [isOpen, setOpen] = useState(true);
  return isOpen ? (
    <Box mt={mt} mb={mb}>
      <Alert isOpen onClose={() => setOpen(false)} {...{ title, message, type, customIcon }} />
    </Box>
  ) : null;
};

/**
 * Unlike CrlvBuyCard, it doesn't look at the experiment group.
 */
const VehicleBuyCrlvCard = () =>
  useIsCrlvAvailableToBuy() ? (
    <Box mt="16px">
      <CrlvOffer isInCard />
    </Box>
  ) : null;
