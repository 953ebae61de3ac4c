import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

/** Percentages of the bar's width. */
export type ProgressFillProps = { from: number; to: number; color: string; isMoving: boolean };

export const ProgressFill = ({ from, to, color, isMoving }: ProgressFillProps) => {
  const [percent] = useState(() => new Animated.Value(from));

  useEffect(() => {
    if (isMoving) Animated.timing(percent, { toValue: to, duration: 750, useNativeDriver: true }).start();
    else percent.setValue(to);
  }, [percent, to, isMoving]);

  // Scaled instead of widened, so the phone moves it without the app's help.
  const scaleX = percent.interpolate({ inputRange: [0, 100], outputRange: [0, 1] });
  return (
    <Animated.View style={{ height: 4, backgroundColor: color, transformOrigin: 'left', transform: [{ scaleX }] }} />
  );
};
