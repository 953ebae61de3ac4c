import { StyleSheet } from 'react-native';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { TourScrollView } from '@/components/tour/TourScrollView';
import { Box, colors } from '@/design-system';

import { HomeDebitsList } from './HomeDebitsList';
import { HomeHeader } from './HomeHeader';
import { HomeWithoutVehicle } from './HomeWithoutVehicle';

/** What Home shows, from top to bottom. Each card decides by itself whether it has something to say. */
const cards = [
  { name: '<HomeHeader />', component: HomeHeader },
  { name: '<HomeWithoutVehicle />', component: HomeWithoutVehicle },
  { name: '<HomeDebitsList />', component: HomeDebitsList },
];

export const Home = () => (
  <TourScrollView style={styles.screen}>
    <Box position="absolute" top={0} left={0} right={0} h={375} bg={colors.brand_primary_darkest} />
    <Box px="20px" pb="40px">
      {cards.map(({ name, component: Card }) => (
        <ErrorBoundary
          key={name}
          place={`Erro capturado pelo ErrorBoundary ao renderizar ${name}`}
          fallback={() => null}
        >
          <Card />
        </ErrorBoundary>
      ))}
    </Box>
  </TourScrollView>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutral_lightest } });
