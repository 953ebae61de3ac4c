import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { Box, type BoxProps } from './Box';
import { iconLabel } from './iconLabel';
import { type IconName, Icons } from './Icons';
import { px } from './px';
import type { Length } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

export type ShapeIconProps = Omit<BoxProps, 'borderWidth'> & {
  icon: IconName;
  background?: string;
  iconColor?: string;
  width?: number;
  height?: number;
  /** Width and height of the icon. Wins over `iconWidth` and `iconHeight`. */
  iconSize?: number;
  iconWidth?: number;
  iconHeight?: number;
  borderWidth?: Length;
  label?: string;
  labelColor?: string;
  /** How far beside the icon a press still counts. */
  reach?: number;
  onPress?: () => void;
};

/** An icon in a coloured circle, with a caption under it where there is one. */
export const ShapeIcon = ({
  icon,
  background,
  iconColor,
  width = 40,
  height = 40,
  iconSize,
  iconWidth = 16,
  iconHeight = 16,
  borderColor,
  borderWidth = 0,
  label,
  labelColor,
  reach,
  onPress,
  alignItems = 'center',
  'aria-label': name = label || iconLabel(icon),
  ...box
}: ShapeIconProps) => (
  <Box alignItems={alignItems} {...box}>
    <Touch onPress={onPress} label={name} reach={reach}>
      <Box alignItems={alignItems}>
        <View
          style={[
            styles.shape,
            { width, height, backgroundColor: background, borderColor, borderWidth: Number(px(borderWidth)) },
          ]}
        >
          <Icons icon={icon} fill={iconColor} width={iconSize || iconWidth} height={iconSize || iconHeight} />
        </View>
        {label ? (
          // Other icons with captions stand beside it, so it can't grow much.
          <Typography type="caption" align="center" customColor={labelColor} mt="8px" maxFontSizeMultiplier={1.3}>
            {label}
          </Typography>
        ) : null}
      </Box>
    </Touch>
  </Box>
);

type TouchProps = { children: ReactNode; onPress?: () => void; label?: string; reach?: number };

const Touch = ({ children, onPress, label, reach }: TouchProps) =>
  onPress ? (
    <TouchArea onPress={onPress} aria-label={label} reach={reach}>
      {children}
    </TouchArea>
  ) : (
    <View {...keepsPresses}>{children}</View>
  );

/** A circle without `onPress` stops presses, so that they don't reach the row around it. */
const keepsPresses = {
  onStartShouldSetResponder: () => true,
  onClick: (event: GestureResponderEvent) => event.stopPropagation(),
};

const styles = StyleSheet.create({
  shape: { padding: 8, borderRadius: 100, alignItems: 'center', justifyContent: 'center' },
});
