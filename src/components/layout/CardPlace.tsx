import { useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { queryClient } from '@/api/queryClient';
import { colors } from '@/design-system';
import type { Measured } from '@/design-system/measure';
import { getMMKVInstance } from '@/platform/fastStore';

import { PieceBoundary } from '../feedback/PieceBoundary';
import { LoadingShimmer, ROW_HEIGHT } from '../loaders/LoadingShimmer';
import { Room } from './Room';
import type { SteadyCard } from './SteadyCards';
import type { PagePhase } from './usePagePhase';

type CardPlaceProps = {
  card: SteadyCard;
  failure: string;
  phase: PagePhase;
  /** The room that each card takes up. */
  heights: RefObject<Map<SteadyCard, number>>;
  letIn: (card: SteadyCard, place: Measured) => Promise<void>;
  /** Whether a card may take up only this height from now on: nothing that the person sees or aims at moves. */
  mayShrink: (card: SteadyCard, place: Measured, height: number) => Promise<boolean>;
};

/** Keeps the room that its card had last time, until it knows how much the card needs now. */
export const CardPlace = ({
  card,
  failure,
  phase: { isAppearing, isAwaited },
  heights,
  letIn,
  mayShrink,
}: CardPlaceProps) => {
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

const hasFailed = () =>
  queryClient
    .getQueryCache()
    .getAll()
    .some(({ state }) => state.status === 'error');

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
