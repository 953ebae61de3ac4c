import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { EASE, type MovingProps } from './place';

/** Moves its content smoothly whenever its place changes. */
export const Moving = ({
  children,
  style,
  from,
  duration,
  delay = 0,
  easing = EASE,
  opacity = 1,
  x = 0,
  y = 0,
}: MovingProps) => {
  const [fade] = useState(() => new Animated.Value(from?.opacity ?? opacity));
  const [place] = useState(() => new Animated.ValueXY({ x: from?.x ?? x, y: from?.y ?? y }));
  const [x1, y1, x2, y2] = easing;

  useEffect(() => {
    const motion = { duration, delay, easing: Easing.bezier(x1, y1, x2, y2), useNativeDriver: true };
    Animated.parallel([
      Animated.timing(fade, { toValue: opacity, ...motion }),
      Animated.timing(place, { toValue: { x, y }, ...motion }),
    ]).start();
  }, [fade, place, opacity, x, y, duration, delay, x1, y1, x2, y2]);

  return (
    <Animated.View style={[style, { opacity: fade, transform: place.getTranslateTransform() }]}>
      {children}
    </Animated.View>
  );
};
