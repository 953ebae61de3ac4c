import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Moving } from '@/components/motion/Moving';
import { measure } from '@/design-system/measure';
import { ModalLayer } from '@/design-system/ModalLayer';
import { Path, Svg } from '@/design-system/Svg';
import type { Rectangle } from '@/design-system/tooltipPlace';

import { placeHole, placeTip } from './placeTip';
import { Position, type SpotlightTour, type SpotlightTourStep } from './tour';
import { FADE_OUT } from './useTour';

type TourOverlayProps = {
  color: string;
  opacity: number;
  tour: Pick<SpotlightTour, 'current' | 'spot' | 'steps' | 'next' | 'previous' | 'stop' | 'isPointing'>;
};

/** Darkens the screen but for the target, and puts the step's tip beside it. */
export const TourOverlay = ({ tour, ...look }: TourOverlayProps) => {
  const { current, spot, steps } = tour;
  const step = current === undefined ? undefined : steps[current];
  return step && spot ? <ShownStep {...look} tour={tour} step={step} current={current!} spot={spot} /> : null;
};

type ShownStepProps = TourOverlayProps & { step: SpotlightTourStep; current: number; spot: Rectangle };

const ShownStep = ({ color, opacity, tour, step, current, spot }: ShownStepProps) => {
  const { isPointing, steps, next, previous, stop } = tour;
  const layerView = useRef<ComponentRef<typeof View>>(null);
  const { width, height } = useWindowDimensions();
  // A wide browser window shows the app in its middle.
  const [layer, setLayer] = useState({ x: 0, y: 0, width, height });
  const [tip, setTip] = useState({ width: 0, height: 0 });
  const fade = isPointing ? { duration: 300, delay: 200 } : { duration: FADE_OUT };

  return (
    <ModalLayer transparent aria-label="Tour Overlay View" onClose={stop}>
      <View
        ref={layerView}
        onLayout={async () => setLayer(await measure(layerView))}
        pointerEvents="box-none"
        style={StyleSheet.absoluteFill}
      >
        <Darkness
          color={color}
          opacity={opacity}
          layer={layer}
          hole={placeHole(spot, layer)}
          fade={fade}
          isOpen={isPointing}
        />
        <Moving
          {...fade}
          from={{ opacity: 0 }}
          opacity={isPointing ? 1 : 0}
          style={[
            styles.tip,
            placeTip({ spot, layer, tip, step }),
            step.position === Position.TOP && { width: spot.width - 30 },
          ]}
        >
          <View
            role="group"
            aria-label="Tip Overlay View"
            aria-live="polite"
            onLayout={({ nativeEvent }) => setTip(nativeEvent.layout)}
            style={{ paddingVertical: '5%' }}
          >
            {step.render({
              current,
              isFirst: current === 0,
              isLast: current === steps.length - 1,
              next,
              previous,
              stop,
            })}
          </View>
        </Moving>
      </View>
    </ModalLayer>
  );
};

type DarknessProps = {
  color: string;
  opacity: number;
  layer: Rectangle;
  hole: Rectangle;
  isOpen: boolean;
  fade: { duration: number; delay?: number };
};

/** A dark sheet with a hole, and a cover over the hole that fades away. */
const Darkness = ({ color, opacity, layer: { width, height }, hole, isOpen, fade }: DarknessProps) => (
  <>
    <Svg aria-label="Svg overlay view" width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <Path
        d={`M0 0H${width}V${height}H0Z${roundRectangle(hole)}`}
        fill={color}
        fillOpacity={opacity}
        fillRule="evenodd"
      />
    </Svg>
    <Moving
      {...fade}
      from={{ opacity: 1 }}
      opacity={isOpen ? 0 : 1}
      style={[styles.cover, { left: hole.x, top: hole.y, width: hole.width, height: hole.height }]}
    >
      <View style={[styles.cover, StyleSheet.absoluteFill, { backgroundColor: color, opacity }]} />
    </Moving>
  </>
);

const RADIUS = 8;

const roundRectangle = ({ x, y, width, height }: Rectangle) => {
  const corner = (right: number, down: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${right * RADIUS} ${down * RADIUS}`;
  const across = width - 2 * RADIUS;
  const along = height - 2 * RADIUS;
  return `M${x + RADIUS} ${y}h${across}${corner(1, 1)}v${along}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-along}${corner(1, -1)}Z`;
};

const styles = StyleSheet.create({
  tip: { position: 'absolute', minWidth: 280 },
  cover: { position: 'absolute', borderRadius: RADIUS },
});
