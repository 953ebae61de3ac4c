import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useEffect } from 'react';

import { useDrawersManager } from '@/components/drawers/drawersManager';
import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { Loading } from '@/components/feedback/Loading';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useUser } from '@/hooks/user/useUser';
import { useDidUpdate } from '@/hooks/vehicle/useDidUpdate';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { CardPlace, useHomePhase } from './CardPlace';
import { cards } from './cards';
import { HomeLayout } from './HomeLayout';
import { HomeOpenings } from './HomeOpenings';
import { HomeTop } from './HomeTop';
import { useHomeEntry } from './useHomeEntry';
import { useTellHome } from './useTellHome';

/** Only the way here from a sign-up needs it. */
const HomeVehicleConfirmation = lazy(async () => ({
  default: (await import('./HomeVehicleConfirmation')).HomeVehicleConfirmation,
}));

export const Home = () => {
  const entry = useHomeEntry();
  useTellHome(entry.cameFromOnboarding);
  useDrawersOverHome();
  return (
    <Suspense fallback={<Loading />}>
      <HomeTop>
        <HomeLayout>
          <HomeCards />
        </HomeLayout>
      </HomeTop>
      <HomeOpenings {...entry} />
      {entry.shouldConfirm && (
        <ErrorBoundary place="Erro ao confirmar o veículo na Home" fallback={() => null}>
          <HomeVehicleConfirmation useCase={entry.useCase} onConfirm={entry.confirm} />
        </ErrorBoundary>
      )}
    </Suspense>
  );
};

const HomeCards = () => {
  const phase = useHomePhase();
  return contents.map(({ name, content }) => (
    <CardPlace key={name} name={name} phase={phase}>
      {content}
    </CardPlace>
  ));
};

/** Nothing, until another vehicle or other data give the card another chance. */
const NewsAwaited = ({ retry }: { retry: () => void }) => {
  useDidUpdate(retry, [useUser().data.user, useVehicle().data, useDebits().data, useTarvioServices().data]);
  return null;
};

/** Lets what opens by itself open while Home is in sight. */
const useDrawersOverHome = () => {
  const isFocused = useIsFocused();
  const { setCurrentDrawerScreen } = useDrawersManager();
  useEffect(() => {
    if (!isFocused) return undefined;
    setCurrentDrawerScreen('Home');
    return () => setCurrentDrawerScreen('');
  }, [isFocused, setCurrentDrawerScreen]);
};

/** Made once: what a card shows isn't drawn anew where only its place changes, as with each change of tab. */
const contents = cards.map(({ name, component: Card }) => ({
  name,
  content: (
    <ErrorBoundary
      place={`Erro capturado pelo ErrorBoundary ao renderizar ${name}`}
      fallback={(retry) => <NewsAwaited retry={retry} />}
    >
      <Card />
    </ErrorBoundary>
  ),
}));
