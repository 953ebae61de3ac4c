import { useIsFocused } from '@react-navigation/native';
import { useIsFetching } from '@tanstack/react-query';
import { type ComponentRef, type ReactNode, startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { Dimensions, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { UnansweredContext } from '@/components/layout/Unanswered';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { colors } from '@/design-system';
import { useDebits } from '@/hooks/debits/useDebits';
import { getMMKVInstance } from '@/platform/fastStore';

type CardPlaceProps = {
  name: string;
  phase: HomePhase;
  /** Called with whether the card takes up room. */
  onStanding?: (name: string, isStanding: boolean) => void;
  children: ReactNode;
};

/**
 * Keeps the cards from moving while the person reads, because some learn late whether they show, and with how much text. At
 * a start, each card keeps the room from last time until its data have come. If a card needs room later, it gets it only if
 * it is below the visible part. Otherwise it waits until Home appears again.
 */
export const CardPlace = ({ name, phase: { isArranging, isStarting }, onStanding, children }: CardPlaceProps) => {
  const place = useRef<ComponentRef<typeof View>>(null);
  const [room] = useState(() => rooms.read(name));
  const [height, setHeight] = useState<number>();
  const [isShut, setShut] = useState(false);

  const [waits, setWaits] = useState(0);
  const isUnanswered = isStarting || waits > 0;
  const isKept = isUnanswered && Boolean(room);

  if (isArranging && isShut) setShut(false);
  if (!isArranging && !isShut && height === 0 && !isKept) setShut(true);

  const hasRoom = isKept || (!isShut && Boolean(height));
  useEffect(() => onStanding?.(name, hasRoom), [onStanding, name, hasRoom]);

  useEffect(() => {
    if (!isUnanswered && height !== undefined) rooms.keep(name, height);
  }, [name, isUnanswered, height]);

  const wait = useCallback(() => {
    setWaits((count) => count + 1);
    return () => void setTimeout(() => setWaits((count) => count - 1), NEXT_QUESTION);
  }, []);

  /** The card has content, but has to wait before it shows. */
  const isHeld = isShut && Boolean(height);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isHeld) return;
    const next = nativeEvent.layout.height;
    setHeight(next);
    if (!isShut || next === 0) return;
    place.current?.measureInWindow((_left, top) => {
      if (top > Dimensions.get('window').height) setShut(false);
    });
  };

  return (
    <View ref={place} style={isShut ? styles.shut : { minHeight: isKept ? room : undefined }}>
      {isKept && !height ? (
        <View style={styles.awaited}>
          <LoadingShimmer />
        </View>
      ) : null}
      <View onLayout={measure} style={isHeld && styles.held}>
        <UnansweredContext value={wait}>{children}</UnansweredContext>
      </View>
    </View>
  );
};

/** The last height of each card on this device. */
const rooms = {
  read: (name: string) => getMMKVInstance().getNumber(`HOME_ROOM ${name}`),
  keep: (name: string, height: number) => getMMKVInstance().set(`HOME_ROOM ${name}`, height),
};

export type HomePhase = {
  /** Home or the vehicle's debits have just appeared, so the cards may still move. */
  isArranging: boolean;
  /** Home's first data haven't loaded yet. */
  isStarting: boolean;
};

const MOMENT = 1000;
/** An answer may start the next request, and its content still has to be drawn. */
const NEXT_QUESTION = 500;
const LONGEST_START = 10_000;

export const useHomePhase = (): HomePhase => {
  const isFocused = useIsFocused();
  const { isLoading, isError } = useDebits();
  const isSettled = isFocused && (!isLoading || isError);
  const isBusy = useIsFetching() > 0 || !isSettled;
  const [isArranging, setArranging] = useState(true);
  const [isStarting, setStarting] = useState(true);

  useEffect(() => {
    if (!isSettled) return undefined;
    const timer = setTimeout(() => setArranging(false), MOMENT);
    return () => {
      clearTimeout(timer);
      // A press on another tab must not wait for this.
      startTransition(() => setArranging(true));
    };
  }, [isSettled]);

  useEffect(() => {
    const timer = setTimeout(() => setStarting(false), isBusy ? LONGEST_START : NEXT_QUESTION);
    return () => clearTimeout(timer);
  }, [isBusy]);

  return { isArranging, isStarting };
};

const styles = StyleSheet.create({
  shut: { height: 0, overflow: 'hidden' },
  held: { display: 'none' },
  awaited: {
    position: 'absolute',
    top: 0,
    bottom: 24,
    left: 0,
    right: 0,
    padding: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.neutral_white,
  },
});
