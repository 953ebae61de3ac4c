import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

import type { Rectangle } from './tooltipPlace';

export type Measured = RefObject<ComponentRef<typeof View> | null>;

/** The place and size of a view in the window. */
export const measure = ({ current }: Measured) =>
  new Promise<Rectangle>((resolve) =>
    current?.measureInWindow((x: number, y: number, width: number, height: number) => resolve({ x, y, width, height })),
  );
