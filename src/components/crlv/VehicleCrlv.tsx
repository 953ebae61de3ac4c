import { useState } from 'react';

import { Alert, Box, colors, type IconName, Row, Tip, Typography } from '@/design-system';
import type { TipType } from '@/design-system/tipColors';
import { TouchArea } from '@/design-system/TouchArea';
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

/** The digital document within the card of the vehicle's situation: the one that there is, or what can be had. */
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
  const isKnown = !vehicle.isLoading && !licensing.isLoading && (licensing.data.vehicleSituation || debits.isError);
  if (crlvs.length === 0 || !isKnown) return null;

  const look = statusCrlv({
    crlvs,
    plate: vehicle.data.licensePlate,
    lastLicensePaid: licensing.data.lastLicensePaid,
    dueDate: licensing.data.currentLicenseDueDateString,
    isAvailable: ecrlvService?.status === 'AVAILABLE',
  });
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
        <Row alignItems="center" justifyContent="space-between">
          <Tip type={look.type} text={look.text} />
          {look.crlvDueDate && (
            <Box ml="16px">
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

/** Says that the app doesn't issue this vehicle's document, once the service has really said so. */
const VehicleEcrlvNotice = () => {
  const [isOpen, setOpen] = useState(true);
  const { data, isSuccess } = useTarvioServices();
  const { vehicleSituation } = useVehicleLicensingInfos().data;
  const { status, extraInfos } = data.ecrlvService ?? {};
  if (!isSuccess || status !== 'NOT AVAILABLE' || !vehicleSituation || !isOpen) return null;
  return (
    <Box mt="24px">
      <Alert
        isOpen
        onClose={() => setOpen(false)}
        title={extraInfos?.title ?? 'Documento do Veículo'}
        message={extraInfos?.message ?? 'O Documento para esse veículo não é emitido pelo Tarvio no momento'}
        type={(extraInfos?.type ?? 'ALERT') as TipType}
        customIcon={(extraInfos?.customIcon ?? 'CRLV') as IconName}
      />
    </Box>
  );
};

const VehicleBuyCrlvCard = () =>
  useIsCrlvAvailableToBuy() ? (
    <Box mt="16px">
      <CrlvOffer isInCard />
    </Box>
  ) : null;
