/*
 * Turns the state of the current vehicle's document into a message, a purchase button or nothing.
 * VehicleStatus speaks where no finished document exists, and UpdateCrlv speaks below one that
 * does, so the two share useNewerCrlv without saying the same thing twice. In both, the order of
 * the returns decides which message wins.
 */
import type { CrlvRecord } from '@/api/crlv/crlvClient';
import { CrlvPermissionFallback } from '@/components/crlv/CrlvPermissionFallback';
import { Loading } from '@/components/feedback/Loading';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, colors, Typography } from '@/design-system';
import { useBuyCrlv } from '@/hooks/crlv/useBuyCrlv';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';

import { TryAgain } from './TryAgain';
import { useNewerCrlv } from './useNewerCrlv';

type VehicleStatusProps = {
  crlv?: CrlvRecord;
  /** The result of the owner's face check. */
  check?: string;
};

/**
 * Replaces the current vehicle's missing document. It says that the document is being issued, is for sale, or isn't
 * available.
 */
export const VehicleStatus = ({ crlv, check }: VehicleStatusProps) => {
  const { licensePlate } = useVehicle().data;
  const newer = useNewerCrlv();
  const { buy, isLoading } = useBuyCrlv();
  // Worked out up front because it calls hooks, which can't wait until after the returns below.
  const refusal = useRefusal();

  // An open face check comes before all else, even where a document exists: the fallback then
  // stands above it.
  if (check) return <CrlvPermissionFallback status={check} bg={colors.transparent} />;
  // Both this and the next case look at the order just where there is no document. With one,
  // UpdateCrlv tells about the order below it. The unpaid case comes first, or an order that still
  // waits for payment could be shown as in process.
  if (!crlv && newer.isUnpaid) {
    return <CrlvInfo title="CRLV Digital" image="img/fallback-crlv2.png" description={UNPAID} />;
  }
  if (crlv?.status === 'PROCESSING' || (!crlv && newer.isOrdered)) {
    return (
      <CrlvInfo
        title="CRLV em processamento"
        image="img/fallback-crlv2.png"
        description="Seu CRLV digital ficará aqui quando estiver pronto"
      />
    );
  }
  if (crlv) return null;
  // Failure and loading have to come before the offer is read. Otherwise an answer that isn't
  // there yet could show as a refusal.
  if (newer.isError) return <TryAgain text={UNKNOWN} onPress={newer.refetch} />;
  if (newer.isLoading) return <Loading label="Verificando o documento do veículo" />;
  // If the list has no document of this plate, the check of the years passes on an empty list, so
  // isOffered comes down to canBeIssued.
  if (!newer.isOffered) return <CrlvInfo title="CRLV Digital" image="img/fallback-crlv3.png" description={refusal} />;
  return (
    <CrlvInfo
      title="CRLV Digital"
      image="img/fallback-crlv1.png"
      description={`O veículo de placa ${licensePlate} ainda não possui CRLV aqui no app. O documento disponível para essa placa é do ano de ${newer.lastLicensePaid}`}
    >
      <Button outlined w="80%" text="Comprar CRLV" isLoading={isLoading} onPress={buy} />
    </CrlvInfo>
  );
};

/** Shown below a document of the current vehicle, if there is a newer one. */
export const UpdateCrlv = () => {
  const newer = useNewerCrlv();
  const { buy, isLoading } = useBuyCrlv();
  // An order hides the purchase button, so that the person isn't offered the same document again
  // while it is on its way.
  if (newer.isOrdered) {
    return (
      <Typography align="center" mt="24px">
        {newer.isUnpaid ? UNPAID : 'Seu novo CRLV digital ficará aqui quando estiver pronto'}
      </Typography>
    );
  }
  if (newer.isError) return <TryAgain text={UNKNOWN} onPress={newer.refetch} />;
  if (newer.isLoading) return <Loading label="Verificando se há um documento mais novo" />;
  return newer.isOffered ? (
    <Button outlined text="Atualizar documento" isLoading={isLoading} onPress={buy} mt="24px" />
  ) : null;
};

export const VehicleFailure = () => {
  const { refetch } = useVehicle();
  return <TryAgain text="Não conseguimos carregar seu veículo." onPress={() => void refetch()} />;
};

const UNPAID = 'O pedido do seu CRLV digital está aguardando o pagamento';

const UNKNOWN = 'Não conseguimos verificar se há um documento novo para este veículo.';

/** The reason why the person can't buy a document. */
const useRefusal = () => {
  const { uf } = useVehicle().data;
  const { data: blocks } = useVehicleBlocks();
  // The first match wins: a vehicle from SC that also has blocks gets the message about its state.
  // The last text covers what neither reason explains.
  if (uf === 'SC') return 'Infelizmente não emitimos mais o CRLV para o Estado em que o veículo está registrado';
  if (blocks.length > 0) return 'Não é possível realizar a emissão do CRLV Digital. O veículo possui bloqueios';
  return 'Infelizmente a emissão do CRLV digital no Tarvio está indisponível para esse veículo.';
};

type CrlvInfoProps = { title: string; image: string; description: string; children?: React.ReactNode };

const CrlvInfo = ({ title, image, description, children }: CrlvInfoProps) => (
  <Box alignItems="center" py="24px">
    <Typography weight={700} role="heading" mb="24px">
      {title}
    </Typography>
    <RemotePicture path={image} width={121} height={138} />
    <Typography align="center" width="80%" my="24px">
      {description}
    </Typography>
    {children}
  </Box>
);
