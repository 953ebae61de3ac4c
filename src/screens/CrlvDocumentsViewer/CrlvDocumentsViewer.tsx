import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import { KeptCrlvCard } from '@/components/crlv/KeptCrlvCard';
import { Loading } from '@/components/feedback/Loading';
import { OptionPicker } from '@/components/forms/OptionPicker';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { useInvitation } from '@/components/referral/useInvitation';
import { Box, colors, SubpageHeader, Typography } from '@/design-system';
import { tellSeen } from '@/hooks/crlv/seenCrlvs';
import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useKeptCars } from '@/hooks/crlv/useKeptCars';
import { useParams } from '@/hooks/navigation/useParams';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { crlvEntries, type CrlvEntry } from './crlvEntries';
import { CrlvHelp } from './CrlvHelp';
import { SelectedCrlv } from './SelectedCrlv';
import { TryAgain } from './TryAgain';
import { VehicleFailure } from './VehicleStatus';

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
  const [isUpToDate, setUpToDate] = useState(false);
  const refetch = useEffectEvent(() => void crlvs.refetch().then(() => setUpToDate(true)));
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
        <KeptCrlvs />
        <TryAgain text="Não conseguimos carregar seus documentos." isTrying={crlvs.isLoading} onPress={crlvs.refetch} />
        <CrlvHelp />
      </>
    );
  }
  if (!crlvs.isSuccess || vehicle.isLoading) {
    return (
      <>
        <KeptCrlvs />
        <Loading label="Carregando seus documentos" />
      </>
    );
  }
  if (!selected) {
    return (
      <>
        {vehicle.isError ? (
          <VehicleFailure />
        ) : (
          <Typography align="center" my="48px">
            Você não possui nenhum documento.
          </Typography>
        )}
        <CrlvHelp />
      </>
    );
  }

  const choose = (key: unknown) => {
    sendEvent('ACIONOU_TOGGLE_DE_CRLV');
    select(entries.find((entry) => entry.key === key));
  };
  return (
    <>
      <OptionPicker
        label="Documento"
        options={entries.map(({ key, label }) => ({ value: key, label }))}
        selectedValue={selected.key}
        onValueChange={choose}
      />
      <SelectedCrlv entry={selected} isUpToDate={isUpToDate} />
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral_lightest },
  kept: { gap: 16 },
});
