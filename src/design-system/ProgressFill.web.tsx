import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { move } from './modalMotion';
import type { ProgressFillProps } from './ProgressFill';

/** The browser moves the bar by itself. */
export const ProgressFill = ({ from, to, color, isMoving }: ProgressFillProps) => {
  const fill = useRef<ComponentRef<typeof View>>(null);
  const shown = useRef(from);

  useLayoutEffect(() => {
    const node = fill.current as unknown as Element | null;
    if (node && isMoving) void move(node, { width: [`${shown.current}%`, `${to}%`] }, 750);
    shown.current = to;
  }, [to, isMoving]);

  return <View ref={fill} style={{ height: 4, width: `${to}%`, backgroundColor: color }} />;
};
