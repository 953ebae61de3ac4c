import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated, KeyboardAvoidingView, Modal, Platform, Pressable, StyleSheet } from 'react-native';

import { addLayer } from './openLayers';
import { OverLayer } from './OverLayer';

export type ModalLayerProps = {
  /** Placed at the bottom of the layer. Content that fills the layer needs `pointerEvents="box-none"`. */
  children: ReactNode;
  /** The person goes back or presses Escape. */
  onClose?: () => void;
  /** The person presses beside the content. */
  onPressOutside?: () => void;
  /** Doesn't darken the screen behind. */
  transparent?: boolean;
  /** The name for screen readers. By default it is the first text in the layer. */
  'aria-label'?: string;
};

/** Covers the whole app while it is mounted, and lies above the keyboard. Every sheet and dialog is in one. */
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
      {/* VoiceOver's own gesture to go back: a scrub with two fingers. */}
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

/**
 * While an iPhone fades a layer in or out, it ignores the next layer that opens or closes. A drawer that follows a loader
 * would never show.
 */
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
