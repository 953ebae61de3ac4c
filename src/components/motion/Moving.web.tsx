import { type ComponentRef, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';

import { EASE, type MovingProps, type Place } from './place';

/** The same with the browser's own transitions. */
export const Moving = ({ children, style, from, duration, delay = 0, easing = EASE, ...place }: MovingProps) => {
  const view = useRef<ComponentRef<typeof View>>(null);
  const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
  const timing = `cubic-bezier(${easing.join()})`;

  const comeIn = useEffectEvent(() => {
    const node = view.current as unknown as Element | null;
    if (!from || isStill) return;
    node?.animate([styleOf({ ...place, ...from })], { duration, delay, easing: timing, fill: 'backwards' });
  });
  useLayoutEffect(() => comeIn(), []);

  const motion = `${duration}ms ${timing} ${delay}ms`;
  const transition = isStill ? 'none' : `opacity ${motion}, transform ${motion}`;
  return (
    <View ref={view} style={[style, styleOf(place) as ViewStyle, { transition } as ViewStyle]}>
      {children}
    </View>
  );
};

const styleOf = ({ opacity = 1, x = 0, y = 0 }: Place) => ({
  opacity,
  transform: `translate(${x}px, ${y}px)`,
});
