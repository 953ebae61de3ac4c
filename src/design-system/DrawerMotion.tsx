import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Dimensions, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useSwipeDown } from './useSwipeDown';

export type SlidingSheetProps = {
  children: ReactNode;
  onSwipeDown?: () => void;
};

const slide = (offset: Animated.Value, delay = 0) =>
  Animated.timing(offset, { toValue: 0, duration: 240, delay, useNativeDriver: true }).start();

/** Rises from the bottom of the screen, and follows the finger that pulls it down. */
export const SlidingSheet = ({ children, onSwipeDown }: SlidingSheetProps) => {
  const [offset] = useState(() => new Animated.Value(Dimensions.get('window').height));
  useEffect(() => slide(offset), [offset]);

  const swipe = useSwipeDown({
    onPull: (distance) => offset.setValue(distance),
    onLetGo: () => slide(offset),
    onSwipe: () => {
      onSwipeDown?.();
      // If the caller doesn't close the sheet, it comes back.
      slide(offset, 400);
    },
  });

  return (
    <Animated.View {...(onSwipeDown && swipe)} style={[styles.sheet, { transform: [{ translateY: offset }] }]}>
      {children}
    </Animated.View>
  );
};

export type FadeInProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

export const FadeIn = ({ children, style }: FadeInProps) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 1000, useNativeDriver: true }).start();
  }, [opacity]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
};

const styles = StyleSheet.create({ sheet: { maxHeight: '90%' } });
