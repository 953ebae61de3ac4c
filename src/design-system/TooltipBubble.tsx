import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors } from './theme';
import { ARROW, MARGIN, type Placement, placeTooltip, type Rectangle } from './tooltipPlace';

export type TooltipBubbleProps = { placement: Placement; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Where the anchor is, and the layer that the bubble is drawn in. */
export type Around = { anchor: Rectangle; layer: Rectangle };

export const TooltipBubble = ({ around, placement, style, children }: TooltipBubbleProps & { around?: Around }) => {
  const [bubble, setBubble] = useState<{ width: number; height: number }>();
  const place = around && bubble && placeTooltip({ ...around, bubble, placement });
  const fill = StyleSheet.flatten(style)?.backgroundColor ?? colors.neutral_white;

  return (
    <>
      <View style={[styles.arrow, { backgroundColor: fill }, place ? place.arrow : styles.hidden]} />
      <View
        onLayout={({ nativeEvent }) => setBubble(nativeEvent.layout)}
        style={[styles.bubble, style, styles.floating, place ? placedAt(place.bubble, around.layer) : styles.hidden]}
      >
        {children}
      </View>
    </>
  );
};

/** Moved with `transform`, not with `left`: otherwise the room beside the bubble would make it narrower. */
const placedAt = ({ left, top }: { left: number; top: number }, layer: Rectangle): ViewStyle => ({
  maxWidth: layer.width - 2 * MARGIN,
  transform: [{ translateX: left }, { translateY: top }],
});

const styles = StyleSheet.create({
  bubble: { padding: 8, borderRadius: 8, backgroundColor: colors.neutral_white },
  floating: { position: 'absolute', top: 0, left: 0 },
  arrow: { position: 'absolute', width: ARROW, height: ARROW, transform: [{ rotate: '45deg' }] },
  hidden: { opacity: 0 },
});
