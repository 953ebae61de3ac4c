/*
 * Puts the page together for the chosen entry, from the state of the current vehicle, its face
 * check and a possible newer document. Notices about buying are for the current vehicle; a
 * document of another plate gets a hint to change the vehicle instead.
 */
import { Loading } from '@/components/feedback/Loading';
import { Typography } from '@/design-system';
import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { type CrlvEntry, isReplaced } from './crlvEntries';
import { CrlvHelp } from './CrlvHelp';
import { PdfCrlv } from './PdfCrlv';
import { useCheckAbove } from './useCheckAbove';
import { useNewerCrlv } from './useNewerCrlv';
import { UpdateCrlv, VehicleFailure, VehicleStatus } from './VehicleStatus';

type SelectedCrlvProps = {
  entry: CrlvEntry;
  /** False while a newer list of documents is on its way. */
  isUpToDate: boolean;
};

/** The chosen document, or what there is to say about a vehicle without one. */
export const SelectedCrlv = ({ entry: { key, plate, crlv }, isUpToDate }: SelectedCrlvProps) => {
  const crlvs = useCrlvs();
  const vehicle = useVehicle();
  // With a document, the check holds the page back just where the device already knows of one.
  const check = useCheckAbove(Boolean(crlv));
  const newer = useNewerCrlv();
  const isCurrent = plate === vehicle.data.licensePlate;
  if (isCurrent && check.isLoading) return <Loading label="Verificando o documento do veículo" />;

  // A document in process has no page to show yet. VehicleStatus still receives it and says so.
  const hasDocument = crlv && crlv.status !== 'PROCESSING';
  // An overdue 2023 document isn't outdated if the same plate has one of 2024.
  const isOutdated = crlv?.status === 'HAS_OVERDUE' && !isReplaced(crlv, crlvs.data);
  return (
    <>
      {isCurrent && <VehicleStatus crlv={crlv} check={check.result} />}
      {hasDocument && <PdfCrlv key={key} crlv={crlv} isCurrent={isCurrent} />}
      {hasDocument && isCurrent && <UpdateCrlv />}
      {vehicle.isError && <VehicleFailure />}
      {isOutdated && !isCurrent && !vehicle.isError && (
        <Typography type="caption" align="center" mt="24px">
          Para atualizar este documento, você precisa alterar a placa cadastrada na aba de “Veículos” para a placa deste
          veículo.
        </Typography>
      )}
      {isUpToDate && !(isCurrent && newer.isLoading) && <CrlvHelp />}
    </>
  );
};
