import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { UserRecord } from '@/api/user/userRecord';
import { formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Box, colors, Icons, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

type VehicleRecentQueriesProps = {
  /** The newest vehicle is last. */
  vehicles?: UserRecord['lastSearchedVehicles'];
  plate: string;
  currentPlate: string;
  onChoose: (plate: string) => void;
};

/** The vehicles that the person looked up last. One press selects a vehicle. */
export const VehicleRecentQueries = ({ vehicles, plate, currentPlate, onChoose }: VehicleRecentQueriesProps) => {
  const [isOpen, setOpen] = useState(true);
  const recent = (vehicles ?? [])
    .filter(({ licensePlate }) => licensePlate !== currentPlate)
    .toReversed()
    .slice(0, MOST);
  if (recent.length === 0) return null;

  return (
    <Box mt="24px" p="16px" bg={colors.neutral_lightest} borderRadius={8}>
      <TouchArea aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.header}>
        <Typography weight={700}>Consultas recentes</Typography>
        <Icons icon={isOpen ? 'DirecaoCima' : 'DirecaoBaixo'} />
      </TouchArea>
      {isOpen && (
        <>
          <Typography type="body2" color="neutral_dark" mb="16px">
            Acesse rapidamente seus veículos clicando na placa.
          </Typography>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
            {recent.map(({ licensePlate, ...vehicle }) => (
              <TouchArea
                key={licensePlate}
                onPress={() => onChoose(licensePlate)}
                style={[styles.entry, licensePlate === plate.toUpperCase() && styles.chosen]}
              >
                <Typography weight={700}>{licensePlate}</Typography>
                <Typography type="caption" color="neutral_dark" numberOfLines={1}>
                  {formatModelAndBrand(vehicle)}
                </Typography>
              </TouchArea>
            ))}
          </ScrollView>
        </>
      )}
    </Box>
  );
};

const MOST = 3;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  list: { gap: 8 },
  entry: {
    minWidth: 120,
    minHeight: 56,
    justifyContent: 'center',
    padding: 12,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.neutral_white,
    backgroundColor: colors.neutral_white,
  },
  chosen: { borderColor: colors.brand_primary_darkest },
});
