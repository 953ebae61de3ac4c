import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { type Measured, measure } from './measure';
import { type Around, TooltipBubble, type TooltipBubbleProps } from './TooltipBubble';
import { useAppWidth } from './useAppWidth';

/** Part of the screen itself: it scrolls with the content, and touches go through it. */
export const PassingTooltip = ({ anchor, ...bubble }: TooltipBubbleProps & { anchor: Measured }) => {
  const window = useWindowDimensions();
  const width = useAppWidth();
  const [around, setAround] = useState<Around>();

  const look = async () => {
    const layer = { x: (window.width - width) / 2, y: 0, width, height: window.height };
    setAround({ anchor: await measure(anchor), layer });
  };
  const left = around && around.layer.x - around.anchor.x;
  const top = around && -around.anchor.y;
  return (
    <View onLayout={look} pointerEvents="none" style={{ position: 'absolute', left, top, width }}>
      <TooltipBubble {...bubble} around={around} />
    </View>
  );
};
