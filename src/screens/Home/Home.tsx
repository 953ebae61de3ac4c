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

/** Only needed after a sign-up. */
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
          {/* Home itself doesn't wait for this code. */}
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
  // The cards below the visible part are drawn in small steps. Between them, the app can react to a press.
  const drawn = useDeferredValue(contents, FIRST_SIGHT);
  // The licence's card can be pressed first. If cards above it load later, they go below it.
  const { ordered, note } = useStandingOrder(drawn, '<DriverLicenseHomeV2 />');
  return ordered.map(({ name, content }) => (
    <CardPlace key={name} name={name} phase={phase} onStanding={note}>
      {content}
    </CardPlace>
  ));
};

/** While Home is visible, drawers may open by themselves. */
const useDrawersOverHome = () => {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    drawersManager.setCurrentDrawerScreen('Home');
    return () => drawersManager.setCurrentDrawerScreen('');
  }, [isFocused]);
};

/**
 * Created only once. So a card's content isn't drawn again if only its place changes, for example at each change of tab.
 */
const contents = cards.map(({ name, component: Card }) => ({
  name,
  content: (
    <PieceBoundary place={`Erro capturado pelo ErrorBoundary ao renderizar ${name}`}>
      <Card />
    </PieceBoundary>
  ),
}));

const FIRST_SIGHT = contents.slice(0, 6);
