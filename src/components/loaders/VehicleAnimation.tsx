import { StyleSheet, View } from 'react-native';

import { Moving } from '@/components/motion/Moving';
import type { Place } from '@/components/motion/place';
import { useBeat } from '@/components/motion/useBeat';
import { colors } from '@/design-system';
import { Path, Svg } from '@/design-system/Svg';

const HALF_A_SECOND = 500;

/** A small car that jumps while it is visible. */
export const VehicleAnimation = ({ width }: { width: number }) => {
  const isUp = useBeat(HALF_A_SECOND);
  return (
    <View aria-hidden style={{ width, height: width }}>
      <Layer shapes={BODY} width={width} y={isUp ? -0.025 * width : 0} />
      <Layer shapes={WHEELS} width={width} y={isUp ? -0.06 * width : 0} />
    </View>
  );
};

type LayerProps = Place & { shapes: Record<string, string>; width: number };

const Layer = ({ shapes, width, ...place }: LayerProps) => (
  <Moving duration={HALF_A_SECOND} easing={[0.42, 0, 0.58, 1]} style={StyleSheet.absoluteFill} {...place}>
    <Svg width={width} height={width} viewBox="0 0 150 150">
      {Object.entries(shapes).map(([fill, path]) => (
        <Path key={fill} fill={fill} d={path} />
      ))}
    </Svg>
  </Moving>
);

const BODY = {
  [colors.brand_primary]:
    'M14 92V76q0-7 7-8l20-4 16-19q4-5 11-5h26q7 0 11 6l11 17 14 4q8 2 8 10v15q0 4-4 4H18q-4 0-4-4Z',
  [colors.brand_primary_lightest]: 'M50 64l12-15q2-3 6-3h8v18ZM82 46h11q4 0 6 3l9 15H82Z',
  [colors.brand_primary_darkest]: 'M14 86h124v6q0 4-4 4H18q-4 0-4-4Z',
  [colors.brand_secondary]: 'M130 74h8v7h-8ZM14 74h7v7h-7Z',
};

const WHEELS = {
  [colors.neutral_darkest]: 'M28 96a14 14 0 1 0 28 0a14 14 0 1 0 -28 0ZM96 96a14 14 0 1 0 28 0a14 14 0 1 0 -28 0Z',
  [colors.neutral_light]: 'M36 96a6 6 0 1 0 12 0a6 6 0 1 0 -12 0ZM104 96a6 6 0 1 0 12 0a6 6 0 1 0 -12 0Z',
};
