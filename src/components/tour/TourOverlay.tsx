import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Moving } from '@/components/motion/Moving';
import { Box } from '@/design-system';
import { measure } from '@/design-system/measure';
import { ModalLayer } from '@/design-system/ModalLayer';
import type { Rectangle } from '@/design-system/tooltipPlace';

import { Darkness, FADE_IN } from './Darkness';
import { placeHole, placeTip } from './placeTip';
import { Position, type SpotlightTour, type SpotlightTourStep } from './tour';
import { FADE_OUT } from './useTour';

type TourOverlayProps = {
  color: string;
  opacity: number;
  tour: Pick<SpotlightTour, 'current' | 'spot' | 'steps' | 'next' | 'previous' | 'stop' | 'isPointing'>;
};

/** Darkens everything except the target, and shows the step's tip beside it. */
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
  // In a wide browser window, the app is only in the middle.
  const [layer, setLayer] = useState({ x: 0, y: 0, width, height });
  const [tip, setTip] = useState({ width: 0, height: 0 });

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
          hole={isPointing ? placeHole(spot, layer) : undefined}
        />
        <Moving
          {...(isPointing ? FADE_IN : { duration: FADE_OUT })}
          from={{ opacity: 0 }}
          opacity={isPointing ? 1 : 0}
          style={[
            styles.tip,
            placeTip({ spot, layer, tip, step }),
            step.position === Position.TOP && { width: spot.width - 30 },
          ]}
        >
          <Box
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
          </Box>
        </Moving>
      </View>
    </ModalLayer>
  );
};

const styles = StyleSheet.create({ tip: { position: 'absolute', minWidth: 280 } });
