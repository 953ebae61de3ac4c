import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useState } from 'react';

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
  const drawn = useDrawnInSteps();
  // The vehicle's card can be pressed before its debits are there. If cards above it load later, they go below it.
  const { ordered, note } = useStandingOrder(contents, '<HomeVehicleSituation />');
  return ordered
    .filter((card) => drawn.includes(card))
    .map(({ name, content }) => (
      <CardPlace key={name} name={name} phase={phase} onStanding={note}>
        {content}
      </CardPlace>
    ));
};

/**
 * Draws the cards below the visible part one by one. Between them, the app can react to a press. `useDeferredValue` would
 * draw them all together, and start again with each answer. On a slow phone, the page then stayed empty for seconds.
 */
const useDrawnInSteps = () => {
  const [count, setCount] = useState(FIRST_SIGHT);
  useEffect(() => {
    if (count >= contents.length) return undefined;
    const timer = setTimeout(() => setCount(count + 1));
    return () => clearTimeout(timer);
  }, [count]);
  return contents.slice(0, count);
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

const FIRST_SIGHT = 6;
