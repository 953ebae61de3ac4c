import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { normalizeVehicleColorOrFuel } from '@/api/vehicle/vehicleFormat';
import { CrlvBuyCard } from '@/components/crlv/CrlvBuyCard';
import { CrlvsCard } from '@/components/crlv/CrlvsCard';
import { FipeSection } from '@/components/fipe/FipeSection';
import { InProgressServiceSection } from '@/components/insurance/InProgressServiceSection';
import { MaybeMeuSeguroCard } from '@/components/insurance/MaybeMeuSeguroCard';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { type SteadyCard, SteadyCards } from '@/components/layout/SteadyCards';
import { AdoptionServiceSection } from '@/components/services/AdoptionServiceSection';
import { TourScrollView } from '@/components/tour/TourScrollView';
import { Box, colors, Row, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useUser } from '@/hooks/user/useUser';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { VehicleErrorComponent } from './VehicleErrorComponent';
import { VehicleTopContainer } from './VehicleTopContainer';
import { VehicleWithoutVehicle } from './VehicleWithoutVehicle';

/** The app's data about the current vehicle. */
export const Vehicle = () => {
  const { error } = useFetchVehicleMutation();
  const { isLoading, hasVehicle } = useUser();
  useEffect(() => sendEventAndBraze('VISUALIZOU_ABA_DE_VEICULO'), []);

  if (error) return <VehicleErrorComponent />;
  if (!isLoading && !hasVehicle) return <VehicleWithoutVehicle source="Tela de Veículo" />;
  return (
    <TourScrollView style={styles.page}>
      <VehicleTopContainer />
      <KnowledgePill screen="VEHICLE" component="TOP" px="20px" pt="24px" />
      <Box px="20px" pt="24px">
        <SteadyCards cards={cards} failure="Erro na aba de veículo ao renderizar" />
      </Box>
    </TourScrollView>
  );
};

const Registration = () => {
  const { renavam, color, power, modelYear, manufacturerYear, fuel } = useVehicle().data;
  return (
    <Box mb="40px" borderWidth={0.5} borderColor={colors.neutral_medium} borderRadius="8px" style={styles.grid}>
      <InfoCell category="Renavam" value={renavam} width="100%" />
      <Row flexWrap="wrap">
        <InfoCell category="Cor" value={color && normalizeVehicleColorOrFuel(color)} />
        <InfoCell category="Potência" value={power} />
      </Row>
      <Row flexWrap="wrap">
        <InfoCell category="Ano do modelo" value={modelYear} />
        <InfoCell category="Ano de fabricação" value={manufacturerYear} />
      </Row>
      <InfoCell category="Combustível" value={fuel && normalizeVehicleColorOrFuel(fuel)} width="100%" />
    </Box>
  );
};

type InfoCellProps = { category: string; value: string | number; width?: `${number}%` };

const InfoCell = ({ category, value, width = '50%' }: InfoCellProps) => {
  const { isLoading } = useVehicle();
  return (
    <Box
      accessible
      w={useHasLittleRoom() ? '100%' : width}
      p="16px"
      bg={colors.neutral_white}
      borderWidth={0.5}
      borderColor={colors.neutral_medium}
    >
      <Typography type="caption" color="neutral_dark">
        {category}
      </Typography>
      {/* While the vehicle is being fetched, a dash would say that there is none. */}
      <Typography>{value || (isLoading ? ' ' : '-')}</Typography>
    </Box>
  );
};

/** The cards from top to bottom. Each one ends with its own margin. */
const cards: SteadyCard[] = [
  { name: 'FipeSection', content: <FipeSection /> },
  { name: 'CrlvsCard', content: <CrlvsCard /> },
  { name: 'KnowledgePill', content: <KnowledgePill screen="VEHICLE" component="CARD_OF_VEHICLE" mb="24px" /> },
  { name: 'CrlvBuyCard', content: <CrlvBuyCard /> },
  { name: 'MeuSeguroSuhaiCard', content: <MaybeMeuSeguroCard /> },
  { name: 'AdoptionServiceSection', content: <AdoptionServiceSection sourceScreen="Vehicle" /> },
  { name: 'InProgressServiceSection', content: <InProgressServiceSection sourceScreen="Vehicle" /> },
  { name: 'Registration', content: <Registration /> },
];

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral_lightest },
  grid: { overflow: 'hidden' },
});
