import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type Measured, measure } from './measure';
import { ModalLayer } from './ModalLayer';
import { colors } from './theme';
import { ARROW, MARGIN, type Placement, placeTooltip, type Rectangle } from './tooltipPlace';

type TooltipBubbleProps = {
  anchor: Measured;
  placement: Placement;
  style?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  onClose?: () => void;
  children: ReactNode;
};

export const TooltipBubble = ({ anchor, placement, style, backgroundColor, onClose, children }: TooltipBubbleProps) => {
  const layer = useRef<ComponentRef<typeof View>>(null);
  const [around, setAround] = useState<{ anchor: Rectangle; layer: Rectangle }>();
  const [bubble, setBubble] = useState<{ width: number; height: number }>();

  const look = async () => setAround({ anchor: await measure(anchor), layer: await measure(layer) });
  const place = around && bubble && placeTooltip({ ...around, bubble, placement });
  const fill = StyleSheet.flatten(style)?.backgroundColor ?? colors.neutral_white;

  return (
    <ModalLayer transparent onClose={onClose} onPressOutside={onClose}>
      <View
        ref={layer}
        onLayout={look}
        onAccessibilityEscape={onClose}
        pointerEvents="box-none"
        style={[StyleSheet.absoluteFill, { backgroundColor }]}
      >
        <View style={[styles.arrow, { backgroundColor: fill }, place ? place.arrow : styles.hidden]} />
        <View
          onLayout={({ nativeEvent }) => setBubble(nativeEvent.layout)}
          style={[styles.bubble, style, styles.floating, place ? placedAt(place.bubble, around.layer) : styles.hidden]}
        >
          {children}
        </View>
      </View>
    </ModalLayer>
  );
};

/** Moved, not laid out there: the room left beside it must not narrow it. */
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
