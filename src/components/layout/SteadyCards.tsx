import { useIsFocused, useRoute } from '@react-navigation/native';
import { useIsFetching } from '@tanstack/react-query';
import { type ReactNode, type RefObject, startTransition, use, useCallback, useEffect, useRef, useState } from 'react';
import { AppState, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { queryClient } from '@/api/queryClient';
import { colors } from '@/design-system';
import { measure, type Measured } from '@/design-system/measure';
import { getMMKVInstance } from '@/platform/fastStore';

import { PieceBoundary } from '../feedback/PieceBoundary';
import { LoadingShimmer, ROW_HEIGHT } from '../loaders/LoadingShimmer';
import { HandlingContext, ScrollerContext } from '../tour/TourScrollView';
import { Room } from './Room';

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
  const phase = usePhase();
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
      <Place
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

type PlaceProps = {
  card: SteadyCard;
  failure: string;
  phase: Phase;
  /** The room that each card takes up. */
  heights: RefObject<Map<SteadyCard, number>>;
  letIn: (card: SteadyCard, place: Measured) => Promise<void>;
  /** Whether a card may take up only this height from now on: nothing that the person sees or aims at moves. */
  mayShrink: (card: SteadyCard, place: Measured, height: number) => Promise<boolean>;
};

const Place = ({ card, failure, phase: { isAppearing, isAwaited }, heights, letIn, mayShrink }: PlaceProps) => {
  const { name, content, isFixed } = card;
  const key = `ROOM ${useRoute().name} ${name}`;
  const place: Measured = useRef(null);
  const [room, setRoom] = useState(() => getMMKVInstance().getNumber(key) ?? 0);
  const [height, setHeight] = useState(UNKNOWN);
  /** The height of a fixed card that came late. */
  const [held, setHeld] = useState(0);
  const isShut = height === 0 && !room && !isAppearing;

  // If the card turns out to need less room, the rest stays free while the person sees what is below it.
  if (isAwaited && height > room) setRoom(height);
  if (!isAwaited && room && (isAppearing || height >= room)) setRoom(0);
  const hasSpareRoom = !isAwaited && room > 0;
  useEffect(() => {
    if (hasSpareRoom) void mayShrink(card, place, height).then((may) => may && setRoom(0));
  }, [hasSpareRoom, mayShrink, card, height]);

  useEffect(() => {
    if (isAwaited || height === UNKNOWN) return;
    const taken = height || held;
    // After a failure, a card without content may only not know what it has.
    if (taken || !hasFailed()) getMMKVInstance().set(key, taken);
  }, [key, isAwaited, height, held]);

  useEffect(() => void heights.current.set(card, Math.max(room, height)), [heights, card, room, height]);

  const measureContent = async ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A covered page has no size.
    if (!layout.width) return;
    if (isShut && layout.height) {
      if (isFixed) return setHeld(layout.height);
      // Another card may come at the same moment, and mustn't push this one away.
      heights.current.set(card, layout.height);
      await letIn(card, place);
    }
    setHeight(layout.height);
  };

  return (
    <Room ref={place} height={room} isMoving={!isAppearing} style={isShut && styles.shut}>
      {room > 0 && height <= 0 && isAwaited && (
        <View style={styles.awaited}>
          <LoadingShimmer rows={Math.floor((room - MARGIN - 2 * PADDING) / ROW_HEIGHT)} />
        </View>
      )}
      <View onLayout={measureContent} style={isShut && held > 0 && styles.held}>
        <PieceBoundary place={`${failure} ${name}`}>{content}</PieceBoundary>
      </View>
    </Room>
  );
};

/** The card hasn't been measured yet. */
const UNKNOWN = -1;

type Phase = {
  /** The page has just appeared or is covered, so its cards may still move. */
  isAppearing: boolean;
  /** The page's first data haven't loaded yet. */
  isAwaited: boolean;
};

/** Nobody presses anything sooner after a page has appeared. */
const GLANCE = 300;
/** An answer may start the next request, and its content still has to be drawn. */
const NEXT_QUESTION = 500;
/** Three seconds after a first failure, Home asks for the orders again. They should still find their place. */
const NEXT_TRY = 4000;

const hasFailed = () =>
  queryClient
    .getQueryCache()
    .getAll()
    .some(({ state }) => state.status === 'error');

/** Other cards offer another try themselves. Whoever presses that needn't see the room that the failure took. */
const areOrdersAskedAgain = () => {
  const orders = queryClient.getQueryState(['orders']);
  return orders?.status === 'error' && orders.errorUpdateCount === 1;
};

const usePhase = (): Phase => {
  const handlingRef = use(HandlingContext);
  const isSeen = useIsSeen();
  const isBusy = useIsFetching() > 0;
  const [isAppearing, setAppearing] = useState(true);
  const [isAwaited, setAwaited] = useState(true);

  useEffect(() => {
    const turn = () => setAppearing(!isSeen);
    // The page stays in sight until the next one is drawn, and a press on another tab must not wait for this.
    const timer = setTimeout(isSeen ? turn : () => startTransition(turn), GLANCE);
    if (isSeen) handlingRef.current = { ...handlingRef.current, isTouched: false };
    return () => {
      clearTimeout(timer);
      // Whoever comes back at once sees the page appear, too.
      if (!isSeen) setAppearing(true);
    };
  }, [isSeen, handlingRef]);

  useEffect(() => {
    if (isBusy) return undefined;
    const timer = setTimeout(() => setAwaited(false), areOrdersAskedAgain() ? NEXT_TRY : NEXT_QUESTION);
    return () => clearTimeout(timer);
  }, [isBusy]);

  return { isAppearing, isAwaited };
};

/** The page appears whenever the person comes to it. From another app, whoever had scrolled comes back to the same place. */
const useIsSeen = () => {
  const handling = use(HandlingContext);
  const isFocused = useIsFocused();
  const [isInFront, setInFront] = useState(true);
  useEffect(() => {
    // An iPhone is "inactive" below one of its own dialogs, and the page is in sight.
    const look = (state: string) =>
      state !== 'inactive' && setInFront(state === 'active' || handling.current.isScrolled);
    const subscription = AppState.addEventListener('change', look);
    return () => subscription.remove();
  }, [handling]);
  return isFocused && isInFront;
};

const FIRST_SIGHT = 6;

/**
 * Draws the cards below the visible part one by one. Between them, the app can react to a press. `useDeferredValue` would
 * draw them all together, and start again with each answer. On a slow phone, the page then stayed empty for seconds.
 */
const useDrawnInSteps = (all: number) => {
  const [count, setCount] = useState(FIRST_SIGHT);
  useEffect(() => {
    if (count >= all) return undefined;
    const timer = setTimeout(() => setCount(count + 1));
    return () => clearTimeout(timer);
  }, [count, all]);
  return count;
};

/** Most cards end with this margin, and have this padding. */
const MARGIN = 24;
const PADDING = 16;

const styles = StyleSheet.create({
  shut: { height: 0, overflow: 'hidden' },
  held: { display: 'none' },
  awaited: {
    position: 'absolute',
    top: 0,
    bottom: MARGIN,
    left: 0,
    right: 0,
    padding: PADDING,
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.neutral_white,
  },
});
