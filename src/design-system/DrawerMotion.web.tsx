import { type ComponentRef, type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FadeInProps, SlidingSheetProps } from './DrawerMotion';
import { move } from './modalMotion';
import { useSwipeDown } from './useSwipeDown';

/** The browser moves the sheet by itself: the phones' animations would weigh more than the drawer. */
export const SlidingSheet = ({ children, onSwipeDown }: SlidingSheetProps) => {
  const sheet = useMoved({ transform: ['translateY(100%)', 'none'] });

  const moveTo = (distance: number, transition = '') =>
    Object.assign(sheet.current?.style ?? {}, {
      transform: `translateY(${distance}px)`,
      transition,
      // A mouse that lets go of a button it pulled along would press it.
      pointerEvents: distance ? 'none' : '',
    });

  const swipe = useSwipeDown({
    onPull: moveTo,
    onLetGo: () => moveTo(0, 'transform 240ms'),
    onSwipe: () => {
      onSwipeDown?.();
      // Where nobody closes the sheet it comes back.
      moveTo(0, 'transform 240ms 400ms');
    },
  });

  // A mouse that leaves the handle is lost to the sheet, unless the sheet stands in something else that knows touches.
  return (
    <View onStartShouldSetResponder={() => false} style={styles.place}>
      <View ref={asView(sheet)} {...(onSwipeDown && swipe)} style={styles.sheet}>
        {children}
      </View>
    </View>
  );
};

export const FadeIn = ({ children, style }: FadeInProps) => (
  <View ref={asView(useMoved({ opacity: [0, 1] }, 1000))} style={style}>
    {children}
  </View>
);

/** A place for a node that moves as it comes in. */
const useMoved = (frames: PropertyIndexedKeyframes, duration?: number) => {
  const node = useRef<HTMLElement>(null);
  const moveIn = useEffectEvent(() => {
    if (node.current) void move(node.current, frames, duration);
  });
  useLayoutEffect(() => moveIn(), []);
  return node;
};

/** In the browser a view is its node. */
const asView = (node: RefObject<HTMLElement | null>) => node as unknown as RefObject<ComponentRef<typeof View>>;

const styles = StyleSheet.create({ place: { maxHeight: '90%' }, sheet: { flexShrink: 1 } });
