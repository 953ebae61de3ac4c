import { type ReactNode, use, useCallback, useRef, useState } from 'react';

import { measure, type Measured } from '@/design-system/measure';

import { HandlingContext, ScrollerContext } from '../tour/TourScrollView';
import { CardPlace } from './CardPlace';
import { useDrawnInSteps } from './useDrawnInSteps';
import { usePagePhase } from './usePagePhase';

export type SteadyCard = {
  /** Also names the card in the error report if it fails. */
  name: string;
  content: ReactNode;
  /** The card only looks right in its own place. If it comes late, it waits until the page appears again. */
  isFixed?: boolean;
};

/**
 * The cards of a page, from top to bottom. Some learn late whether they show, but nothing that the person sees may move. So
 * a card has its own place only if it is there when the page appears, or if it kept its room from last time. If it comes
 * later, it goes to the first place below what the person sees, until the page appears again.
 *
 * Room that proves needless closes softly once the first data have loaded. Then the page stands still, and from the
 * person's first touch on it always does.
 *
 * They must be in a `TourScrollView`, and always be the same array. `failure` begins the error report of a card that fails.
 */
export const SteadyCards = ({ cards, failure }: { cards: SteadyCard[]; failure: string }) => {
  const page = use(ScrollerContext) as Measured;
  const handling = use(HandlingContext);
  const phase = usePagePhase();
  const count = useDrawnInSteps(cards.length);
  const heights = useRef(new Map<SteadyCard, number>());
  const [ordered, setOrdered] = useState(cards);
  if (phase.isAppearing && ordered !== cards) setOrdered(cards);

  const letIn = useCallback(
    async (late: SteadyCard, place: Measured) => {
      const seen = await measureSeen(place, page);
      setOrdered((current) => moveOutOfSight(current, late, seen, heights.current));
    },
    [page],
  );

  const mayShrink = useCallback(
    async (card: SteadyCard, place: Measured, height: number) => {
      if (!handling.current.isTouched) return true;
      const [room = 0, ...below] = cards.slice(cards.indexOf(card)).map((one) => heights.current.get(one));
      // A page that became too short would scroll back by itself.
      const left = below.reduce<number>((sum, one = 0) => sum + one, height);
      return (await measureSeen(place, page)) <= Math.min(room, left);
    },
    [cards, page, handling],
  );

  return ordered
    .filter((card) => cards.indexOf(card) < count)
    .map((card) => (
      <CardPlace
        key={card.name}
        card={card}
        failure={failure}
        phase={phase}
        heights={heights}
        letIn={letIn}
        mayShrink={mayShrink}
      />
    ));
};

/** How much of the visible part of the page there is from the top of a place on. */
const measureSeen = async (place: Measured, page: Measured) => {
  const [{ y: top }, { y, height }] = await Promise.all([measure(place), measure(page)]);
  return y + height - top;
};

/** Moves a card below those that fill the visible part of the page, which is `seen` high from the card's place on. */
const moveOutOfSight = (cards: SteadyCard[], late: SteadyCard, seen: number, heights: Map<SteadyCard, number>) => {
  const others = cards.filter((card) => card !== late);
  let place = cards.indexOf(late);
  for (let next = place, left = seen; left > 0 && next < others.length; next += 1) {
    const height = heights.get(others[next]!) ?? 0;
    left -= height;
    if (height > 0) place = next + 1;
  }
  return [...others.slice(0, place), late, ...others.slice(place)];
};
