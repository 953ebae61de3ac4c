/*
 * Lists the kept documents as cards, with a way to try the connection again and the roadside help
 * below them. CrlvOffline loads this code when it is needed and renders it for a list with at
 * least one car, so there is no empty state here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Car } from '@/api/auth/cars';
import { KeptCrlvCard } from '@/components/crlv/KeptCrlvCard';
import { RoadsideHelp } from '@/components/feedback/RoadsideHelp';
import { Box, Button, colors, Disclaimer, Typography } from '@/design-system';

/**
 * hasTried changes the button's label after a retry without success, so the person sees that the
 * press had an effect.
 */
type KeptDocumentsProps = { cars: Car[]; hasTried: boolean; onTryAgain: () => void };

/** The vehicle documents on the device. The person may have to show one without a connection. */
export const KeptDocuments = ({ cars, hasTried, onTryAgain }: KeptDocumentsProps) => {
  // The safe areas are added to the usual space of 24: a bottom inset of 34 gives a padding of 58,
  // which keeps the last item clear of the screen's edge.
  const insets = useSafeAreaInsets();
  return (
    <ScrollView style={styles.screen} bounces={false} contentContainerStyle={{ paddingBottom: insets.bottom + 24 }}>
      <Box bg={colors.neutral_white} px="16px" pb="24px" pt={insets.top + 24} mb="24px">
        <Typography type="subtitle1" role="heading" mb="16px">
          Oi, Motorista 👋
        </Typography>
        <Disclaimer
          color="INFO"
          iconName="ConexaoOff"
          text="Detectamos que você está sem internet, mas seus documentos estão disponíveis logo abaixo"
        />
      </Box>
      <Box px="16px" style={styles.list}>
        {cars.map((car) => (
          <KeptCrlvCard key={`${car.plate} ${car.year} ${car.status}`} car={car} sourceScreen="CrlvOffline" />
        ))}
        <Button
          outlined
          text={hasTried ? 'Ainda sem conexão. Tentar de novo' : 'Tentar de novo'}
          onPress={onTryAgain}
        />
        <RoadsideHelp />
      </Box>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutral_lightest },
  list: { gap: 16 },
});
