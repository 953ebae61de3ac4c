import { StyleSheet, View } from 'react-native';

import { Moving } from '@/components/motion/Moving';
import { Path, Svg } from '@/design-system/Svg';
import type { Rectangle } from '@/design-system/tooltipPlace';

/** The tip and the target appear together. */
export const FADE_IN = { duration: 300, delay: 200 };

type DarknessProps = {
  color: string;
  opacity: number;
  layer: Rectangle;
  /** The part that stays visible. */
  hole?: Rectangle;
};

/** A dark sheet with a hole. A cover over the hole fades away. */
export const Darkness = ({ color, opacity, layer: { width, height }, hole }: DarknessProps) => (
  <>
    <Svg aria-label="Svg overlay view" width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <Path
        d={`M0 0H${width}V${height}H0Z${hole ? roundRectangle(hole) : ''}`}
        fill={color}
        fillOpacity={opacity}
        fillRule="evenodd"
      />
    </Svg>
    {hole && (
      <Moving
        {...FADE_IN}
        from={{ opacity: 1 }}
        opacity={0}
        style={[styles.cover, { left: hole.x, top: hole.y, width: hole.width, height: hole.height }]}
      >
        <View style={[styles.cover, StyleSheet.absoluteFill, { backgroundColor: color, opacity }]} />
      </Moving>
    )}
  </>
);

const RADIUS = 8;

const roundRectangle = ({ x, y, width, height }: Rectangle) => {
  const corner = (right: number, down: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${right * RADIUS} ${down * RADIUS}`;
  const across = width - 2 * RADIUS;
  const along = height - 2 * RADIUS;
  return `M${x + RADIUS} ${y}h${across}${corner(1, 1)}v${along}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-along}${corner(1, -1)}Z`;
};

const styles = StyleSheet.create({ cover: { position: 'absolute', borderRadius: RADIUS } });
