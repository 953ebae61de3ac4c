import { StyleSheet, View } from 'react-native';

import { Box, colors, Icons } from '@/design-system';
import { Path, Svg } from '@/design-system/Svg';

type CircleProgressStaticProps = { maxValue: number; selectedValue: number };

const RADIUS = 24;
const STROKE = 4;

/** A ring of steps, of which the first ones are done. */
export const CircleProgressStatic = ({ maxValue, selectedValue }: CircleProgressStaticProps) => {
  const share = 360 / maxValue;
  // The rest of each share is the gap to the next step.
  const arc = Math.max(1, Math.floor(share / 4)) * 3.6;
  return (
    <Box w={2 * RADIUS} h={2 * RADIUS} alignItems="center" justifyContent="center" aria-hidden>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={2 * RADIUS} height={2 * RADIUS} viewBox={`0 0 ${2 * RADIUS} ${2 * RADIUS}`}>
          {Array.from({ length: maxValue }, (_, step) => (
            <Path
              key={step}
              d={drawArc(step * share, arc)}
              fill="none"
              strokeWidth={STROKE}
              stroke={step < selectedValue ? colors.brand_primary_light : colors.neutral_light}
            />
          ))}
        </Svg>
      </View>
      <Icons icon="Automovel" width={20} height={20} fill={colors.neutral_dark} />
    </Box>
  );
};

/** Clockwise, from 12 o'clock on. */
const drawArc = (start: number, length: number) => {
  const pointAt = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    const distance = RADIUS - STROKE / 2;
    return `${(RADIUS + distance * Math.sin(angle)).toFixed(2)} ${(RADIUS - distance * Math.cos(angle)).toFixed(2)}`;
  };
  return `M${pointAt(start)}A${RADIUS - STROKE / 2} ${RADIUS - STROKE / 2} 0 ${length > 180 ? 1 : 0} 1 ${pointAt(start + length)}`;
};
