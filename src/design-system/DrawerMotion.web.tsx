import { type ComponentRef, type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FadeInProps, SlidingSheetProps } from './DrawerMotion';
import { move } from './modalMotion';
import { useSwipeDown } from './useSwipeDown';

/** The browser animates the sheet itself. The animation code for phones would be larger than the drawer. */
export const SlidingSheet = ({ children, onSwipeDown }: SlidingSheetProps) => {
  const sheet = useMoved({ transform: ['translateY(100%)', 'none'] });

  const moveTo = (distance: number, transition = '') =>
    Object.assign(sheet.current?.style ?? {}, {
      transform: `translateY(${distance}px)`,
      transition,
      // After a pull, releasing the mouse over a button would press that button.
      pointerEvents: distance ? 'none' : '',
    });

  const swipe = useSwipeDown({
    onPull: moveTo,
    onLetGo: () => moveTo(0, 'transform 240ms'),
    onSwipe: () => {
      onSwipeDown?.();
      // If the caller doesn't close the sheet, it comes back.
      moveTo(0, 'transform 240ms 400ms');
    },
  });

  // When the mouse leaves the handle, the sheet loses it, unless a parent view handles touches too.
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

/** A ref for a node that moves when it appears. */
const useMoved = (frames: PropertyIndexedKeyframes, duration?: number) => {
  const node = useRef<HTMLElement>(null);
  const moveIn = useEffectEvent(() => {
    if (node.current) void move(node.current, frames, duration);
  });
  useLayoutEffect(() => moveIn(), []);
  return node;
};

/** In the browser, a view's ref is its DOM node. */
const asView = (node: RefObject<HTMLElement | null>) => node as unknown as RefObject<ComponentRef<typeof View>>;

const styles = StyleSheet.create({ place: { maxHeight: '90%' }, sheet: { flexShrink: 1 } });
