import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useState } from 'react';

import { useDrawersManager } from '@/components/drawers/drawersManager';
import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Loading } from '@/components/feedback/Loading';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useUser } from '@/hooks/user/useUser';
import { useDidUpdate } from '@/hooks/vehicle/useDidUpdate';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { TabParams } from '@/navigation/routes';
import { setShowVehicleConfirmation } from '@/store/onboarding/onboarding';
import { store } from '@/store/store';

import { cards } from './cards';
import { HomeDrawers } from './HomeDrawers';
import { HomeLayout } from './HomeLayout';

/** Only the way here from a sign-up needs it. */
const HomeVehicleConfirmation = lazy(async () => ({
  default: (await import('./HomeVehicleConfirmation')).HomeVehicleConfirmation,
}));

export const Home = () => {
  const shouldConfirm = useVehicleConfirmation();
  useDrawersOverHome();
  return (
    <Suspense fallback={<Loading />}>
      <HomeLayout>
        {cards.map(({ name, component: Card }) => (
          <ErrorBoundary
            key={name}
            place={`Erro capturado pelo ErrorBoundary ao renderizar ${name}`}
            fallback={(retry) => <NewsAwaited retry={retry} />}
          >
            <Card />
          </ErrorBoundary>
        ))}
      </HomeLayout>
      <HomeDrawers hasConfirmed={false} />
      {shouldConfirm && (
        <ErrorBoundary place="Erro ao confirmar o veículo na Home" fallback={() => null}>
          <HomeVehicleConfirmation />
        </ErrorBoundary>
      )}
    </Suspense>
  );
};

/** Nothing, until another vehicle or other data give the card another chance. */
const NewsAwaited = ({ retry }: { retry: () => void }) => {
  useDidUpdate(retry, [useUser().data.user, useVehicle().data, useDebits().data, useTarvioServices().data]);
  return null;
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

/** Lets the app-wide drawers that wait for Home open while it is in sight. */
const useDrawersOverHome = () => {
  const isFocused = useIsFocused();
  const { setCurrentDrawerScreen } = useDrawersManager();
  useEffect(() => {
    if (!isFocused) return undefined;
    setCurrentDrawerScreen('Home');
    return () => setCurrentDrawerScreen('');
  }, [isFocused, setCurrentDrawerScreen]);
};
