import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import { KeptCrlvCard } from '@/components/crlv/KeptCrlvCard';
import { Loading } from '@/components/feedback/Loading';
import { OptionPicker } from '@/components/forms/OptionPicker';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { useInvitation } from '@/components/referral/useInvitation';
import { Box, colors, SubpageHeader, Typography } from '@/design-system';
import { tellSeen } from '@/hooks/crlv/seenCrlvs';
import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useKeptCars } from '@/hooks/crlv/useKeptCars';
import { useParams } from '@/hooks/navigation/useParams';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { crlvEntries, type CrlvEntry, isReplaced } from './crlvEntries';
import { PdfCrlv } from './PdfCrlv';
import { TryAgain } from './TryAgain';
import { UpdateCrlv, VehicleStatus } from './VehicleStatus';

/** The person's digital vehicle documents. It also offers the current vehicle's document, if that can be issued. */
export const CrlvDocumentsViewer = () => {
  const insets = useSafeAreaInsets();
  const { leave, drawer } = useInvitation('CRLV');
  const [hasSeenValid, setSeenValid] = useState(false);

  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <SubpageHeader
        title="CRLV Digital"
        leftIcon="Fechar"
        onLeftIconPress={() => leave(hasSeenValid)}
        ml="0px"
        pb="8px"
      />
      <ScrollView style={styles.page} contentContainerStyle={{ padding: 24, paddingBottom: insets.bottom + 24 }}>
        <KnowledgePill screen="CRLV" component="TOP" mb="16px" />
        <CrlvContent onSeeValid={() => setSeenValid(true)} />
        <Help />
      </ScrollView>
      {drawer}
    </Box>
  );
};

const CrlvContent = ({ onSeeValid }: { onSeeValid: () => void }) => {
  const crlvs = useCrlvs();
  const vehicle = useVehicle();
  const { licensePlate } = vehicle.data;
  const { selectedCrlvLicensePlate: wantedPlate } = useParams<'CrlvDocumentsViewer'>();
  const entries = crlvEntries(crlvs.data, licensePlate, wantedPlate);
  const [selected, select] = useSelection(entries, wantedPlate ?? licensePlate);

  // An order may have created a document since the last request.
  const refetch = useEffectEvent(() => void crlvs.refetch());
  useEffect(() => refetch(), []);

  const valid = selected?.crlv?.status === 'UP_TO_DATE' ? selected.crlv : undefined;
  const validKey = valid && selected?.key;
  const tellValid = useEffectEvent(() => {
    if (valid) tellSeen(valid);
    onSeeValid();
  });
  useEffect(() => {
    if (validKey) tellValid();
  }, [validKey]);

  if (crlvs.isError) {
    return (
      <>
        <TryAgain text="Não conseguimos carregar seus documentos." onPress={crlvs.refetch} />
        <KeptCrlvs />
      </>
    );
  }
  if (!crlvs.isSuccess || vehicle.isLoading) {
    return (
      <>
        <Loading label="Carregando seus documentos" />
        <KeptCrlvs />
      </>
    );
  }
  const vehicleFailure = vehicle.isError && (
    <TryAgain text="Não conseguimos carregar seu veículo." onPress={() => void vehicle.refetch()} />
  );
  if (entries.length === 0 && vehicleFailure) return vehicleFailure;
  if (entries.length === 0) {
    return (
      <Typography align="center" my="48px">
        Você não possui nenhum documento.
      </Typography>
    );
  }

  const choose = (key: unknown) => {
    sendEvent('ACIONOU_TOGGLE_DE_CRLV');
    select(entries.find((entry) => entry.key === key));
  };
  const isCurrent = selected?.plate === licensePlate;
  const hasDocument = selected?.crlv && selected.crlv.status !== 'PROCESSING';
  const isOutdated = selected?.crlv?.status === 'HAS_OVERDUE' && !isReplaced(selected.crlv, crlvs.data);
  return (
    <>
      <OptionPicker
        label="Documento"
        options={entries.map(({ key, label }) => ({ value: key, label }))}
        selectedValue={selected?.key}
        onValueChange={choose}
      />
      {isCurrent && <VehicleStatus crlv={selected.crlv} />}
      {hasDocument && <PdfCrlv key={selected.key} crlv={selected.crlv!} isCurrent={isCurrent} />}
      {hasDocument && isCurrent && <UpdateCrlv />}
      {vehicleFailure}
      {isOutdated && !isCurrent && !vehicleFailure && (
        <Typography type="caption" align="center" mt="24px">
          Para atualizar este documento, você precisa alterar a placa cadastrada na aba de “Veículos” para a placa deste
          veículo.
        </Typography>
      )}
    </>
  );
};

/** The documents that can be shown even after a failure. */
const KeptCrlvs = () => {
  const cars = useKeptCars();
  if (!cars?.length) return null;
  return (
    <Box style={styles.kept}>
      <Typography>Estes estão guardados neste aparelho:</Typography>
      {cars.map((car) => (
        <KeptCrlvCard key={`${car.plate} ${car.year} ${car.status}`} car={car} sourceScreen="CRLV" />
      ))}
    </Box>
  );
};

/**
 * The selection stores the plate and year of a document, or only the plate of a vehicle without one. Everything else comes
 * from the current data.
 */
const useSelection = (entries: CrlvEntry[], firstPlate: string) => {
  const [chosen, choose] = useState<Pick<CrlvEntry, 'key' | 'plate'>>();
  const selected =
    entries.find(({ key }) => key === chosen?.key) ??
    entries.find(({ plate }) => plate === (chosen?.plate ?? firstPlate)) ??
    entries[0];
  return [selected, choose] as const;
};

const Help = () => (
  <Box mt="32px" p="16px" borderRadius="8px" bg={colors.neutral_white}>
    <Typography weight={700} color="neutral_dark" align="center" mb="16px">
      Dúvidas?
    </Typography>
    <WhatsappButton
      contained
      text="Tarvio, estou com dúvidas sobre o CRLV Digital que foi emitido pelo app. Pode me ajudar?"
      amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
      sourceScreen="CRLV"
      remoteConfigKey="orderUrl"
    />
  </Box>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral_lightest },
  kept: { gap: 16 },
});
