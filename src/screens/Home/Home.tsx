import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useDeferredValue, useEffect } from 'react';

import { drawersManager } from '@/components/drawers/drawersManager';
import { Loading } from '@/components/feedback/Loading';
import { PieceBoundary } from '@/components/feedback/PieceBoundary';
import { useStandingOrder } from '@/components/layout/useStandingOrder';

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
        <PieceBoundary place="Erro ao confirmar o veículo na Home">
          {/* Home itself doesn't wait for its code. */}
          <Suspense>
            <HomeVehicleConfirmation useCase={entry.useCase} onConfirm={entry.confirm} />
          </Suspense>
        </PieceBoundary>
      )}
    </Suspense>
  );
};

const HomeCards = () => {
  const phase = useHomePhase();
  // What lies below the first sight is drawn in small steps, between which a press is answered.
  const drawn = useDeferredValue(contents, FIRST_SIGHT);
  // The licence can be pressed first: what is above it comes below where it takes longer.
  const { ordered, note } = useStandingOrder(drawn, '<DriverLicenseHomeV2 />');
  return ordered.map(({ name, content }) => (
    <CardPlace key={name} name={name} phase={phase} onStanding={note}>
      {content}
    </CardPlace>
  ));
};

/** Lets what opens by itself open while Home is in sight. */
const useDrawersOverHome = () => {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    drawersManager.setCurrentDrawerScreen('Home');
    return () => drawersManager.setCurrentDrawerScreen('');
  }, [isFocused]);
};

/** Made once: what a card shows isn't drawn anew where only its place changes, as with each change of tab. */
const contents = cards.map(({ name, component: Card }) => ({
  name,
  content: (
    <PieceBoundary place={`Erro capturado pelo ErrorBoundary ao renderizar ${name}`}>
      <Card />
    </PieceBoundary>
  ),
}));

const FIRST_SIGHT = contents.slice(0, 6);
