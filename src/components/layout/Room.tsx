import { type ComponentRef, type ReactNode, type Ref, useLayoutEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, type StyleProp, type View, type ViewStyle } from 'react-native';

export type RoomProps = {
  ref?: Ref<ComponentRef<typeof View>>;
  children?: ReactNode;
  /** The least height, also without any content. */
  height: number;
  /** Needless room closes softly, unless the person wants less motion. Otherwise it is gone at once. */
  isMoving: boolean;
  style?: StyleProp<ViewStyle>;
};

export const Room = ({ ref, children, height, isMoving, style }: RoomProps) => {
  const [minHeight] = useState(() => new Animated.Value(height));
  const former = useRef(height);

  useLayoutEffect(() => {
    const isClosing = isMoving && height < former.current;
    former.current = height;
    if (!isClosing) return minHeight.setValue(height);
    const close = (isStill: boolean) =>
      Animated.timing(minHeight, { toValue: height, duration: isStill ? 0 : 250, useNativeDriver: false }).start();
    AccessibilityInfo.isReduceMotionEnabled().then(close, () => close(true));
  }, [minHeight, height, isMoving]);

  return (
    <Animated.View ref={ref} style={[style, { minHeight }]}>
      {children}
    </Animated.View>
  );
};
