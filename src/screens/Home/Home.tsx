import { type RouteProp, useRoute } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Loading } from '@/components/feedback/Loading';
import { TourScrollView } from '@/components/tour/TourScrollView';
import { Box, colors } from '@/design-system';
import type { TabParams } from '@/navigation/routes';
import { setShowVehicleConfirmation } from '@/store/onboarding/onboarding';
import { store } from '@/store/store';

import { HomeDebitsList } from './HomeDebitsList';
import { HomeHeader } from './HomeHeader';
import { HomeWithoutVehicle } from './HomeWithoutVehicle';

/** What Home shows, from top to bottom. Each card decides by itself whether it has something to say. */
const cards = [
  { name: '<HomeHeader />', component: HomeHeader },
  { name: '<HomeWithoutVehicle />', component: HomeWithoutVehicle },
  { name: '<HomeDebitsList />', component: HomeDebitsList },
];

/** Only the way here from a sign-up needs it. */
const HomeVehicleConfirmation = lazy(async () => ({
  default: (await import('./HomeVehicleConfirmation')).HomeVehicleConfirmation,
}));

export const Home = () => {
  const shouldConfirm = useVehicleConfirmation();
  return (
    <Suspense fallback={<Loading />}>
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
      {shouldConfirm && (
        <ErrorBoundary place="Erro ao confirmar o veículo na Home" fallback={() => null}>
          <HomeVehicleConfirmation />
        </ErrorBoundary>
      )}
    </Suspense>
  );
};

/** Whether the sign-up has handed over a plate. It counts for this opening of Home only. */
const useVehicleConfirmation = () => {
  const { params } = useRoute<RouteProp<TabParams, 'Home'>>();
  const [shouldConfirm] = useState(
    () =>
      !params?.skippedLicensePlate &&
      (store.getState().onboarding.showVehicleConfirmation || params?.shouldShowConfirmation === true),
  );
  useEffect(() => void store.dispatch(setShowVehicleConfirmation(false)), []);
  return shouldConfirm;
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutral_lightest } });
