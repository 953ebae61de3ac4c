import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated, KeyboardAvoidingView, Modal, Platform, Pressable, StyleSheet } from 'react-native';

import { addLayer } from './openLayers';
import { OverLayer } from './OverLayer';

export type ModalLayerProps = {
  /** Stands at the foot of the layer, unless it fills it: then with `pointerEvents="box-none"`. */
  children: ReactNode;
  /** The person goes back or presses Escape. */
  onClose?: () => void;
  /** The person presses beside the content. */
  onPressOutside?: () => void;
  /** Leaves the screen behind as bright as it was. */
  transparent?: boolean;
  /** What a screen reader calls it: its first text where nothing is said. */
  'aria-label'?: string;
};

/** Lies over the whole app while it is mounted, above the keyboard. Every sheet and dialog stands in one. */
export const ModalLayer = ({ children, onClose, onPressOutside, transparent }: ModalLayerProps) => {
  const opacity = useFadeIn();
  const close = useEffectEvent(() => onClose?.());
  useLayoutEffect(() => addLayer(() => close()), []);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={FADES_BY_ITSELF ? 'fade' : 'none'}
      onRequestClose={onClose}
      testID="modal-layer"
    >
      {/* VoiceOver's own way back, a scrub with two fingers. */}
      <Animated.View onAccessibilityEscape={onClose} style={[styles.whole, { opacity }]}>
        <KeyboardAvoidingView behavior="padding" style={styles.layer}>
          <Pressable
            testID="modal-backdrop"
            aria-hidden
            accessible={false}
            onPress={onPressOutside}
            style={[styles.backdrop, !transparent && styles.dimmed]}
          />
          {children}
        </KeyboardAvoidingView>
        <OverLayer />
      </Animated.View>
    </Modal>
  );
};

/** While an iPhone fades a layer in or out it ignores whichever opens or closes next: a loader's drawer never shows. */
const FADES_BY_ITSELF = Platform.OS !== 'ios';

const useFadeIn = () => {
  const [opacity] = useState(() => new Animated.Value(FADES_BY_ITSELF ? 1 : 0));
  useEffect(() => Animated.timing(opacity, { toValue: 1, duration: 240, useNativeDriver: true }).start(), [opacity]);
  return opacity;
};

const styles = StyleSheet.create({
  whole: { flex: 1 },
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: StyleSheet.absoluteFill,
  dimmed: { backgroundColor: 'rgba(19, 20, 22, 0.64)' },
});
