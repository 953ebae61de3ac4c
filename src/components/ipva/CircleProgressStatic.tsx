import { StyleSheet, View } from 'react-native';

import { Box, colors, type IconName, Icons } from '@/design-system';
import { Path, Svg } from '@/design-system/Svg';

type CircleProgressStaticProps = {
  /** The number of steps, and the number of finished ones. */
  maxValue?: number;
  selectedValue?: number;
  radius?: number;
  strokeWidth?: number;
  activeStrokeColor?: string;
  inactiveStrokeColor?: string;
  backgroundColor?: string;
  anticlockwise?: boolean;
  /** Turns the whole ring back by this many degrees. */
  initialAngularDisplacement?: number;
  icon?: IconName;
  iconSize?: number;
};

/** A ring of steps. The first ones are finished. */
export const CircleProgressStatic = ({
  maxValue = 5,
  selectedValue = 2,
  radius = 40,
  strokeWidth = 10,
  activeStrokeColor = '#05a168',
  inactiveStrokeColor = '#ddd',
  backgroundColor = '#fff',
  anticlockwise = false,
  initialAngularDisplacement = 0,
  icon = 'Automovel',
  iconSize = 18,
}: CircleProgressStaticProps) => {
  const size = 2 * radius;
  const share = 360 / maxValue;
  // The rest of each step's part is the gap before the next one.
  const arc = Math.max(1, Math.floor(share / 4)) * 3.6;
  const turn = anticlockwise ? -1 : 1;

  return (
    <Box w={size} h={size} alignItems="center" justifyContent="center" aria-hidden>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`}>
          {Array.from({ length: maxValue }, (_, step) => (
            <Path
              key={step}
              d={drawArc(radius, strokeWidth, turn * (step * share - initialAngularDisplacement), arc)}
              fill="none"
              strokeWidth={strokeWidth}
              stroke={step < selectedValue ? activeStrokeColor : inactiveStrokeColor}
            />
          ))}
        </Svg>
      </View>
      <Box
        w={size - 2 * strokeWidth}
        h={size - 2 * strokeWidth}
        alignItems="center"
        justifyContent="center"
        borderRadius={radius}
        bg={backgroundColor}
      >
        <Icons icon={icon} width={iconSize} height={iconSize} fill={colors.neutral_dark} />
      </Box>
    </Box>
  );
};

/** Draws clockwise, starting this many degrees after 12 o'clock. */
const drawArc = (radius: number, strokeWidth: number, start: number, length: number) => {
  const distance = radius - strokeWidth / 2;
  const pointAt = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(radius + distance * Math.sin(angle)).toFixed(2)} ${(radius - distance * Math.cos(angle)).toFixed(2)}`;
  };
  return `M${pointAt(start)}A${distance} ${distance} 0 ${length > 180 ? 1 : 0} 1 ${pointAt(start + length)}`;
};
