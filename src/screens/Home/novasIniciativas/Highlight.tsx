import { type ComponentRef, createContext, use, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Darkness } from '@/components/tour/Darkness';
import { placeHole } from '@/components/tour/placeTip';
import { Box, colors, Icons } from '@/design-system';
import { measure } from '@/design-system/measure';
import type { Rectangle } from '@/design-system/tooltipPlace';
import { TouchArea } from '@/design-system/TouchArea';

/** The place in the window that the tour points at. Undefined if the element isn't there. */
export const Spot = createContext<Rectangle | undefined>(undefined);

type OverDrawerProps = { closeFn?: () => void };

/** Darkens Home except for the spot. */
export const Highlight = ({ closeFn }: OverDrawerProps) => {
  const spot = use(Spot);
  const place = useRef<ComponentRef<typeof View>>(null);
  const [layer, setLayer] = useState<Rectangle>();
  return (
    <>
      <View
        ref={place}
        onLayout={async () => setLayer(await measure(place))}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      >
        {layer && <Darkness color="black" opacity={0.85} layer={layer} hole={spot && placeHole(spot, layer)} />}
      </View>
      <CloseButtonDrawer closeFn={closeFn} />
    </>
  );
};

export const CloseButtonDrawer = ({ closeFn }: OverDrawerProps) => (
  <Box position="absolute" top={useSafeAreaInsets().top + 16} right={16}>
    <TouchArea aria-label="Fechar" reach={10} onPress={closeFn}>
      <Icons icon="Fechar" fill={colors.neutral_white} />
    </TouchArea>
  </Box>
);
