import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Measured, measure } from './measure';
import { ModalLayer } from './ModalLayer';
import { type Around, TooltipBubble, type TooltipBubbleProps } from './TooltipBubble';

type ModalTooltipProps = TooltipBubbleProps & { anchor: Measured; backgroundColor?: string; onClose?: () => void };

/** Covers the screen until the person closes it. */
export const ModalTooltip = ({ anchor, backgroundColor, onClose, ...bubble }: ModalTooltipProps) => {
  const layer = useRef<ComponentRef<typeof View>>(null);
  const [around, setAround] = useState<Around>();

  return (
    <ModalLayer transparent onClose={onClose} onPressOutside={onClose}>
      <View
        ref={layer}
        onLayout={async () => setAround({ anchor: await measure(anchor), layer: await measure(layer) })}
        onAccessibilityEscape={onClose}
        pointerEvents="box-none"
        style={[StyleSheet.absoluteFill, { backgroundColor }]}
      >
        <TooltipBubble {...bubble} around={around} />
      </View>
    </ModalLayer>
  );
};
